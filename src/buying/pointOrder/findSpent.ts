import { listOf, recordOf } from '@/api/answer'
import { getUserVipInfo } from '@/api/member'
import { getCardCouponsApi } from '@/api/productOrders'
import { enum_mall_order_status as mall, enum_order_status as old } from '@/constants/mall'

const PAID = [old.paid, old.received, mall.paid, mall.received].join()

/** What the member can spend now, whatever the screen shows. */
export const readBubbles = async () => (await recordOf(getUserVipInfo())).currentPoint ?? Number.NaN

export interface Spending {
  /** What the member had before the order. */
  before: number
  points: number
}

/**
 * The order that has taken a member's points although the answer to it got lost: buying again would take them twice.
 * Nothing while the member still has what there was before.
 */
export async function findSpent({ before, points }: Spending) {
  if (!(points > 0) || (await readBubbles()) > before - points) return undefined
  const [newest] = await listOf(getCardCouponsApi({ current: 1, size: 1, orderStatus: PAID, subOrderType: '' }))
  return newest && { orderId: newest.id, isPaid: true }
}
