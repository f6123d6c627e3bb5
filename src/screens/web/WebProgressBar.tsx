import styles from './web.module.css'

/** Creeps to four fifths while the first page loads, then fills up and goes away for good. */
export const WebProgressBar = ({ progress }: { progress: number }) => (
  <div className={`${styles.progress} ${progress === 1 ? styles.done : ''}`} />
)
