import type { RightsItem } from '@/api/machineInfo'
import { sameId } from '@/api/records'
import { isChosen } from '@/components/coupon/couponState'
import type { OrderCoupon } from '@/models/orderCoupon'
import { getMicroCouponDiscountPrice } from '../coupons/couponDiscount'
import { getMicroTargetCoupon } from '../coupons/defaultCoupon'
import { priceOrder } from './orderPrices'

/** `null` means that the driver wants none, undefined that the app chooses. */
export interface OrderChoices {
  coupon?: OrderCoupon | null
  right?: RightsItem | null
}

export const isSameRight = (item: RightsItem, chosen?: RightsItem | null) =>
  !!chosen &&
  (item.userEquitiesId ? sameId(item.userEquitiesId, chosen.userEquitiesId) : item.payType === chosen.payType)

/** The driver's choice pays as long as it is offered. Otherwise the app takes the first right that can be used. */
function settleRight(offered: RightsItem[], choice?: RightsItem | null, recommendedOnly = false) {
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
  /** By a right, so the app adds no coupon. */
  isPaid: boolean
}

function settleCoupon({ price, usable, choice, isPaid }: CouponsOfOrder) {
  if (choice === null) return undefined
  const chosen = choice && usable.find(coupon => isChosen(coupon, choice))
  return chosen ?? (isPaid || !price ? undefined : getMicroTargetCoupon(price, usable))
}

export const paysAll = (price: number, coupon?: OrderCoupon) =>
  !!coupon && getMicroCouponDiscountPrice(price, coupon) >= price

export interface DiscountRules {
  /** By itself the app then only takes rights that the operator recommends, and it asks no member to bind a plate. */
  isReserved?: boolean
  /** This right pays only if no coupon and no other right does. */
  lastResort?: RightsItem
  /** Where a right pays only a part, the app adds a coupon by itself. */
  addsCoupon?: boolean
}

interface Discounts extends DiscountRules {
  price: number
  offered: RightsItem[]
  usable: OrderCoupon[]
  choices: OrderChoices
}

export function settleDiscounts({ price, offered, usable, choices, ...rules }: Discounts) {
  const { isReserved, lastResort, addsCoupon } = rules
  const isNeeded = choices.right === undefined && !choices.coupon && usable.length === 0
  const last = isNeeded && lastResort?.isUseful ? lastResort : undefined
  // a free wash would use a right up for nothing
  const right = price === 0 ? undefined : (settleRight(offered, choices.right, isReserved) ?? last)
  const isPaid = !!right && !(addsCoupon && priceOrder({ price, rights: right }).due > 0)
  const coupon = settleCoupon({ price, usable, choice: choices.coupon, isPaid })
  // the driver keeps a right that isn't needed, unless they have chosen it
  const isSpared = addsCoupon && right && !isSameRight(right, choices.right) && paysAll(price, coupon)
  return { right: isSpared ? undefined : right, coupon }
}
