import { useRef } from 'react'
import type { Id } from '@/api/records'
import { inShortTime, inTime } from '@/utils/inTime'

export interface FoundOrder {
  orderId: Id
  isPaid: boolean
}

const TIME_TO_FIND = 20_000
const EVERY = 3000

const pause = () => new Promise(resolve => setTimeout(resolve, EVERY))

/**
 * After a lost answer: looks for the order that may have been created all the same, and settles it. As long as nobody
 * knows, it has to be looked for again before another one is created.
 */
export function useLostOrder(
  look: () => Promise<FoundOrder | undefined> = async () => undefined,
  settle: (found: FoundOrder) => Promise<void>,
) {
  const isOpen = useRef(false)

  /** Completes with whether there is one that is paid. Fails without an answer. */
  async function find() {
    const found = await inTime(look())
    isOpen.current = false
    if (found) await inShortTime(settle(found))
    return !!found?.isPaid
  }

  /** Does the same through a bad connection, for a while. */
  async function search() {
    isOpen.current = true
    const deadline = Date.now() + TIME_TO_FIND
    for (;;) {
      const isLast = Date.now() >= deadline
      const isPaid = await find().catch(isLast ? () => false : pause)
      if (isLast || !isOpen.current) return !!isPaid
    }
  }

  return { isOpen: () => isOpen.current, find, search }
}
