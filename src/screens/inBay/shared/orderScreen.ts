/*
 * Narrows a bay order to what its screen uses, with a `buy` that needs only the way of paying.
 */
import type { BayOrder } from './useBayOrder'

export interface ScreenOrder
  extends Pick<
    BayOrder,
    'state' | 'userId' | 'login' | 'notice' | 'checkMachine' | 'plate' | 'discounts' | 'prices' | 'points'
  > {
  buy: (payType: number) => void
}
