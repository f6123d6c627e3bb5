/*
 * Draws the bar, which looks done only at exactly 1.
 */
import styles from './web.module.css'

export const WebProgressBar = ({ progress }: { progress: number }) => (
  <div className={`${styles.progress} ${progress === 1 ? styles.done : ''}`} />
)
