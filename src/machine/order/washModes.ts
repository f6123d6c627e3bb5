/*
 * Decides which modes a driver can order and which one is selected. Partner points reduce the
 * offer to one mode at most. The driver's choice wins if it is on offer; otherwise the coupons or
 * the default decide.
 */
import { sameId } from '@/api/records'
import { verifyMicroServiceUsed } from '@/buying/coupons/couponFit'
import { isUnusable } from '@/components/coupon/couponState'
import { enum_wash_model } from '@/constants/products'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'

const { MODEL_BETTER, MODEL_REGULAR, MODEL_FAST } = enum_wash_model

/** The best mode comes first: a coupon should pay for the best wash that it can. */
const ranked = [MODEL_BETTER, MODEL_REGULAR, MODEL_FAST]

interface Choice {
  modes: WashMode[]
  coupons: OrderCoupon[]
  /** Drivers who pay with the fuel company's points can only buy one mode. */
  paysInPartnerPoints?: boolean
  chosenId?: WashMode['id']
}

function modeForPoints(modes: WashMode[]) {
  // A missing or zero price counts as infinite, so such a mode sorts last instead of passing for
  // the cheapest.
  const price = ({ showPrice }: WashMode) => showPrice || Number.POSITIVE_INFINITY
  // Infinity minus Infinity is NaN, which `|| 0` turns into a tie. The copy keeps the caller's
  // list in its order.
  const cheapest = [...modes].sort((one, other) => price(one) - price(other) || 0)
  return cheapest.find(({ carWashModeCode }) => carWashModeCode === MODEL_REGULAR) ?? cheapest[0]
}

function defaultMode(modes: WashMode[], coupons: OrderCoupon[]) {
  if (coupons.length === 0) return modes.find(({ isDefault }) => isDefault) ?? modes[0]
  const isPaid = (mode: WashMode) =>
    coupons.some(coupon => !isUnusable(coupon, true) && verifyMicroServiceUsed(coupon, mode, modes))
  const paid = modes.filter(isPaid)
  for (const code of ranked) {
    const mode = paid.findLast(({ carWashModeCode }) => carWashModeCode === code)
    if (mode) return mode
  }
  // Reached when no coupon pays for a ranked mode; `isDefault` plays no part once there are
  // coupons.
  return modes[0]
}

export function settleMode({ modes, coupons, paysInPartnerPoints, chosenId }: Choice) {
  // Without modes, `modeForPoints` gives undefined, which the filter turns into an empty offer.
  const offered = paysInPartnerPoints ? [modeForPoints(modes)].filter(mode => !!mode) : modes
  const chosen = offered.find(({ id }) => sameId(id, chosenId))
  return { modes: offered, mode: (chosen ?? defaultMode(offered, coupons)) as WashMode | undefined }
}
