import type { IBayOrder } from '@/api/bayOrders'
import { usePageShown } from '@/platform/page'
import { useCountdown } from '@/platform/timing'
import { isRentalServing } from './bayCodes'

/** How long an order whose time is used up can still be extended. */
const GRACE = 30 * 60_000

export const endOf = (order?: IBayOrder | null) => order?.serviceEndTime ?? 0

/** All minutes that were bought, the extensions included. */
export const minutesOf = (order?: IBayOrder) =>
  order?.orderDetailQueryList.reduce((sum, { washCarTime = 0 }) => sum + washCarTime, 0) ?? 0

/** Whether the paid time runs, is used up but can be extended, or is over for good. */
export function timeStage(order: IBayOrder | undefined | null, now = Date.now()) {
  const end = endOf(order)
  if (!end || now < end) return 'running'
  return now < end + GRACE ? 'usedUp' : 'over'
}

interface Ends {
  onUsedUp: () => void
  /** It can't be extended any more. */
  onOver: () => void
}

/** Seconds of paid time that are left. A page that was covered at the end hears of it when it shows again. */
export function useBayTime(order: IBayOrder | undefined, { onUsedUp, onOver }: Ends) {
  const shown = usePageShown()
  const end = (shown && isRentalServing(order) && endOf(order)) || undefined
  useCountdown(end && end + GRACE, onOver)
  return useCountdown(end, onUsedUp)
}
