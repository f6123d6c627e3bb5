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

/** Whoever comes back later may have spent points elsewhere. */
const TIME_TO_RELOAD = 60_000

/**
 * Remembers an order that only takes points until it is answered, also while the page is loaded anew: buying again would
 * take them twice.
 */
export function spendingFor(purchase: string) {
  const key = `Q_CWApp_Spending ${purchase}`
  const forget = () => removeStorage(key)

  /** The order that was taken although the answer got lost; nothing while the member still has what there was before. */
  async function findOrder() {
    const open = getStorage<Spending>(key)
    const isSpent = !!open && (await readBubbles()) <= open.before - open.points
    const [newest] = isSpent ? await listOf(getCardCouponsApi({ current: 1, size: 1, subOrderType: '' })) : []
    forget()
    return newest && { orderId: newest.id, isPaid: true }
  }
  return {
    begin: async (points: number) => setStorage(key, { before: await readBubbles(), points, since: Date.now() }),
    forget,
    findOrder,
    /** The same for a page that was loaded anew. */
    async recallOrder() {
      const { since = 0 } = getStorage<Spending>(key) ?? {}
      return Date.now() > since + TIME_TO_RELOAD ? forget() : findOrder()
    },
  }
}
