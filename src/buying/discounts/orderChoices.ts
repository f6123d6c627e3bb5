import type { RightsItem } from '@/api/machineInfo'
import { sameId } from '@/api/records'
import { isChosen } from '@/components/coupon/couponState'
import type { OrderCoupon } from '@/models/orderCoupon'
import { getMicroTargetCoupon } from '../coupons/defaultCoupon'

/** `null` means that the driver wants none, undefined that the app chooses. */
export interface OrderChoices {
  coupon?: OrderCoupon | null
  right?: RightsItem | null
}

export const isSameRight = (item: RightsItem, chosen?: RightsItem | null) =>
  !!chosen &&
  (item.userEquitiesId ? sameId(item.userEquitiesId, chosen.userEquitiesId) : item.payType === chosen.payType)

/** The driver's choice pays as long as it is offered. Otherwise the app takes the first right that can be used. */
export function settleRight(offered: RightsItem[], choice?: RightsItem | null, recommendedOnly = false) {
  if (choice === null) return undefined
  // the order names a right by its pay type: a right without one would lower the price, but pay nothing
  const usable = offered.filter(({ isUseful, payType }) => isUseful && payType)
  return (
    usable.find(right => isSameRight(right, choice)) ??
    usable.find(({ isRecommended }) => isRecommended || !recommendedOnly)
  )
}

interface CouponsOfOrder {
  price: number
  usable: OrderCoupon[]
  choice?: OrderCoupon | null
  /** With a right, the app adds no coupon by itself. */
  right?: RightsItem
}

export function settleCoupon({ price, usable, choice, right }: CouponsOfOrder) {
  if (choice === null) return undefined
  const chosen = choice && usable.find(coupon => isChosen(coupon, choice))
  return chosen ?? (right || !price ? undefined : getMicroTargetCoupon(price, usable))
}
