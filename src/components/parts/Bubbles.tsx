import { IconCirclesFilled } from '@tabler/icons-react'
import styles from './bubbles.module.css'

interface BubblesProps {
  /** '-' stands for an unknown amount. */
  amount?: number | '-'
}

/** Bubbles are the points of the club. */
export const Bubbles = ({ amount = '-' }: BubblesProps) => (
  <span className={styles.bubbles}>
    {amount}
    <IconCirclesFilled role="img" aria-label="泡泡" />
  </span>
)
