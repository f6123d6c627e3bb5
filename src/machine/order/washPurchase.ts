/*
 * Tells the shared purchase code how a wash order is doing. `washPurchase` asks the service for
 * the order and lets `washProgress` translate its status, unless the order was called off without
 * a payment. `followWash` takes up an order that was begun elsewhere, under the same subject that
 * `washSubject` gives to purchases made here.
 */
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { cancelWashorderAPI, getWashorderDetailAPI, type WashOrderDetail } from '@/api/washOrders'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import type { Purchase, Said } from '@/buying/payment/purchase'
import { followed, purchases, release, setStage } from '@/buying/payment/purchases'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { type A0Variant, inBayServiceAddress } from '@/running/inBay'
import { isCalledOff } from '@/running/washProgress'
import { wasPaid } from '@/running/wasPaid'
import { START_WINDOW } from './lastOrder'

/** In milliseconds. An in-bay machine that stands still for longer after the payment has failed to start. */
const TIME_TO_START = 12_000

export function washProgress(
  order: WashOrderDetail,
  { facts, paidSince = Date.now(), helpAt }: Pick<Purchase, 'facts' | 'paidSince' | 'helpAt'>,
): Said<WashOrderDetail> {
  const { orderId, orderStatus: status, timeLeft, createDate = Date.now() } = order
  const deviceNo = String(facts.deviceNo)
  const inBay = inBayServiceAddress(order, deviceNo, facts.variant as A0Variant | undefined)
  switch (status) {
    case Status.ORDER_PAYED:
      // No failure is declared here for machines outside the in-bay kind: the time left is passed
      // on, with the moment until which a restart is possible.
      if (!inBay) return { timeLeft, restartsUntil: createDate + START_WINDOW }
      // An in-bay order paid at time t gives an empty answer until t + 11,999 ms and ends as
      // 'notStarted' from t + 12,000 ms on. With `helpAt` it doesn't end this way at all.
      if (helpAt || Date.now() < paidSince + TIME_TO_START) return {}
      return { end: 'notStarted', address: pages.inBay.notStarted({ orderId, deviceNo }) }
    case Status.ORDER_SERVING:
      return { end: 'begun', address: inBay ?? pages.orders.running({ service: true, orderId }), order }
    case Status.ORDER_COMPLETE:
      return { end: 'over', address: pages.orders.complete({ orderId }), order }
    case Status.ORDER_WAIT_REFUND:
      return { end: 'refunding' }
    case Status.ORDER_ALL_REFUNDED:
    case Status.ORDER_PART_REFUNDED:
      return { end: 'refunded' }
    case Status.ORDER_CLOSE:
      return { end: 'closed' }
    default:
      // A missing status counts as unpaid, like those below paid. Other numbers without a case end
      // as 'odd'.
      return status === undefined || status < Status.ORDER_PAYED ? 'unpaid' : { end: 'odd' }
  }
}

export const washPurchase = purchaseKind<WashOrderDetail>({
  name: 'wash',
  texts: purchaseTexts.wash,
  async ask(purchase) {
    const order = await dataOf(getWashorderDetailAPI({ orderId: purchase.orderId }))
    if (!order) return undefined
    // The payment is looked up only for orders that were called off. If there was none, the order
    // ends as 'undelivered', whatever its status would have said.
    const hasNoRefund = isCalledOff(order) && !(await wasPaid(order.orderId))
    return hasNoRefund ? { end: 'undelivered' } : washProgress(order, purchase)
  },
  abandon: orderId => dataOf(cancelWashorderAPI({ orderId })),
})

/**
 * Built from `washPurchase`, so a change to how that one asks or abandons applies here too.
 */
export const inBayPurchase = purchaseKind({ ...washPurchase, name: 'inBayWash', texts: purchaseTexts.inBayWash })

export const washSubject = (deviceNo: string, userId?: Id) => (userId ? `wash ${userId} ${deviceNo}` : undefined)

/**
 * A missing `createDate` becomes 0, which puts the window far in the past, so such an order may
 * not start.
 */
export const mayStart = ({ orderStatus, createDate = 0 }: WashOrderDetail) =>
  (orderStatus === Status.ORDER_PAYED || orderStatus === Status.ORDER_CREATE) && Date.now() < createDate + START_WINDOW

/** For an order that another phone has begun. Until it is paid, the driver can buy another one here. */
export function followWash(order: WashOrderDetail) {
  const { orderId, orderStatus, userId, factoryNo, createDate = 0 } = order
  const subject = washSubject(factoryNo, userId)
  if (!subject || !mayStart(order) || followed(orderId)) return
  const begun: Purchase = {
    orderId,
    buyer: userId,
    kind: washPurchase.name,
    facts: { deviceNo: factoryNo },
    soldAt: pages.orders.cancelled({ orderId }),
    money: 'sent',
    since: createDate,
    recalled: true,
  }
  // A purchase already kept under this subject isn't replaced. In that case, or while the order is
  // unpaid, it is handed to `release` instead.
  if (orderStatus === Status.ORDER_PAYED && !purchases.getState()[subject]) setStage(subject, begun)
  else release(subject, begun)
}
