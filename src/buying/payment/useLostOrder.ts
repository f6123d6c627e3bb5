import { useRef } from 'react'
import type { Id } from '@/api/records'
import { hasSuccessor, shownDriver } from '@/api/session'
import { inShortTime, inTime } from '@/utils/inTime'

export interface FoundOrder {
  orderId: Id
  isPaid: boolean
}

const TIME_TO_FIND = 20_000
const TIME_TO_ANSWER = 15_000
const EVERY = 3000

const pause = () => new Promise(resolve => setTimeout(resolve, EVERY))

/**
 * If a new order gets no answer, the service may have created it all the same. This looks for such an order and settles
 * it. While `isOpen()` is true, the app doesn't know yet, and has to look again before it creates another order.
 */
export function useLostOrder(
  look: () => Promise<FoundOrder | undefined> = async () => undefined,
  settle: (found: FoundOrder) => Promise<void>,
) {
  const isOpen = useRef(false)

  /** Resolves with whether there is a paid order. Throws if the service doesn't answer. */
  async function find(driver = shownDriver()) {
    const found = await inTime(look(), TIME_TO_ANSWER)
    isOpen.current = false
    // then it may be the next driver's order
    if (hasSuccessor(driver)) return false
    if (found) await inShortTime(settle(found))
    return !!found?.isPaid
  }

  /** Tries again for some seconds if the connection is bad. */
  async function search() {
    isOpen.current = true
    const deadline = Date.now() + TIME_TO_FIND
    const driver = shownDriver()
    for (;;) {
      const isLast = Date.now() >= deadline
      const isPaid = await find(driver).catch(isLast ? () => false : pause)
      if (isLast || !isOpen.current) return !!isPaid
    }
  }

  return { isOpen: () => isOpen.current, find, search }
}
