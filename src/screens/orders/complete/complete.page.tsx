/*
 * The receipt page of an order: what was washed, what it cost, when it ran, and what the driver
 * can do next. `useReceipt` supplies the order, its payments and what is known of the machine, and
 * the cards below only receive parts of that. The page reads the order again at intervals until it
 * has ended. Points and feedback wait for a completed wash, while photos and times don't.
 */
import { useEffect } from 'react'
import { getOpenId } from '@/api/analytics'
import { dataOf } from '@/api/answer'
import { getReviewsGiftsApi } from '@/api/evaluation'
import type { Id } from '@/api/records'
import { trackEventApi } from '@/api/track'
import { NoOrder } from '@/components/order/NoOrder'
import { OrderBanners } from '@/components/order/OrderBanners'
import { ParkTicketCard } from '@/components/order/ParkTicketCard'
import { ServiceButton } from '@/components/order/ServiceButton'
import { hasOrderEnded } from '@/constants/orders'
import { useLoad } from '@/loading/useLoad'
import { getState } from '@/models/storeFactory'
import { usePageParams, usePageTitle } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { A0Variant } from '@/running/inBay'
import { discountsOf, isComplete, modePrice } from '@/running/receipt'
import { useReceipt } from '@/running/useReceipt'
import { getDateFormat } from '@/utils/dates'
import { ReceiptCard } from '../parts/ReceiptCard'
import styles from './complete.module.css'
import { DriveOut } from './DriveOut'
import { EarnedPoints } from './EarnedPoints'
import { FeedbackPlaceholder, OrderFeedbackCard } from './OrderFeedbackCard'
import { OrderPlaceholder } from './OrderPlaceholder'
import { OrderTimes } from './OrderTimes'
import { WashRecord } from './WashRecord'

/**
 * Milliseconds between two reads. The poll gets null in place of this while there is no order yet
 * and once the order has ended.
 */
const EVERY = 5000

/** Some link leads here without an order; the report helps to find it. */
function reportMissingOrder(params: Record<string, string>) {
  const query = JSON.stringify(params)
  // A report that fails is dropped silently, so it can't disturb the page.
  trackEventApi({
    pointNameCn: '订单详情',
    pointNameEn: 'ORDER_DETAIL',
    happenTime: getDateFormat(0, 'Y-M-D H:I:S'),
    userId: getState().userModel.userInfo.userId || 0,
    thirdSign: getOpenId() || '',
    extend1: params.orderId,
    extend2: query,
    extend3: query,
    extend4: query,
  }).catch(() => undefined)
}

export default function CompleteOrderPage() {
  const params = usePageParams()
  const { orderId = '' } = params
  const { order, status, payments, isMissing, failure, reload, repeat, ...machine } = useReceipt(orderId)
  // While `variantKnown` is false, a missing variant means nothing yet. The price is then left
  // undefined, the feedback card is a placeholder and the request to drive out is held back. Once
  // it is true, no variant means a machine that isn't in-bay.
  const { variant, variantKnown, showsAmounts } = machine

  // Known only after the order has arrived, so the question about gifts comes later than the
  // receipt.
  const station = order?.factoryId
  const gifts = useLoad(station, () => dataOf(getReviewsGiftsApi({ factoryId: station as Id })))

  // biome-ignore lint/correctness/useExhaustiveDependencies: reports once, when the page opens
  useEffect(() => {
    // A link built from a missing value carries the word 'undefined' as its text, which would pass
    // as an order number.
    if (!orderId || orderId === 'undefined') reportMissingOrder(params)
  }, [])

  // the service may need a moment to close an order that the driver has ended
  usePoll(repeat, order && !hasOrderEnded(order.orderStatus) ? EVERY : null)
  usePageTitle(status && `订单${status}`)

  // Comes before the placeholder, so that a missing order offers a retry and not an endless wait.
  if (isMissing) return <NoOrder failure={failure} retry={reload} />
  if (!order) return <OrderPlaceholder />
  const { coupon, points, rights } = discountsOf(payments)
  const isDone = isComplete(order)
  return (
    <div className={styles.page}>
      <div className={styles.scroll}>
        {variantKnown && !variant && <DriveOut order={order} orderId={orderId} />}
        <ParkTicketCard washorderDetail={order} />
        <ReceiptCard
          order={order}
          price={variantKnown ? modePrice(order, variant) : undefined}
          discounts={{ 优惠折扣: coupon, 泡泡折扣: points, 权益折扣: rights }}
          showsAmounts={showsAmounts}
        >
          {isDone && <EarnedPoints paid={order.payPrice} />}
        </ReceiptCard>
        {isDone && !variantKnown && <FeedbackPlaceholder />}
        {isDone && variantKnown && (
          <OrderFeedbackCard
            factoryId={order.factoryId}
            orderId={orderId}
            serviceType={variant && 'A0'}
            reviewsGifts={!!gifts.data}
          />
        )}
        {variant === A0Variant.robot && <OrderBanners stationId={order.factoryId} position="6" />}
        <WashRecord order={order} />
        <OrderTimes
          order={order}
          status={status}
          times={{ 开始时间: order.serviceStartTime, 完成时间: order.serviceEndTime }}
        />
      </div>
      <ServiceButton />
    </div>
  )
}
