/*
 * Turns the worth of a coupon into yuan off a price. The amount is worked out by the kind of
 * worth, held between 0 and the price and rounded, and the price left to pay is derived from that
 * rounded amount.
 */
import type { Coupon, CouponWorth } from '@/api/coupons'
import { round2 } from '@/utils/money'

/** An upgrade to a better mode takes no money off. */
function discountOf(price: number, worth: CouponWorth) {
  switch (worth.kind) {
    case 'off':
      return worth.yuan
    case 'share':
      return price * (worth.share ?? 0)
    case 'free':
      return price
    case 'price':
      // A fixed price of 9.9 takes 2.6 off 12.5; one of 20 gives -7.5, which the caller raises to
      // 0.
      return worth.yuan === undefined ? 0 : price - worth.yuan
    default:
      return 0
  }
}

export const getMicroCouponDiscountPrice = (price: number, coupon?: Pick<Coupon, 'worth'>) =>
  round2(Math.max(0, Math.min((coupon && discountOf(price, coupon.worth)) || 0, price)))

export const getMicroCouponRealPrice = (price: number, coupon?: Pick<Coupon, 'worth'>) =>
  round2(price - getMicroCouponDiscountPrice(price, coupon))
