/*
 * Shows one gift order in the order list, with its total and, while the gift waits to be given, a
 * button to give it.
 */
import type { IProductOrderItem } from '@/api/productOrders'
import { GiftOrderCard } from '@/components/gift/GiftOrderCard'
import { giftState, piecesOf } from '@/components/gift/giftState'
import { useGiveGift } from '@/components/gift/useGiveGift'
import { Button } from '@/components/parts/Button'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { amountText } from '@/running/receipt'
import styles from './gift.module.css'
import orders from './orders.module.css'

export function GiftOrderItem({ order }: { order: IProductOrderItem }) {
  const { busy, give } = useGiveGift()
  // May be absent. Then the total has no number of pieces and the give button is left out.
  const gift = order.giftInfoVO
  // The button for the details is a sibling of the give button, not its parent, because HTML
  // doesn't allow a button within a button. With three pieces the total begins 共计3件商品.
  return (
    <article className={`${orders.card} ${styles.gift}`}>
      <button
        type="button"
        className={styles.cover}
        aria-label="礼品订单详情"
        onClick={() => navigateTo(pages.gifts.order({ orderId: order.id }))}
      />
      <GiftOrderCard order={order} />
      <p className={styles.total}>
        共计{gift && `${piecesOf(gift)}件商品`} <b>¥{amountText(order.payPrice)}</b>
      </p>
      {gift && giftState(order.orderStatus, gift.collectionStatus) === 'waiting' && (
        <Button className={styles.give} busy={busy} onClick={() => give(gift)}>
          立即赠送
        </Button>
      )}
    </article>
  )
}
