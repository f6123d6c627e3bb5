import { CHANGED } from '@/api/armEvents'
import type { Id } from '@/api/records'
import { useReading } from '@/loading/useReading'
import { useDeviceEvents } from '@/models/deviceEvents'
import { usePoll } from '@/platform/timing'

const EVERY = 5000

interface LiveReading<Data> {
  service: 'kestro' | 'halvo'
  /** Without an id it waits. */
  stationId?: Id
  ask: () => Promise<Data | null | undefined>
  /** Hears every message of the device. */
  onMessage?: (message: string) => void
}

/**
 * The state of a device, read anew as soon as it reports a change, and every few seconds all the same: events can get
 * lost. `isLive` tells whether they come; nothing while that isn't known.
 */
export function useLiveReading<Data>({ service, stationId, ask, onMessage }: LiveReading<Data>) {
  const reading = useReading(ask)
  usePoll(reading.read, stationId ? EVERY : null)
  const isLive = useDeviceEvents({
    service,
    stationId,
    inBackground: true,
    onSubscribed: reading.read,
    handleMessageFn(message) {
      if (message === CHANGED) reading.read()
      onMessage?.(message)
    },
  })
  return { ...reading, isLive }
}
