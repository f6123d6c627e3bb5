import styles from './stale.module.css'

/** What a service screen shows may have changed since. */
export const StaleNote = () => (
  <p className={styles.stale} role="status">
    网络不稳定，正在重新连接…
  </p>
)
