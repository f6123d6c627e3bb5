import type { OrderCoupon } from '@/models/orderCoupon'
import { round2 } from '@/utils/money'

const PARTNER = 1
const FIXED_PRICE = 2

const partnerDiscount = (price: number, { money, discountType }: OrderCoupon) =>
  discountType === FIXED_PRICE ? price - Number(money) : Number(money)

/** By the coupon's kind; an upgrade to a better mode ("60") takes no money off. */
const operatorDiscounts: Record<string, (price: number, param1: number, param2: number) => number> = {
  10: (_price, _param1, param2) => param2,
  20: (_price, param1) => param1,
  30: (price, param1) => price * param1,
  40: price => price,
  50: (price, param1) => price - param1,
}

/** What a coupon takes off a price, never more than the price. */
export function getMicroCouponDiscountPrice(price: number, coupon?: OrderCoupon) {
  if (!coupon) return 0
  const { thirdTicketType, dpromotionMode, ticketSetParam1, ticketSetParam2 } = coupon
  const discount =
    thirdTicketType === PARTNER
      ? partnerDiscount(price, coupon)
      : operatorDiscounts[String(dpromotionMode)]?.(price, Number(ticketSetParam1), Number(ticketSetParam2))
  return round2(Math.max(0, Math.min(discount || 0, price)))
}

/** What is left of a price after the coupon. */
export const getMicroCouponRealPrice = (price: number, coupon?: OrderCoupon) =>
  round2(price - getMicroCouponDiscountPrice(price, coupon))
