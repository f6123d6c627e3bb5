/*
 * Writes a price in money, bubbles or both, joined by a plus. If both are 0 or missing the money
 * part still appears, so the price is never blank.
 */
import type { IPointProduct } from '@/api/mall'
import { Bubbles } from '@/components/parts/Bubbles'
import { priceText } from '@/utils/money'
import styles from './shared.module.css'

export function ProductPrice({ product: { cash, point = 0 } }: { product: Pick<IPointProduct, 'cash' | 'point'> }) {
  return (
    <span className={styles.price}>
      {(!!cash || !point) && (
        <>
          <small>¥</small>
          {priceText(cash)}
        </>
      )}
      {!!cash && point > 0 && '+'}
      {point > 0 && <Bubbles amount={point} />}
    </span>
  )
}
