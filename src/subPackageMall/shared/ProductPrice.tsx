/*
 * Writes a product's price as money, as bubbles, or as both joined by a plus sign.
 */
import { IconCirclesFilled } from '@tabler/icons-react'
import type { IPointProduct } from '@/api/mall'
import { priceText } from '@/utils/money'
import styles from './shared.module.css'

/** Bubbles, the members' points. */
export const Bubbles = ({ count }: { count: number }) => (
  <span className={styles.bubbles}>
    {count}
    <IconCirclesFilled role="img" aria-label="泡泡" />
  </span>
)

/** What a product costs: money, bubbles or both. */
export function ProductPrice({ product }: { product: Pick<IPointProduct, 'cash' | 'point'> }) {
  // With cash 9 and point 50 both parts show; with 0 and 50 the bubbles stand alone; with 0 and 0
  // the money part still shows, so a free product has a price too.
  const cash = Number(product.cash)
  const point = Number(product.point)
  return (
    <span className={styles.price}>
      {(cash > 0 || !point) && (
        <>
          <small>¥</small>
          {priceText(cash)}
        </>
      )}
      {cash > 0 && point > 0 && '+'}
      {point > 0 && <Bubbles count={point} />}
    </span>
  )
}
