import styles from './user.module.css'

/** Keeps the place of the strip under a driver's name. */
export const Strip = () => <div className={`${styles.strip} ${styles.blank}`} />

/** Before the phone knows whose it is; as high as what takes its place. */
export const BlankUserCard = () => (
  <div className={styles.card} aria-hidden>
    <div className={styles.driver}>
      <span className={`${styles.avatar} ${styles.blank}`} />
      <p>
        <span className={styles.line} />
      </p>
    </div>
    <div className={styles.expected}>
      <Strip />
    </div>
  </div>
)
