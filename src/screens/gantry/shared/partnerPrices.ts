import type { CouponGroup } from '@/api/coupons'
import type { Numeric } from '@/api/records'
import type { WashMode } from '@/models/autowashModel'
import { readAmount } from '@/utils/money'

/** The oil company with prices of its own at some stations. */
export const OIL_PARTNER = 'BJCNPC'

export interface PartnerPriced {
  /** What the partner's customers pay. */
  partnerPrice?: Numeric
  /** Shown struck out, to drivers who lack the partner's coupon. */
  strikesPartnerPrice?: boolean
}

function showPriceOf({ washModelExtraAttributive }: WashMode): Numeric | undefined {
  try {
    return JSON.parse(washModelExtraAttributive || '{}')?.showPrice ?? undefined
  } catch {
    return undefined
  }
}

/** Whoever has the partner's coupon, or no account there, sees the partner's price; the others see what they miss. */
export function withPartnerPrices(
  modes: WashMode[],
  { isCustomer, coupons }: { isCustomer: boolean; coupons: CouponGroup[] },
): (WashMode & PartnerPriced)[] {
  const hasCoupon = coupons.some(({ type, coupons }) => type === OIL_PARTNER && coupons.length > 0)
  return modes.map(mode => {
    const partnerPrice = showPriceOf(mode) ?? mode.factoryPrice
    if (isCustomer && !hasCoupon) return { ...mode, partnerPrice, strikesPartnerPrice: true }
    return { ...mode, partnerPrice, factoryPrice: readAmount(partnerPrice) ? partnerPrice : mode.factoryPrice }
  })
}

/** The dearest first; equal prices keep the operator's order. */
export const byPrice = <Mode extends WashMode>(modes: Mode[]) =>
  [...modes].sort((one, other) => readAmount(other.factoryPrice) - readAmount(one.factoryPrice))
