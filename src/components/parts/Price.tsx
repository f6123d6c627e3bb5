import { priceText } from '@/utils/money'
import styles from './price.module.css'

interface PriceProps {
  /** Yuan; what is missing reads "--". */
  yuan: number | undefined
  /** What it cost before. */
  before?: number
  size?: 'lead' | 'large' | 'huge'
}

/** An amount to pay. */
export const Price = ({ yuan, before, size = 'lead' }: PriceProps) => (
  <span className={`${styles.price} ${styles[size]}`}>
    <small>¥</small>
    {priceText(yuan)}
    {before !== undefined && before !== yuan && <del>¥{priceText(before)}</del>}
  </span>
)
