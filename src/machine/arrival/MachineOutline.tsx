import shared from '@/components/skeleton/skeleton.module.css'
import styles from './machineOutline.module.css'

/** Keeps the places on a machine's page until it is known which machine it is. */
export const MachineOutline = ({ label }: { label: string }) => (
  <div className={styles.outline} role="progressbar" aria-label={label}>
    {['picture', 'choice', 'price'].map(place => (
      <i key={place} className={shared.skeleton} />
    ))}
  </div>
)
