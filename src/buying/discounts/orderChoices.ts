import type { RightsItem } from '@/api/machineInfo'
import { sameId } from '@/api/records'
import { isChosen } from '@/components/coupon/couponState'
import type { OrderCoupon } from '@/models/orderCoupon'
import { getMicroTargetCoupon } from '../coupons/defaultCoupon'

/** What the driver has chosen by hand: null is none, and without a word the app chooses. */
export interface OrderChoices {
  coupon?: OrderCoupon | null
  right?: RightsItem | null
}

export const isSameRight = (item: RightsItem, chosen?: RightsItem | null) =>
  !!chosen &&
  (item.userEquitiesId ? sameId(item.userEquitiesId, chosen.userEquitiesId) : item.payType === chosen.payType)

/** The right that pays: the driver's choice while it is offered, else the first that can be used, or is recommended. */
export function settleRight(offered: RightsItem[], choice?: RightsItem | null, recommendedOnly = false) {
  if (choice === null) return undefined
  // the order names a right by its pay type; without one it would lower the price and pay nothing
  const usable = offered.filter(({ isUseful, payType }) => isUseful && payType)
  return (
    usable.find(right => isSameRight(right, choice)) ??
    usable.find(({ isRecommended }) => isRecommended || !recommendedOnly)
  )
}

interface CouponsOfOrder {
  /** Of the whole wash, in yuan. */
  price: number
  usable: OrderCoupon[]
  choice?: OrderCoupon | null
  /** Takes the coupon's place, unless the driver wants both. */
  right?: RightsItem
}

/** The coupon that pays: the driver's choice while it fits, else the best one. */
export function settleCoupon({ price, usable, choice, right }: CouponsOfOrder) {
  if (choice === null) return undefined
  const chosen = choice && usable.find(coupon => isChosen(coupon, choice))
  return chosen ?? (right || !price ? undefined : getMicroTargetCoupon(price, usable))
}
