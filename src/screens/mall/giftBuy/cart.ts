import type { Id } from '@/api/records'

/** By the id of the product. */
export type Counts = Record<Id, number>

interface CartOptions {
  /** Rejects if the service refuses. */
  price: (counts: Counts) => Promise<unknown>
  show: (counts: Counts, isPricing: boolean) => void
}

/**
 * Each tap changes the cart at once. The service then calculates the price, one request at a time. If it refuses, the
 * cart goes back to the last goods that have a price.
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
