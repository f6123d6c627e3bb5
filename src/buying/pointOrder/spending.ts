import { listOf, NO_RECORD, recordOf } from '@/api/answer'
import { getUserVipInfo } from '@/api/member'
import { getCardCouponsApi } from '@/api/productOrders'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'

/** Asks the service, because the number on the screen may be old. */
export async function readBubbles() {
  const { currentPoint } = await recordOf(getUserVipInfo())
  if (currentPoint === undefined) throw NO_RECORD
  return currentPoint
}

interface Spending {
  /** The member's points before the order. */
  before: number
  points: number
  since: number
}

/** In milliseconds. The service takes the points within this time, so an order without an answer may exist before. */
const TIME_TO_BOOK = 20_000

/** In milliseconds. After this time, the driver may have spent points on something else. */
const TIME_TO_RELOAD = 60_000

/**
 * For orders that are paid only with points. The phone remembers such an order until its answer comes, also during a
 * reload: a second order would take the points twice.
 */
export function spendingFor(purchase: string) {
  const key = `Q_CWApp_Spending ${purchase}`
  const forget = () => removeStorage(key)

  /** Finds an order whose answer got lost. Throws while the app can't know whether the order exists. */
  async function findOrder() {
    const open = getStorage<Spending>(key)
    const isSpent = !!open && (await readBubbles()) <= open.before - open.points
    if (open && !isSpent && Date.now() < open.since + TIME_TO_BOOK) throw NO_RECORD
    const [newest] = isSpent ? await listOf(getCardCouponsApi({ current: 1, size: 1, subOrderType: '' })) : []
    forget()
    return newest && { orderId: newest.id, isPaid: true }
  }
  return {
    begin: async (points: number) => setStorage(key, { before: await readBubbles(), points, since: Date.now() }),
    forget,
    findOrder,
    /** True if the page was reloaded before the answer to an order came. */
    isOpen: () => Date.now() < (getStorage<Spending>(key)?.since ?? 0) + TIME_TO_RELOAD,
  }
}
