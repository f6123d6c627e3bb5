import type { IBayOrder } from '@/api/bayOrders'
import { onPhone } from '@/api/phoneTime'
import { usePageShown } from '@/platform/page'
import { useCountdown } from '@/platform/timing'
import { isRentalServing } from './bayCodes'

/** The milliseconds after the paid time in which the order can still be extended. */
const GRACE = 30 * 60_000

export const endOf = (order?: IBayOrder | null) => (order?.serviceEndTime ? onPhone(order.serviceEndTime) : 0)

export const minutesOf = (order?: IBayOrder) =>
  order?.orderDetailQueryList.reduce((sum, { washCarTime = 0 }) => sum + washCarTime, 0) ?? 0

/** Time that is used up can still be extended; time that is over can't. */
export function timeStage(order: IBayOrder | undefined | null, now = Date.now()) {
  const end = endOf(order)
  if (!end || now < end) return 'running'
  return now < end + GRACE ? 'usedUp' : 'over'
}

interface Ends {
  onUsedUp: () => void
  onOver: () => void
}

/** Returns the seconds left. A page that was covered at the end calls `onUsedUp` when it shows again. */
export function useBayTime(order: IBayOrder | undefined, { onUsedUp, onOver }: Ends) {
  const shown = usePageShown()
  const end = (shown && isRentalServing(order) && endOf(order)) || undefined
  useCountdown(end && end + GRACE, onOver)
  return useCountdown(end, onUsedUp)
}
