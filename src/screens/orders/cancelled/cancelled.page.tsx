/*
 * Shows the receipt of an order that ended without a wash, or whose wash hasn't begun. useReceipt
 * supplies the order, its payments and the machine variant; outcomeOf and cancelledPrice turn them
 * into the sentence at the top and the price. Layout and placeholder are shared with the page for
 * completed orders.
 */
import { NoOrder } from '@/components/order/NoOrder'
import { OrderBanners } from '@/components/order/OrderBanners'
import { ServiceButton } from '@/components/order/ServiceButton'
import { Card } from '@/components/parts/Card'
import { usePageParams, usePageTitle } from '@/platform/page'
import { A0Variant } from '@/running/inBay'
import { discountsOf } from '@/running/receipt'
import { useReceipt } from '@/running/useReceipt'
import styles from '../complete/complete.module.css'
import { OrderPlaceholder } from '../complete/OrderPlaceholder'
import { OrderTimes } from '../complete/OrderTimes'
import { ReceiptCard } from '../parts/ReceiptCard'
import { cancelledPrice, outcomeOf } from './outcome'

/** Also shows an order that is paid and whose wash hasn't begun. */
export default function CancelOrderPage() {
  const { orderId = '' } = usePageParams()
  const { order, status, payments, isMissing, failure, reload, variant, variantKnown, showsAmounts } =
    useReceipt(orderId)
  // Passes no title until the status is known.
  usePageTitle(status && `订单${status}`)

  // Checked before the order itself, as a missing order would otherwise stay on the placeholder.
  if (isMissing) return <NoOrder failure={failure} retry={reload} />
  if (!order) return <OrderPlaceholder />
  const { coupon, points } = discountsOf(payments)
  // The sentence is optional; without one the card holds just the status as its title. Further
  // down, the price is withheld until the variant is known, because cancelledPrice depends on it,
  // and the start time is that of the first payment, if there is one.
  const outcome = outcomeOf(order, payments)
  return (
    <div className={styles.page}>
      <div className={styles.scroll}>
        <Card title={status}>{outcome && <p>{outcome}</p>}</Card>
        <ReceiptCard
          order={order}
          price={variantKnown ? cancelledPrice(order, variant) : undefined}
          discounts={{ 优惠折扣: coupon, 积分折扣: points }}
          showsAmounts={showsAmounts}
        />
        {variant === A0Variant.robot && <OrderBanners stationId={order.factoryId} position="6" />}
        <OrderTimes order={order} status={status} times={{ 开始时间: payments[0]?.createTime }} />
      </div>
      <ServiceButton />
    </div>
  )
}
