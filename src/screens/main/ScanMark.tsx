/*
 * Draws four corners with a line between them; `moves` only adds the ray's class to the line, so
 * the corners stay the same.
 */
import styles from './tabs.module.css'

interface ScanMarkProps {
  moves: boolean
}

export const ScanMark = ({ moves }: ScanMarkProps) => (
  <svg
    className={styles.mark}
    viewBox="0 0 28 28"
    fill="none"
    stroke="#333"
    strokeWidth="2.6"
    strokeLinecap="round"
    aria-hidden
  >
    <path d="M3 9V5a2 2 0 0 1 2-2h4M19 3h4a2 2 0 0 1 2 2v4M25 19v4a2 2 0 0 1-2 2h-4M9 25H5a2 2 0 0 1-2-2v-4" />
    <path className={moves ? styles.ray : undefined} d="M6 14h16" />
  </svg>
)
