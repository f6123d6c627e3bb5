/*
 * Shows one gift order with its price, number, time and refund, and lets the driver give the gift
 * while it is still waiting. The order as loaded decides what is drawn: `share` changes nothing
 * itself, but loads the order again, and the new status shows or hides the button.
 */
import { useRef } from 'react'
import { dataOf } from '@/api/answer'
import { getCardCouponApi } from '@/api/productOrders'
import { GiftOrderCard } from '@/components/gift/GiftOrderCard'
import { giftState, piecesOf } from '@/components/gift/giftState'
import { useGiveGift } from '@/components/gift/useGiveGift'
import { Facts, OrderNumber } from '@/components/order/Facts'
import { NoOrder } from '@/components/order/NoOrder'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { useLoad } from '@/loading/useLoad'
import { usePageForeground, usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { priceText } from '@/utils/money'
import { refundNote } from '../order/orderView'
import styles from './giftOrder.module.css'

export default function GiftGiveOrderPage() {
  const { orderId = '' } = usePageParams()
  const { busy, give } = useGiveGift()
  // Keeps the page from loading again each time it comes to the foreground; only a share from here
  // can make that worthwhile. As a ref it changes without a new render.
  const wasShared = useRef(false)
  const order = useLoad(orderId, () => dataOf(getCardCouponApi({ orderId })))
  // a friend may have opened the gift while the driver was in the chat
  usePageForeground(() => wasShared.current && order.reload())

  // Without data, a load that has ended shows the missing order, with a retry and the failure if
  // there was one. Until then the skeleton stands in. Below this line `order.data` is present.
  if (!order.data) return order.settled ? <NoOrder failure={order.failure} retry={order.reload} /> : <OrderSkeleton />
  // an order that was refunded at once has no gift
  const { giftInfoVO: gift, payPrice, createTime, orderStatus } = order.data
  async function share() {
    // Set before `give`, because the driver may return from the chat while that call is still
    // pending.
    wasShared.current = true
    if (gift) await give(gift)
    // The result of `give` isn't used: the status at the service decides whether the gift still
    // waits.
    order.reload()
  }
  // `gift` may be absent, so its line of the card is left out and the status is passed as
  // undefined. The button depends on the order's status as well as on the gift's.
  return (
    <div className="column">
      <div className="scrolls">
        <div className={styles.gift}>
          <GiftOrderCard order={order.data} />
        </div>
        <Card>
          {gift && (
            <p className={styles.line}>
              产品小计<span>{piecesOf(gift)}件商品</span>
            </p>
          )}
          <p className={styles.line}>
            实际<b>¥{priceText(payPrice)}</b>
          </p>
        </Card>
        <Card>
          <Facts
            facts={{
              订单号码: <OrderNumber number={orderId} />,
              下单时间: getDateFormat(createTime, 'Y/M/D H:I:S'),
              退款: refundNote(order.data),
            }}
          />
        </Card>
      </div>
      {giftState(orderStatus, gift?.collectionStatus) === 'waiting' && (
        <FootBar>
          <Button busy={busy} onClick={share}>
            立即赠送
          </Button>
        </FootBar>
      )}
    </div>
  )
}

/**
 * May stand below the page that uses it: the name is only read when the page renders, after the
 * whole module has run.
 */
const OrderSkeleton = () => (
  <Card className={styles.loading}>
    <Skeleton width={319} height={80} />
    <Skeleton width={240} />
    <Skeleton width={319} height={44} />
  </Card>
)
