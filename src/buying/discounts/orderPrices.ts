import type { RightsItem } from '@/api/machineInfo'
import type { PointPayBase } from '@/api/member'
import { enum_micro_pay } from '@/constants/payment'
import type { OrderCoupon } from '@/models/orderCoupon'
import { priceText, round2 } from '@/utils/money'
import { getMicroCouponDiscountPrice, getMicroCouponRealPrice } from '../coupons/couponDiscount'

export interface PaidInPoints {
  usePoint?: boolean
  pointRule?: PointPayBase
  points?: number
}

interface PricedOrder extends PaidInPoints {
  price?: number
  rights?: Pick<RightsItem, 'discountPrice' | 'payType'>
  /** Given without `rights` where the bank's right is a way to pay. */
  rightsType?: number
  coupon?: OrderCoupon
}

export type OrderPrices = ReturnType<typeof priceOrder>

/** Points are spent in whole blocks, or in the largest step that fits. They may be worth more than is due. */
function spendPoints(due: number, points: number, rule?: PointPayBase) {
  const { baseNum: base = 0, payRate: rate = 0, payStep: steps = [] } = rule ?? {}
  if (!(due > 0 && base > 0 && rate > 0 && points >= base)) return { points: 0, worth: 0, money: 0 }
  const owned = Math.floor(points / base) * base
  // rounded, so that 17 yuan at a rate of 0.05 need 340 points and not a block more
  const needed = Math.ceil(round2(due / rate) / base) * base
  const most = Math.min(owned, needed)
  const spent = Math.max(0, ...steps.filter(step => step <= most)) || most
  const worth = round2(spent * rate)
  return { points: spent, worth, money: Math.min(worth, due) }
}

/**
 * All amounts are in yuan. The coupon is calculated from the whole price, but pays at most what the right leaves.
 * Points come last. Without a price the total isn't a number, and its text is "--".
 */
export function priceOrder({
  price: initial = Number.NaN,
  rights,
  coupon,
  usePoint,
  pointRule,
  ...order
}: PricedOrder) {
  const { rightsType = rights?.payType, points = 0 } = order
  const bankPays = (payType?: number) => payType === enum_micro_pay.PAY_CCB_COUPON
  const byRights = (bankPays(rights?.payType) ? initial : Math.min(rights?.discountPrice ?? 0, initial)) || 0
  const byCoupon = Math.min(getMicroCouponDiscountPrice(initial, coupon), round2(initial - byRights)) || 0
  const due = round2(Math.max(initial - byRights - byCoupon, 0))
  const spent = spendPoints(due, points, pointRule)
  const total = bankPays(rightsType) ? 0 : round2(due - (usePoint ? spent.money : 0))
  const earning = getMicroCouponRealPrice(initial, coupon) - (usePoint ? spent.worth : 0)
  return {
    initial,
    byRights,
    byCoupon,
    /** What is left to pay before points are used. */
    due,
    /** What the points can pay, also if the driver keeps them. */
    byPoints: spent.money,
    pointsSpent: spent.points,
    /** These points may be worth more than is due. */
    pointsWorth: spent.worth,
    total,
    totalText: priceText(total),
    /** The amount for which the member gets new points. */
    earning: bankPays(rightsType) ? 0 : Math.max(0, round2(earning) || 0),
  }
}
