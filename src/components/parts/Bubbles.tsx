import { IconCirclesFilled } from '@tabler/icons-react'
import styles from './bubbles.module.css'

interface BubblesProps {
  /** Unknown without it. */
  amount?: number | '-'
}

/** An amount of the club's points, as large as the text around it. */
export const Bubbles = ({ amount = '-' }: BubblesProps) => (
  <span className={styles.bubbles}>
    {amount}
    <IconCirclesFilled role="img" aria-label="泡泡" />
  </span>
)
