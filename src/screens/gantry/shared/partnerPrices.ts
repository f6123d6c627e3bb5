import type { CouponGroup } from '@/api/couponGroups'
import type { WashMode } from '@/models/washMode'

/** An oil company that has its own prices at some stations. */
export const OIL_PARTNER = 'BJCNPC'

export interface PartnerPriced {
  partnerPrice?: number
  strikesPartnerPrice?: boolean
}

/** The partner's customers only get its price with a coupon; drivers without an account there always get it. */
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

/** The most expensive mode comes first. */
export const byPrice = <Mode extends WashMode>(modes: Mode[]) =>
  [...modes].sort((one, other) => (other.factoryPrice ?? 0) - (one.factoryPrice ?? 0))
