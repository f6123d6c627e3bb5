import type { IPointProduct } from '@/api/mall'
import { enum_product_status } from '@/constants/mall'

/** Returns the reason why the product can't be bought, if there is one. */
export function notForSale({ status, limitEndTime }: IPointProduct, offerEnds: number | undefined) {
  if (status !== enum_product_status.on) return '商品已下架'
  return limitEndTime && !offerEnds ? '特惠已结束' : undefined
}

interface Buyer {
  isSignedIn: boolean
  /** Undefined while the service hasn't said whether the product needs a car. */
  needsCar: boolean | undefined
  hasCar: boolean
  /** Metres to the nearest station; only given if that is too far away. */
  farAway: number | undefined
}

export function nextStep({ isSignedIn, needsCar, hasCar, farAway }: Buyer) {
  if (!isSignedIn) return 'login'
  if (needsCar === undefined) return 'wait'
  if (needsCar && !hasCar) return 'car'
  return farAway === undefined ? 'buy' : 'far'
}
