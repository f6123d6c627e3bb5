/*
 * Keeps a reading fresh in three ways that share one `read`: a poll every five seconds, each new
 * subscription, and each message that reports a change. Without a station the poll rests.
 */
import { CHANGED } from '@/api/armEvents'
import type { Id } from '@/api/records'
import { useReading } from '@/loading/useReading'
import { useDeviceEvents } from '@/models/deviceEvents'
import { usePoll } from '@/platform/timing'

const EVERY = 5000

interface LiveReading<Data> {
  service: 'kestro' | 'halvo'
  stationId?: Id
  ask: () => Promise<Data | null | undefined>
  onMessage?: (message: string) => void
}

/** The state is also read without an event, because events can get lost. */
export function useLiveReading<Data>({ service, stationId, ask, onMessage }: LiveReading<Data>) {
  const reading = useReading(ask)
  usePoll(reading.read, stationId ? EVERY : null)
  const isLive = useDeviceEvents({
    service,
    stationId,
    inBackground: true,
    onSubscribed: reading.read,
    // Other messages cause no read, but `onMessage` hears all of them, `CHANGED` included.
    handleMessageFn(message) {
      if (message === CHANGED) reading.read()
      onMessage?.(message)
    },
  })
  return { ...reading, isLive }
}
