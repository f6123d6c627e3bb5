/*
 * Reads how much paid time an order has left and counts it down between readings.
 */
import { dataOf } from '@/api/answer'
import { getWashCountDownAPI } from '@/api/inBayMachines'
import { useReading } from '@/loading/useReading'
import { useCountdown, usePoll } from '@/platform/timing'

export const OFTEN = 5000
export const AT_ONCE = 1000
const SELDOM = 60_000

export function usePaidTime(orderId: string, isOver: boolean) {
  /** The time at which the paid time ends, or 0 once it is used up. */
  const end = useReading(async () => {
    const seconds = await dataOf(getWashCountDownAPI({ orderId }))
    // 90 seconds become a moment 90 000 ms from now, 0 stays 0 for used up, and a missing or
    // negative answer gives undefined.
    return seconds != null && seconds >= 0 ? seconds && Date.now() + seconds * 1000 : undefined
  })
  const secondsLeft = useCountdown(end.data || undefined)
  // A known end is checked once a minute, and each second when the countdown reaches 0, until a
  // new reading settles it. With no end, or a used-up one, it is every five seconds.
  const every = !end.data ? OFTEN : secondsLeft === 0 ? AT_ONCE : SELDOM
  usePoll(end.read, isOver ? null : every)
  return { secondsLeft: end.data === undefined ? undefined : secondsLeft, isUsedUp: end.data === 0, read: end.read }
}
