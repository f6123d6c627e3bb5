import { listOf, NO_RECORD, recordOf } from '@/api/answer'
import { getUserVipInfo } from '@/api/member'
import { getCardCouponsApi } from '@/api/productOrders'

/** What the member can spend now, whatever the screen shows. */
export async function readBubbles() {
  const { currentPoint } = await recordOf(getUserVipInfo())
  if (currentPoint === undefined) throw NO_RECORD
  return currentPoint
}

export interface Spending {
  /** What the member had before the order. */
  before: number
  points: number
  since: number
}

/**
 * The order that has taken a member's points although the answer to it got lost: buying again would take them twice.
 * Nothing while the member still has what there was before.
 */
export async function findSpent({ before, points }: Spending) {
  if ((await readBubbles()) > before - points) return undefined
  const [newest] = await listOf(getCardCouponsApi({ current: 1, size: 1, subOrderType: '' }))
  return newest && { orderId: newest.id, isPaid: true }
}
