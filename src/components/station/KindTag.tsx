import type { Numeric } from '@/api/records'
import styles from './kindTag.module.css'

/** Whether the operator runs a station itself. */
export const KindTag = ({ factoryType }: { factoryType?: Numeric }) =>
  Number(factoryType ?? 1) === 0 ? (
    <span className={`${styles.tag} ${styles.franchise}`}>加盟</span>
  ) : (
    <span className={styles.tag}>直营</span>
  )
