/*
 * Draws one gift of the shop as a list row: a button with picture, name and price that asks for
 * the details, and a stepper that reports +1 or -1. It holds no count, so a tap shows only when
 * the parent passes new `goods`. Without `onOpen` the button is disabled.
 */
import { Price } from '@/components/parts/Price'
import { AppImage } from '@/components/pictures/AppImage'
import type { GiftGoods } from '@/models/giftGive'
import { Stepper } from '../shared/Stepper'
import styles from './giftBuy.module.css'

interface GoodsCardProps {
  goods: GiftGoods
  onStep: (pieces: 1 | -1) => void
  onOpen?: () => void
}

export const GoodsCard = ({ goods, onStep, onOpen }: GoodsCardProps) => (
  <li className={styles.goods}>
    <button type="button" disabled={!onOpen} onClick={onOpen}>
      <AppImage src={goods.pictureUrl} />
      <span>
        <b>{goods.productName}</b>
        <Price yuan={goods.cash} />
      </span>
    </button>
    <Stepper count={goods.count} onStep={onStep} />
  </li>
)
