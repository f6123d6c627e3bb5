import { listOf, NO_RECORD, recordOf } from '@/api/answer'
import { getUserVipInfo } from '@/api/member'
import { getCardCouponsApi } from '@/api/productOrders'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'

/** What the member can spend now, whatever the screen shows. */
export async function readBubbles() {
  const { currentPoint } = await recordOf(getUserVipInfo())
  if (currentPoint === undefined) throw NO_RECORD
  return currentPoint
}

interface Spending {
  /** What the member had before the order. */
  before: number
  points: number
  since: number
}

/** So long the service may take to book an order: unspent points don't prove before that the order is lost. */
const TIME_TO_BOOK = 20_000

/** A driver who loads the page anew later may have spent points elsewhere. */
const TIME_TO_RELOAD = 60_000

/**
 * Remembers an order that only takes points until it is answered, also while the page is loaded anew: buying again would
 * take them twice.
 */
export function spendingFor(purchase: string) {
  const key = `Q_CWApp_Spending ${purchase}`
  const forget = () => removeStorage(key)

  /** The order that was taken although the answer got lost, or nothing when it wasn't. Fails while that isn't certain. */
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
    /** The page was loaded anew before an order was answered. */
    isOpen: () => Date.now() < (getStorage<Spending>(key)?.since ?? 0) + TIME_TO_RELOAD,
  }
}
