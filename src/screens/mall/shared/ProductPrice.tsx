import type { IPointProduct } from '@/api/mall'
import { Bubbles } from '@/components/parts/Bubbles'
import { priceText } from '@/utils/money'
import styles from './shared.module.css'

/** What a product costs: money, bubbles or both. */
export function ProductPrice({ product }: { product: Pick<IPointProduct, 'cash' | 'point'> }) {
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
      {point > 0 && <Bubbles amount={point} />}
    </span>
  )
}
