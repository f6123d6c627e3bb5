import type { IGiftInfo } from '@/api/gifts'
import type { Numeric } from '@/api/records'

/** The order service has an older table of states beside the present one. */
const REFUNDED = [15, 4000]

/** How many pieces are in a gift. */
export const piecesOf = (gift?: Pick<IGiftInfo, 'orderContent'> | null) =>
  (gift?.orderContent ?? []).reduce((pieces, { count }) => pieces + Number(count), 0)

export type GiftState = 'refunded' | 'waiting' | 'received' | undefined

export function giftState(orderStatus?: Numeric, collectionStatus?: Numeric | null): GiftState {
  if (REFUNDED.includes(Number(orderStatus))) return 'refunded'
  if (collectionStatus == null) return undefined
  return ({ 0: 'waiting', 1: 'received' } as const)[Number(collectionStatus)]
}
