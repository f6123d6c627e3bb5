import styles from './user.module.css'

export const Strip = () => <div className={`${styles.strip} ${styles.blank}`} />

/** As high as the card that replaces it, so that nothing moves. */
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
