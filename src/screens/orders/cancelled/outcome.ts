/*
 * Picks the sentence that tells a driver what became of a cancelled order and its money, and the
 * price that goes with it. An amount from `refundable` comes first, then the order status, and
 * only without an amount does it matter whether the wash was called off before it started.
 */
import type { OrderBaseInfo, WashOrderDetailV2 } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { A0Variant } from '@/running/inBay'
import { amountText, type ModePrice, modePrice, refundable } from '@/running/receipt'
import { isCalledOff } from '@/running/washProgress'

const outcomes = (paid: string): Record<number, string | undefined> => ({
  [Status.ORDER_COMPLETE_NO_PAY]: '洗车已结束，费用尚未支付，请联系客服处理。',
  [Status.ORDER_PAYED]: `已支付，等待洗车机启动。未能启动时，${paid}会原路退回。`,
  [Status.ORDER_WAIT_REFUND]: `退款正在处理，${paid}会原路退回您的账户。`,
  [Status.ORDER_ALL_REFUNDED]: `${paid}已原路退回您的账户。`,
  [Status.ORDER_PART_REFUNDED]: `部分${paid}已原路退回您的账户。`,
  [Status.ORDER_CLOSE]: `订单已取消。如果已经付款，${paid}会原路退回您的账户。`,
})

export function outcomeOf(
  order: Pick<OrderBaseInfo, 'orderStatus' | 'payPrice' | 'serviceStartTime'>,
  payments: WashOrderDetailV2['orderPayDetailVOList'],
) {
  const { orderStatus, serviceStartTime } = order
  const paid = refundable(order, payments)
  // With an amount to name, the status alone decides; a status without an entry in the table gives
  // no sentence.
  if (paid) return orderStatus && outcomes(paid)[orderStatus]
  if (orderStatus === Status.ORDER_PAYED) return '等待洗车机启动。'
  return isCalledOff(order) && !serviceStartTime ? '洗车机启动失败，请重新扫码尝试。' : undefined
}

/** At a robot, time that was bought later has a price of its own. */
export function cancelledPrice(order: OrderBaseInfo, variant?: A0Variant): ModePrice {
  // Without a variant the order is priced as at a robot.
  if (variant && variant !== A0Variant.robot) return modePrice(order, variant)
  const { orderRenewal, orderRenewalPrice } = order
  return {
    price: `¥${amountText(order.price)}`,
    more: orderRenewal && orderRenewalPrice ? `¥${orderRenewalPrice}` : undefined,
  }
}
