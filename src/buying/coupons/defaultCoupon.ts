import type { OrderCoupon } from '@/models/orderCoupon'
import { chinaTime } from '@/utils/dates'
import { getMicroCouponDiscountPrice } from './couponDiscount'
import { startOf } from './couponFit'

const expiryOf = ({ thirdTicketType, endTime, ticketSetEndTime }: OrderCoupon) =>
  chinaTime(thirdTicketType === 1 ? endTime : ticketSetEndTime) || Number.POSITIVE_INFINITY

/** The coupon that an order starts with: of those that take most off the price, the one that expires first. */
export function getMicroTargetCoupon(price: number, usable: OrderCoupon[]): OrderCoupon | undefined {
  const ranked = usable
    .filter(coupon => !startOf(coupon))
    .map(coupon => ({
      coupon,
      discount: getMicroCouponDiscountPrice(price, coupon),
      expiry: expiryOf(coupon),
    }))
  const [first] = ranked.sort((one, other) => other.discount - one.discount || one.expiry - other.expiry || 0)
  return first?.coupon
}
