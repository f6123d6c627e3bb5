import type { Coupon } from '@/api/coupons'

/** A coupon that an order could be paid with. */
export interface OrderCoupon extends Coupon {
  payType: number
}
