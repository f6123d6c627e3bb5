import type { WashOrderDetail } from '@/api/washOrders'
import { usePoll } from '@/platform/timing'
import { useReading } from '@/wash/machine/useReading'

interface WatchOptions {
  /** Milliseconds until the next look; null ends the watch, and Infinity rests until the page is shown again. */
  pace: (order?: WashOrderDetail) => number | null
  /** Goes on while another page covers this one. */
  behind?: boolean
}

/** Follows a wash. A look that fails changes nothing, and the next one comes all the same. */
export function useWashWatch(ask: () => Promise<WashOrderDetail | null | undefined>, { pace, behind }: WatchOptions) {
  const { data: order, read } = useReading(ask)
  usePoll(read, pace(order), { behind })
  return { order, look: read }
}
