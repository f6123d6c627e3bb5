import type { WashOrderDetail } from '@/api/washOrders'
import { useReading } from '@/loading/useReading'
import { usePoll } from '@/platform/timing'

interface WatchOptions<Order> {
  /** Milliseconds until the next question. Null ends the watch; Infinity pauses it until the page is shown again. */
  pace: (order?: Order, failure?: string) => number | null
  /** Continues while another page covers this one. */
  behind?: boolean
}

/** If a question fails, the last known order stays, and the next question follows as usual. */
export function useWashWatch<Order extends WashOrderDetail>(
  ask: (known?: Order) => Promise<Order | null | undefined>,
  { pace, behind }: WatchOptions<Order>,
) {
  const { data: order, failure, reason, read } = useReading(ask)
  usePoll(read, pace(order, failure), { behind })
  return {
    order,
    failure,
    reason,
    look: read,
  }
}
