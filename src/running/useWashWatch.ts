import type { WashOrderDetail } from '@/api/washOrders'
import { useReading } from '@/loading/useReading'
import { usePoll } from '@/platform/timing'

interface WatchOptions<Order> {
  /** Milliseconds until the next look; null ends the watch, and Infinity rests until the page is shown again. */
  pace: (order?: Order, failure?: string) => number | null
  /** Goes on while another page covers this one. */
  behind?: boolean
}

/** Follows a wash. A look that fails changes nothing, and the next one comes all the same. */
export function useWashWatch<Order extends WashOrderDetail>(
  ask: (known?: Order) => Promise<Order | null | undefined>,
  { pace, behind }: WatchOptions<Order>,
) {
  const { data: order, failure, reason, read } = useReading(ask)
  usePoll(read, pace(order, failure), { behind })
  return {
    order,
    failure,
    /** What the failed look failed with. */
    reason,
    look: read,
  }
}
