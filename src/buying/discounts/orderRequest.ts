/*
 * Turns a priced wash into the body of the request that creates the order. The amounts come ready
 * from `prices`; only the station's offer and the whole discount are worked out here. Coupon,
 * right, points and the remaining money each go into a command of their own, built by a small
 * function that orderRequest calls.
 */
import { getOpenId } from '@/api/analytics'
import type { MachineStation, RightsItem } from '@/api/machineInfo'
import type { OrderItem } from '@/api/orderContent'
import type { Id } from '@/api/records'
import type { CreateWashOrderRequest } from '@/api/washOrders'
import { enum_client_type, enum_micro_pay } from '@/constants/payment'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'
import { device } from '@/platform/device'
import { round2 } from '@/utils/money'
import { isOwnCoupon } from '../coupons/couponFit'
import type { OrderPrices } from './orderPrices'

export interface OrderedWash {
  station: Pick<MachineStation, 'id'>
  deviceNo: string
  mode: WashMode
  item: Partial<OrderItem>
  /**
   * Must have been computed with the same coupon and right as given below, because the amounts are
   * taken from here and the ids from there.
   */
  prices: OrderPrices
  /** The price before an offer of the station, if there is one. */
  fullPrice?: number
  coupon?: OrderCoupon
  right?: RightsItem
  /**
   * Has to be left out when the driver keeps the points: byPoints is above 0 even then, and this
   * id alone decides whether they are sent.
   */
  pointsOf?: Id
  payType: number
  /** Only at stations that read plates; empty if none was read. */
  carNo?: string
  carType?: CreateWashOrderRequest['carType']
  source?: CreateWashOrderRequest['source']
  extParam?: string
}

/**
 * A coupon that takes nothing, for example because a right already pays the whole price, is left
 * out of the order.
 */
function ticketPayment({ coupon, prices: { byCoupon } }: OrderedWash) {
  if (!coupon || !byCoupon) return undefined
  const ticketCode = (isOwnCoupon(coupon) ? coupon.ticketId : coupon.qrCode) as Id
  return { price: byCoupon, ticketCode, type: coupon.payType }
}

function activityPayments({ right, prices: { byRights, initial } }: OrderedWash, fullPrice: number) {
  const payments: CreateWashOrderRequest['activityPayCommandList'] = []
  // A full price of 20 and a price of 15 give an offer of "5.00". Without a fullPrice both are the
  // same and no offer is listed.
  const offer = round2(fullPrice - initial)
  if (offer > 0) payments.push({ price: offer.toFixed(2), type: enum_micro_pay.ACTIVITY_SUPER })
  if (right?.payType)
    payments.push({ price: byRights, type: right.payType, tradeNo: right.equitiesId, payNo: right.userEquitiesId })
  // Looks at the full price, not at the total: a wash that a right or coupon brought down to 0
  // doesn't count as free.
  if (fullPrice === 0) payments.push({ price: 0, type: enum_micro_pay.ACTIVITY_ZERO, payContent: '0元订单' })
  return payments
}

const pointPayment = ({ pointsOf, prices: { byPoints, pointsSpent } }: OrderedWash) =>
  pointsOf && byPoints > 0
    ? { price: byPoints, point: pointsSpent, type: enum_micro_pay.POINT_PAY, userId: pointsOf }
    : undefined

function moneyPayment({ payType: type, prices }: OrderedWash, openId: string) {
  // Written as a negation so that a total of NaN, from an unknown price, asks for no money either.
  if (!(prices.total > 0)) return {}
  const price = prices.totalText
  return type === enum_micro_pay.BALANCE_PAY
    ? { cardPayCommand: { price, type } }
    : { cashPayCommand: { openId, price, type } }
}

/**
 * Any platform other than ios is reported as Android.
 */
export const clientType = () => (device.platform === 'ios' ? enum_client_type.ios_app : enum_client_type.android_app)

export function orderRequest(order: OrderedWash) {
  // discountPrice is the full price less the total, so it covers offer, right, coupon and used
  // points alike: 20 before the offer, 15 after it and a coupon of 2.5 give 20 - 12.5 = "7.50".
  // The fields of `item` are spread after skuId and count and can replace them.
  const { station, deviceNo, mode, item, prices, fullPrice = prices.initial, carNo, carType, source, extParam } = order
  const openId = getOpenId() ?? ''
  return {
    clientId: '10000',
    clientType: clientType(),
    deviceNo,
    discountPrice: round2(fullPrice - prices.total).toFixed(2),
    factoryId: station.id,
    openId,
    orderContent: JSON.stringify([{ skuId: mode.id, count: 1, ...item } satisfies OrderItem]),
    orderTitle: mode.carWashMode,
    orderType: 1,
    payPrice: prices.totalText,
    price: fullPrice,
    remark: '',
    mode: mode.carWashModeCode,
    activityPayCommandList: activityPayments(order, fullPrice),
    ticketPayCommand: ticketPayment(order),
    pointPayCommand: pointPayment(order),
    ...moneyPayment(order, openId),
    carNo,
    carType,
    source,
    extParam,
  } satisfies CreateWashOrderRequest
}
