/*
 * An order's coupon: the service's coupon plus a required numeric pay type.
 */
import type { Coupon } from '@/api/coupons'

export interface OrderCoupon extends Coupon {
  payType: number
}
