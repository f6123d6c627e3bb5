import type { IGiftInfo } from '@/api/gifts'
import type { Numeric } from '@/api/records'
import { enum_mall_order_status as mall, enum_order_status as older } from '@/constants/mall'

const refunds: Record<number, 'refunding' | 'refunded'> = {
  [older.waitRefund]: 'refunding',
  [mall.waitRefund]: 'refunding',
  [older.refunded]: 'refunded',
  [mall.refunded]: 'refunded',
}

/** How many pieces are in a gift. */
export const piecesOf = (gift?: Pick<IGiftInfo, 'orderContent'> | null) =>
  (gift?.orderContent ?? []).reduce((pieces, { count }) => pieces + Number(count), 0)

export type GiftState = 'refunding' | 'refunded' | 'waiting' | 'received' | undefined

export function giftState(orderStatus?: Numeric, collectionStatus?: Numeric | null): GiftState {
  const refund = refunds[Number(orderStatus)]
  if (refund) return refund
  if (collectionStatus == null) return undefined
  return ({ 0: 'waiting', 1: 'received' } as const)[Number(collectionStatus)]
}
