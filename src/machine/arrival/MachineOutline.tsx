/*
 * Draws three skeleton shapes as a placeholder, with `label` as the name of the progress bar for
 * screen readers.
 */
import shared from '@/components/skeleton/skeleton.module.css'
import styles from './machineOutline.module.css'

export const MachineOutline = ({ label }: { label: string }) => (
  <div className={styles.outline} role="progressbar" aria-label={label}>
    {['picture', 'choice', 'price'].map(place => (
      <i key={place} className={shared.skeleton} />
    ))}
  </div>
)
