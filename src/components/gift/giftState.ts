import type { IGiftInfo } from '@/api/gifts'
import type { ProductOrderStatus } from '@/api/mall'
import { enum_mall_order_status as mall, enum_order_status as older } from '@/constants/mall'

const refunds: Partial<Record<ProductOrderStatus, 'refunding' | 'refunded'>> = {
  [older.waitRefund]: 'refunding',
  [mall.waitRefund]: 'refunding',
  [older.refunded]: 'refunded',
  [mall.refunded]: 'refunded',
}

export const piecesOf = (gift?: Pick<IGiftInfo, 'orderContent'> | null) =>
  (gift?.orderContent ?? []).reduce((pieces, { count = 0 }) => pieces + count, 0)

export type GiftState = 'refunding' | 'refunded' | 'waiting' | 'received' | undefined

export function giftState(orderStatus?: ProductOrderStatus, isReceived?: boolean): GiftState {
  const refund = orderStatus && refunds[orderStatus]
  if (refund || isReceived === undefined) return refund
  return isReceived ? 'received' : 'waiting'
}
