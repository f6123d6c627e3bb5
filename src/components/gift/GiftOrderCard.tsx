/*
 * Draws one gift order: a band with the greeting, a summary with the number of pieces and the
 * state, and the list of goods. The state comes from giftState, which weighs the order's status
 * against the gift's. An order without gift details falls back to its product name and an empty
 * list.
 */
import { IconGift } from '@tabler/icons-react'
import type { IProductOrderItem } from '@/api/productOrders'
import { getDateFormat } from '@/utils/dates'
import { AppImage } from '../pictures/AppImage'
import { GiftGoodsRow } from './GiftGoodsRow'
import styles from './gift.module.css'
import { type GiftState, giftState, piecesOf } from './giftState'

/**
 * The Record type demands a text for each state, so adding one to GiftState without a text here
 * fails the type check.
 */
const states: Record<NonNullable<GiftState>, string> = {
  refunding: '退款中',
  refunded: '已退款',
  undelivered: '发放失败',
  waiting: '待领取',
  received: '已领取',
}

export function GiftOrderCard({ order }: { order: IProductOrderItem }) {
  const gift = order.giftInfoVO
  // Without a gift the second argument is undefined, so only a refund or a failed delivery gives a
  // state; otherwise no label is drawn.
  const state = giftState(order.orderStatus, gift?.collectionStatus)
  return (
    <article className={styles.order}>
      {gift && (
        <header className={styles.band}>
          <AppImage src={gift.giftStyleConfigSimpleInfoVO?.picture3} />
          {gift.greetings && <p>“{gift.greetings}”</p>}
        </header>
      )}
      <div className={styles.summary}>
        <IconGift stroke={1.6} aria-hidden />
        <p>
          {gift ? (
            <>
              已选<b>{piecesOf(gift)}</b>件礼物
            </>
          ) : (
            order.productName
          )}
          <small>{getDateFormat(order.createTime, 'Y/M/D H:I:S')}</small>
        </p>
        {state && <span className={state === 'waiting' ? styles.waiting : undefined}>{states[state]}</span>}
      </div>
      <ul>
        {(gift?.pointProductGiftInfoVOS ?? []).map(goods => (
          <GiftGoodsRow key={goods.id} goods={{ ...goods, count: goods.orderBuyNum }} />
        ))}
      </ul>
    </article>
  )
}
