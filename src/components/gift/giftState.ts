/*
 * Derives a gift's state and number of pieces from the order's data.
 */
import type { IGiftInfo } from '@/api/gifts'
import type { ProductOrderStatus } from '@/api/mall'
import { enum_mall_order_status as mall, enum_order_status as older } from '@/constants/mall'

/**
 * Both sets of status codes lead to the same three troubles, so callers needn't know which set an
 * order uses.
 */
const troubles: Partial<Record<ProductOrderStatus, 'refunding' | 'refunded' | 'undelivered'>> = {
  [older.waitRefund]: 'refunding',
  [mall.waitRefund]: 'refunding',
  [older.refunded]: 'refunded',
  [mall.refunded]: 'refunded',
  [older.receiveFailed]: 'undelivered',
  [mall.receiveFailed]: 'undelivered',
}

export const piecesOf = (gift?: Pick<IGiftInfo, 'orderContent'> | null) =>
  (gift?.orderContent ?? []).reduce((pieces, { count = 0 }) => pieces + count, 0)

export type GiftState = 'refunding' | 'refunded' | 'undelivered' | 'waiting' | 'received' | undefined

export function giftState(orderStatus?: ProductOrderStatus, isReceived?: boolean): GiftState {
  const trouble = orderStatus && troubles[orderStatus]
  // Trouble comes first, even for a received gift. An undefined flag means that nothing is known
  // about collection, so the result is then undefined too.
  if (trouble || isReceived === undefined) return trouble
  return isReceived ? 'received' : 'waiting'
}
