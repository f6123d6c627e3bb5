import type { OrderBaseInfo } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { A0Variant } from '@/running/inBay'
import { amountText, type ModePrice, modePrice } from '@/running/receipt'
import { isCalledOff } from '@/running/washProgress'

const outcomes: Record<number, string | undefined> = {
  [Status.ORDER_COMPLETE_NO_PAY]: '洗车已结束，费用尚未支付，请联系客服处理。',
  [Status.ORDER_PAYED]: '已支付，等待洗车机启动。未能启动时，费用会原路退回。',
  [Status.ORDER_WAIT_REFUND]: '退款正在处理，费用会原路退回您的账户。',
  [Status.ORDER_ALL_REFUNDED]: '费用已原路退回您的账户。',
  [Status.ORDER_PART_REFUNDED]: '部分费用已原路退回您的账户。',
  [Status.ORDER_CLOSE]: '订单已取消。如果已经付款，费用会原路退回您的账户。',
}

export function outcomeOf(order: Pick<OrderBaseInfo, 'orderStatus' | 'payPrice' | 'serviceStartTime'>) {
  const { orderStatus, payPrice, serviceStartTime } = order
  if (payPrice !== 0) return orderStatus && outcomes[orderStatus]
  if (orderStatus === Status.ORDER_PAYED) return '等待洗车机启动。'
  return isCalledOff(order) && !serviceStartTime ? '洗车机启动失败，请重新扫码尝试。' : undefined
}

/** At a robot, time that was bought later has a price of its own. */
export function cancelledPrice(order: OrderBaseInfo, variant?: A0Variant): ModePrice {
  if (variant && variant !== A0Variant.robot) return modePrice(order, variant)
  const { orderRenewal, orderRenewalPrice } = order
  return {
    price: `¥${amountText(order.price)}`,
    more: orderRenewal && orderRenewalPrice ? `¥${orderRenewalPrice}` : undefined,
  }
}
