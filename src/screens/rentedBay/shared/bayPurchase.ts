/*
 * Sells time at a bay: loads the offer, creates the order with its payment, and finds out
 * afterwards what the payment led to. `orderBayTime` loads the offer again before it creates
 * anything, so a stale price leaves no order behind. Both purchase kinds then judge by the order
 * detail alone: the first period by the order's state, an extension by its end time compared with
 * the one in `before`.
 */
import { type Answer, dataOf, listOf } from '@/api/answer'
import {
  getStationSubscribeClientListApi,
  getUserOrderDetailApi,
  saveUserOrderInfoApi,
  updateUserOrderPayApi,
} from '@/api/bayOrders'
import type { Id, SourcePosition } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { BayWallet, type RentedTime } from '@/constants/bays'
import { pages } from '@/constants/pages'
import { enum_micro_pay } from '@/constants/payment'
import { rememberBay } from '@/running/rentedBay'
import { hasRentalEnded, isRentalServing } from './bayCodes'

export interface BayOffer {
  minutes: number
  yuan: number
}

/** Fails without a price, so that nobody buys at an unknown one. */
export async function loadOffer(stationId: Id, kind: RentedTime): Promise<BayOffer> {
  const offers = await listOf(getStationSubscribeClientListApi({ stationId }))
  // If the service lists several offers of this kind, the last one counts.
  const offer = offers.findLast(one => one.subscribeChargingStandardType === kind)
  const { washCarTime: minutes, washCarPrice: yuan } = offer ?? {}
  // Compares with undefined rather than testing for truth, so a price of 0 is accepted.
  if (minutes === undefined || yuan === undefined) throw new Error('no price')
  return { minutes, yuan }
}

interface BayRequest {
  stationId: Id
  kind: RentedTime
  offer: BayOffer
  payType: number
  position: SourcePosition
  orderId?: Id
  /** The driver has confirmed that nobody else uses the bay. */
  confirmEnable?: true
}

/** Refuses if the price has changed since the driver saw it. */
export async function orderBayTime(request: BayRequest): Promise<Answer<CreatedWashOrder | null>> {
  const { stationId, kind, offer, payType, position, orderId, confirmEnable } = request
  const now = await loadOffer(stationId, kind)
  // Minutes count as well as the price: 15 minutes for 10 yuan that became 10 minutes for 10 yuan
  // are refused too.
  if (now.yuan !== offer.yuan || now.minutes !== offer.minutes)
    throw { code: 'price', message: '价格已更新，请确认后再支付' }
  // Leaves the optional fields out entirely instead of sending them as undefined. An `orderId` is
  // passed when an existing order is extended.
  const more = { ...(orderId && { orderId }), ...(confirmEnable && { confirmEnable }) }
  const created = await dataOf(
    saveUserOrderInfoApi({ stationId, subscribeChargingStandardType: kind, ...position, ...more }),
  )
  if (!created) throw { code: 'order', message: '下单失败，请重试' }
  const isAlipay = payType === enum_micro_pay.ALIPAY_APP
  const payData = await dataOf(
    updateUserOrderPayApi({
      id: created.orderDetailId,
      orderPayPlatform: '3',
      orderPayType: isAlipay ? BayWallet.alipay : BayWallet.wechat,
    }),
  )
  // The Alipay data is passed on as it comes, while the other wallet's data is JSON. The 'null'
  // stands in for missing data, so that the check below reports it instead of a syntax error from
  // the parser.
  const payInfo = isAlipay ? payData : JSON.parse(payData ?? 'null')
  if (!payInfo) throw { code: 'pay', message: '支付信息获取失败，请重试' }
  return { code: 200, data: { orderId: created.orderId, type: payType, payInfo } }
}

const readOrder = (orderId: Id) => dataOf(getUserOrderDetailApi({ orderId }))

export const bayPurchase = purchaseKind({
  name: 'bay',
  texts: purchaseTexts.bay,
  // Gives undefined if there is no order to judge. An order that is neither serving nor ended
  // counts as unpaid.
  async ask({ orderId, facts: { stationId = '' } }) {
    const order = await readOrder(orderId)
    if (!order) return undefined
    if (isRentalServing(order)) {
      rememberBay(stationId)
      return { end: 'begun', address: pages.rentedBay.inUse({ stationId, orderId }) }
    }
    if (!hasRentalEnded(order)) return 'unpaid'
    // if the bay was in use again when the payment came, the service pays the money back
    return order.serviceStartTime ? { end: 'over', address: pages.rentedBay.order({ orderId }) } : { end: 'closed' }
  },
})

export const bayTimePurchase = purchaseKind({
  name: 'bayTime',
  texts: purchaseTexts.bayTime,
  async ask({ facts, before }) {
    const { stationId = '', orderId = '' } = facts
    const order = await readOrder(orderId)
    if (!order) return undefined
    const end = order.serviceEndTime ?? 0
    const hasEnded = hasRentalEnded(order)
    // With an earlier end of 10:30, an order that still ends at 10:30 is unpaid, or undelivered
    // once it has ended; an end of 10:45 proves that the time was added. A missing end counts as 0
    // and so can't pass for a gain.
    if (end <= (before?.end ?? 0)) return hasEnded ? { end: 'undelivered' } : 'unpaid'
    return hasEnded
      ? { end: 'over' }
      : { end: 'begun', address: pages.rentedBay.inUse({ stationId, orderId }), has: { end } }
  },
  count: async ({ orderId = '' }) => ({ end: (await readOrder(orderId))?.serviceEndTime ?? 0 }),
})
