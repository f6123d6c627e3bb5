import type { IPointProduct } from '@/api/mall'
import { enum_product_status } from '@/constants/mall'

/** What keeps a product from being sold; nothing while it can be bought. An offer is over once its time has run out. */
export function notForSale({ status, limitEndTime }: IPointProduct, offerEnds: number | undefined) {
  if (status !== enum_product_status.on) return '商品已下架'
  return limitEndTime && !offerEnds ? '特惠已结束' : undefined
}

interface Buyer {
  isSignedIn: boolean
  /** Whether the product needs a car; nothing while that isn't known. */
  needsCar: boolean | undefined
  hasCar: boolean
  /** Metres to the nearest station, where that is too far to go. */
  farAway: number | undefined
}

/** What a tap on the buy button leads to. */
export function nextStep({ isSignedIn, needsCar, hasCar, farAway }: Buyer) {
  if (!isSignedIn) return 'login'
  if (needsCar === undefined) return 'wait'
  if (needsCar && !hasCar) return 'car'
  return farAway === undefined ? 'buy' : 'far'
}
