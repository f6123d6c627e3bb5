import type { CouponGroup } from '@/api/couponGroups'
import type { WashMode } from '@/models/washMode'

/** The oil company with prices of its own at some stations. */
export const OIL_PARTNER = 'BJCNPC'

export interface PartnerPriced {
  /** What the partner's customers pay. */
  partnerPrice?: number
  /** Shown struck out, to drivers who lack the partner's coupon. */
  strikesPartnerPrice?: boolean
}

/** Whoever has the partner's coupon, or no account there, sees the partner's price; the others see what they miss. */
export function withPartnerPrices(
  modes: WashMode[],
  { isCustomer, coupons }: { isCustomer: boolean; coupons: CouponGroup[] },
): (WashMode & PartnerPriced)[] {
  const hasCoupon = coupons.some(({ type, coupons }) => type === OIL_PARTNER && coupons.length > 0)
  return modes.map(mode => {
    const partnerPrice = mode.washModelExtraAttributive.showPrice ?? mode.factoryPrice
    if (isCustomer && !hasCoupon) return { ...mode, partnerPrice, strikesPartnerPrice: true }
    return { ...mode, partnerPrice, factoryPrice: partnerPrice || mode.factoryPrice }
  })
}

/** The dearest first; equal prices keep the operator's order. */
export const byPrice = <Mode extends WashMode>(modes: Mode[]) =>
  [...modes].sort((one, other) => (other.factoryPrice ?? 0) - (one.factoryPrice ?? 0))
