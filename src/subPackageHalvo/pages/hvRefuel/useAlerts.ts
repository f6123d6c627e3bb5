import { useCallback, useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { type DeviceMessage, getStationMqMessageApi } from '@/api/refuelling'
import { usePageShow } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { type Alert, acknowledge, hear } from './alerts'

const EVERY = 5000
/** The service may know of an event a little later than the page. */
const LAG = 4000

/** What the lane's devices report. Events get lost, so the present report is read at each show and connection. */
export function useAlerts(stationId: string) {
  const [alert, setAlert] = useState<Alert>({})
  const heardAt = useRef(Number.NEGATIVE_INFINITY)
  /** The fault that the driver knows of isn't told twice. */
  const known = useRef<string>(undefined)

  const take = useCallback((message: DeviceMessage | null) => {
    heardAt.current = Date.now()
    known.current = undefined
    setAlert(before => hear(before, message))
  }, [])
  const read = useCallback(async () => {
    const before = heardAt.current
    const message = await dataOf(getStationMqMessageApi({ stationId }))
    // an event that came meanwhile is newer
    if (heardAt.current !== before) return
    if (message?.code ? message.code !== known.current : Date.now() > before + LAG) take(message)
  }, [stationId, take])
  const refresh = useCallback(() => void (stationId && read().catch(() => undefined)), [stationId, read])
  usePageShow(refresh)
  usePoll(read, alert.notice?.kind === 'personIntrusion' ? EVERY : null)

  return {
    alert,
    take,
    refresh,
    close: () => setAlert({}),
    acknowledge() {
      known.current = alert.notice?.code
      setAlert(acknowledge(alert))
    },
  }
}

export type Alerts = ReturnType<typeof useAlerts>
