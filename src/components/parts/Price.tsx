/*
 * Shows a price in yuan, optionally beside an earlier one that is struck through.
 */
import { priceText } from '@/utils/money'
import styles from './price.module.css'

interface PriceProps {
  /** An unknown price reads "--". */
  yuan: number | undefined
  /**
   * Shown only if it differs: 30 before 25 appears, 25 before 25 doesn't.
   */
  before?: number
  size?: 'lead' | 'large' | 'huge'
}

export const Price = ({ yuan, before, size = 'lead' }: PriceProps) => (
  <span className={`${styles.price} ${styles[size]}`}>
    <small>¥</small>
    {priceText(yuan)}
    {before !== undefined && before !== yuan && <del>¥{priceText(before)}</del>}
  </span>
)
