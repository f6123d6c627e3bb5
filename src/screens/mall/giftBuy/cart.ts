import type { Id } from '@/api/records'

/** How many pieces of each product, by its id. */
export type Counts = Record<Id, number>

interface CartOptions {
  /** Has the service price what the cart holds; fails where it refuses. */
  price: (counts: Counts) => Promise<unknown>
  /** What the driver sees: the counts, and whether their price is still on its way. */
  show: (counts: Counts, isPricing: boolean) => void
}

/**
 * Takes each tap at once and has the latest counts priced, one request at a time. What the service refuses goes back
 * to what it priced last.
 */
export function createCart({ price, show }: CartOptions) {
  let wanted: Counts = {}
  let priced = wanted
  let isPricing = false

  async function settle() {
    if (isPricing) return
    isPricing = true
    while (wanted !== priced) {
      const counts = wanted
      const isTaken = await price(counts).then(
        () => true,
        () => false,
      )
      if (isTaken) priced = counts
      else wanted = priced
      show(wanted, wanted !== priced)
    }
    isPricing = false
  }

  function take(counts: Counts) {
    wanted = counts
    show(wanted, true)
    return settle()
  }

  return {
    set: (id: Id, count: number) => take({ ...wanted, [id]: Math.max(0, count) }),
    add: (id: Id, pieces: number) => take({ ...wanted, [id]: Math.max(0, (wanted[id] ?? 0) + pieces) }),
    clear: () => take({}),
    priceAgain: () => take({ ...wanted }),
  }
}
