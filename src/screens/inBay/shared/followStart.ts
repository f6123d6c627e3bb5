import { dataOf } from '@/api/answer'
import { getWashorderDetailAPI, type WashOrderDetail } from '@/api/washOrders'
import { lostStartText } from '@/buying/payment/lostStart'
import type { PaidOrder, Progress } from '@/buying/payment/purchase'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { showModal } from '@/platform/dialogs'
import { redirectTo, reLaunch } from '@/platform/navigation'
import { type A0Variant, inBayServiceAddress } from '@/running/inBay'

const TIME_TO_START = 12_000

/** What has become of a paid order: its machine starts, or the result opens what comes next. */
export function judgeStart(
  order: WashOrderDetail,
  { paidSince = Date.now(), recalled }: Pick<PaidOrder, 'paidSince' | 'recalled'>,
  deviceNo: string,
  variant?: A0Variant,
): Progress {
  const { orderId } = order
  switch (order.orderStatus) {
    case Status.ORDER_CREATE:
      return 'unpaid'
    case Status.ORDER_PAYED:
      if (Date.now() < paidSince + TIME_TO_START) return 'waiting'
      return () => redirectTo(pages.inBay.notStarted({ orderId, deviceNo }))
    case Status.ORDER_SERVING:
      return () => reLaunch(inBayServiceAddress(order, deviceNo, variant) ?? '')
    case Status.ORDER_COMPLETE:
      // who comes back after the wash wants another one
      if (recalled) return () => {}
      return () => redirectTo(pages.orders.complete({ orderId }))
    default:
      return () => showModal(lostStartText(order.orderStatus))
  }
}

/** Follows a paid order at an in-bay machine until the machine has started, or hasn't. */
export const followStart = (deviceNo: string, variant: A0Variant) => async (paid: PaidOrder) => {
  const order = await dataOf(getWashorderDetailAPI({ orderId: paid.orderId }))
  return order ? judgeStart(order, paid, deviceNo, variant) : undefined
}
