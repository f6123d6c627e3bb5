import { useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { type DeviceMessage, getStationMqMessageApi } from '@/api/refuelling'
import { useLatest, usePageShow } from '@/platform/page'
import { useLater, usePoll } from '@/platform/timing'
import { type Alert, acknowledge, hear } from './alerts'

const EVERY = 5000
/** The service may know of an event a little later than the page. */
const LAG = 4000

/** What the lane's devices report. Events get lost, so the present report is read at each show and connection. */
export function useAlerts(stationId: string) {
  const [alert, setAlert] = useState<Alert>({})
  const heardAt = useRef(Number.NEGATIVE_INFINITY)
  /** What the driver sees or has confirmed isn't told again when it is read. */
  const told = useRef<string>(undefined)
  const later = useLater()

  function take(message: DeviceMessage | null) {
    told.current = message?.code
    setAlert(before => hear(before, message))
  }
  async function read() {
    const before = heardAt.current
    const message = await dataOf(getStationMqMessageApi({ stationId }))
    // an event that came meanwhile is newer
    if (heardAt.current !== before || message?.code === told.current) return
    const lag = before + LAG - Date.now()
    if (lag > 0) later(refresh, lag)
    else take(message)
  }
  const refresh = useLatest(() => void (stationId && read().catch(() => undefined)))
  usePageShow(refresh)
  // neither leaves the driver a way to stop the robot: news of the end mustn't get lost
  usePoll(read, alert.notice?.kind === 'personIntrusion' || alert.warning ? EVERY : null)

  return {
    alert,
    hear(event: DeviceMessage) {
      heardAt.current = Date.now()
      take(event)
    },
    refresh,
    /** Takes away what the driver has answered, and nothing that came later. */
    close() {
      if (told.current === alert.notice?.code) told.current = undefined
      setAlert(now => (now === alert ? {} : now))
    },
    acknowledge: () => setAlert(acknowledge(alert)),
  }
}

export type Alerts = ReturnType<typeof useAlerts>
