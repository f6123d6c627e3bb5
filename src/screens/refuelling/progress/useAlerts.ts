import { useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { type DeviceMessage, getStationMqMessageApi } from '@/api/refuelling'
import { useLatest, usePageShow } from '@/platform/page'
import { useLater, usePoll } from '@/platform/timing'
import { type Alert, acknowledge, afterOrder, hear } from './alerts'
import type { LaneTurn } from './useLaneTurn'

const EVERY = 5000
/** In milliseconds: the service may know of an event a little later than this page. */
const LAG = 4000
const NOTHING: Alert = {}

/** Events can get lost, so the present report is also read when the page shows or has connected again. */
export function useAlerts(stationId: string, turn: LaneTurn) {
  const [heard, setHeard] = useState<Alert>({})
  const heardAt = useRef(Number.NEGATIVE_INFINITY)
  /** The code of the last report, so that the driver isn't told the same twice. */
  const told = useRef<string>(undefined)
  const later = useLater()
  const alert = { ours: heard, free: afterOrder(heard), others: NOTHING }[turn]

  function take(message: DeviceMessage | null) {
    told.current = message?.code
    setHeard(before => hear(before, message))
  }
  async function read() {
    const before = heardAt.current
    const message = await dataOf(getStationMqMessageApi({ stationId }))
    // an event that came meanwhile is newer than this answer
    if (heardAt.current !== before || message?.code === told.current) return
    const lag = before + LAG - performance.now()
    if (lag > 0) later(refresh, lag)
    else take(message)
  }
  const refresh = useLatest(() => void (stationId && turn !== 'others' && read().catch(() => undefined)))
  usePageShow(refresh)
  // both hide the button that stops the robot, so the app must notice when they are over
  usePoll(read, alert.notice?.kind === 'personIntrusion' || alert.warning ? EVERY : null)

  return {
    alert,
    hear(event: DeviceMessage) {
      heardAt.current = performance.now()
      take(event)
    },
    refresh,
    /** Closes the notice that the driver has answered, but not one that came later. */
    close() {
      if (told.current === alert.notice?.code) told.current = undefined
      setHeard(now => (now === heard ? {} : now))
    },
    acknowledge: () => setHeard(acknowledge(alert)),
  }
}

export type Alerts = ReturnType<typeof useAlerts>
