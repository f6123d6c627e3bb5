import type { BayOrder } from './useBayOrder'

/** What the sheets and rows of an order need of it, whatever the machine adds. */
export interface ScreenOrder
  extends Pick<
    BayOrder,
    'state' | 'userId' | 'login' | 'notice' | 'checkMachine' | 'plate' | 'discounts' | 'prices' | 'points'
  > {
  /** Pays in the given way. */
  buy: (payType: number) => void
}
