/*
 * Tags a station as franchise or directly run; a missing type counts as directly run.
 */
import { enum_factory_type } from '@/constants/station'
import styles from './kindTag.module.css'

export const KindTag = ({ factoryType }: { factoryType?: enum_factory_type }) =>
  factoryType === enum_factory_type.franchise ? (
    <span className={`${styles.tag} ${styles.franchise}`}>加盟</span>
  ) : (
    <span className={styles.tag}>直营</span>
  )
