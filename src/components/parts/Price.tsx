import type { Numeric } from '@/api/records'
import { priceText } from '@/utils/money'
import styles from './price.module.css'

interface PriceProps {
  /** Yuan; what is no number reads "--". */
  yuan: Numeric | undefined
  /** What it cost before. */
  before?: Numeric
  size?: 'lead' | 'large' | 'huge'
}

/** An amount to pay. */
export const Price = ({ yuan, before, size = 'lead' }: PriceProps) => (
  <span className={`${styles.price} ${styles[size]}`}>
    <small>¥</small>
    {priceText(Number(yuan))}
    {before !== undefined && Number(before) !== Number(yuan) && <del>¥{priceText(Number(before))}</del>}
  </span>
)
