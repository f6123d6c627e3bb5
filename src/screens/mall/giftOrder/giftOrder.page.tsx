import { useRef } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getCardCouponApi } from '@/api/productOrders'
import { GiftOrderCard } from '@/components/gift/GiftOrderCard'
import { giftState, piecesOf } from '@/components/gift/giftState'
import { useGiveGift } from '@/components/gift/useGiveGift'
import { Facts, OrderNumber } from '@/components/order/Facts'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { useLoad } from '@/loading/useLoad'
import { usePageForeground, usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { priceText } from '@/utils/money'
import { refundNote } from '../order/orderView'
import styles from './giftOrder.module.css'

/** An order of a gift, which can still be given while nobody has it. */
export default function GiftGiveOrderPage() {
  const { orderId = '' } = usePageParams()
  const { busy, give } = useGiveGift()
  const wasShared = useRef(false)
  const order = useLoad(orderId, async () => {
    const found = await dataOf(getCardCouponApi({ orderId }))
    if (!found?.giftInfoVO) throw new Error('no gift')
    return { ...found, gift: found.giftInfoVO }
  })
  // a friend may have opened it meanwhile
  usePageForeground(() => wasShared.current && order.reload())

  if (!order.data) return <OrderPlaceholder {...order} />
  const { gift, payPrice, createTime, orderStatus } = order.data
  async function share() {
    wasShared.current = true
    await give({ ...gift, orderId: gift.orderId ?? orderId })
    order.reload()
  }
  return (
    <div className="column">
      <div className="scrolls">
        <div className={styles.gift}>
          <GiftOrderCard order={order.data} />
        </div>
        <Card>
          <p className={styles.line}>
            产品小计<span>{piecesOf(gift)}件商品</span>
          </p>
          <p className={styles.line}>
            实际<b>¥{priceText(payPrice)}</b>
          </p>
        </Card>
        <Card>
          <Facts
            facts={{
              订单号码: <OrderNumber number={String(gift.orderId ?? orderId)} />,
              下单时间: getDateFormat(createTime, 'Y/M/D H:I:S'),
              退款: refundNote(order.data),
            }}
          />
        </Card>
      </div>
      {giftState(orderStatus, gift.collectionStatus) === 'waiting' && (
        <FootBar>
          <Button busy={busy} onClick={share}>
            立即赠送
          </Button>
        </FootBar>
      )}
    </div>
  )
}

interface OrderPlaceholderProps {
  failed: boolean
  failure: unknown
  reload: () => void
}

const OrderPlaceholder = ({ failed, failure, reload }: OrderPlaceholderProps) =>
  failed ? (
    <StateView
      cause="offline"
      title="订单加载失败"
      detail={failureText(failure)}
      action={{ text: '重试', run: reload }}
    />
  ) : (
    <Card className={styles.loading}>
      <Skeleton width={319} height={80} />
      <Skeleton width={240} />
      <Skeleton width={319} height={44} />
    </Card>
  )
