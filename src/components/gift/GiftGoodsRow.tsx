/*
 * Draws one line of a gift with picture, name, price and count. The price is shown unless
 * `withPrice` is false, for places where the amount should stay hidden.
 */
import type { Id } from '@/api/records'
import { priceText } from '@/utils/money'
import { AppImage } from '../pictures/AppImage'
import styles from './gift.module.css'

interface GiftLine {
  id: Id
  productName: string
  pictureUrl: string
  cash?: number
  count?: number
}

export const GiftGoodsRow = ({ goods, withPrice = true }: { goods: GiftLine; withPrice?: boolean }) => (
  <li className={styles.goods}>
    <AppImage src={goods.pictureUrl} />
    <b>{goods.productName}</b>
    <span className={styles.count}>
      {withPrice && <span className={styles.cash}>¥{priceText(goods.cash)}</span>}x {goods.count}
    </span>
  </li>
)
