import type { OrderCoupon } from '@/models/orderCoupon'
import { getMicroCouponDiscountPrice } from './couponDiscount'
import { startOf } from './couponFit'

/** Chooses the coupon with the largest discount; of several, the one that expires first. */
export function getMicroTargetCoupon(price: number, usable: OrderCoupon[]): OrderCoupon | undefined {
  const ranked = usable
    .filter(coupon => !startOf(coupon))
    .map(coupon => ({
      coupon,
      discount: getMicroCouponDiscountPrice(price, coupon),
      expiry: coupon.endTime ?? Number.POSITIVE_INFINITY,
    }))
  const [first] = ranked.sort((one, other) => other.discount - one.discount || one.expiry - other.expiry || 0)
  return first?.coupon
}
