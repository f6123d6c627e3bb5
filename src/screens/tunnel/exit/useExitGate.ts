import { useEffect, useRef } from 'react'
import { dataOf, recordOf, succeeded } from '@/api/answer'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import { changeGateStatusApiMicro, machineFboxStatusTunnelAPI } from '@/api/machines'
import { useCommand } from '@/loading/useCommand'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { showToast } from '@/platform/dialogs'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import { type ExitSensors, exitView, readExit } from './gate'

const OPEN = 1
const CLOSE = 0
/** In milliseconds. Without a newer answer, the sensors' last values may be wrong. */
const TIME_TO_ANSWER = 5000
const EVERY = { moving: 1000, resting: 2000 }
/** In milliseconds. If the gate hasn't moved by then, the driver may send the command again. */
const PATIENCE = 30_000

/** For a driver who leaves without a wash. `onClosed` is called if the driver has closed the gate to stay. */
export function useExitGate(deviceNo: string, onClosed: () => void) {
  const station = useLoad(deviceNo || undefined, () => recordOf(getMicroFactoryInfoAPI({ deviceNo })))
  const deviceId = station.data?.factoryDevice.deviceId
  const { data: sensors, ...reading } = useReading<ExitSensors>(async known => {
    const points = deviceId && (await inTime(dataOf(machineFboxStatusTunnelAPI({ deviceId })), TIME_TO_ANSWER))
    const exit = points ? readExit(points, known?.gate) : undefined
    if (!exit) throw new Error('no sensors')
    return exit
  })
  const gate = sensors?.gate
  const { busy, send } = useCommand(gate)
  usePoll(reading.read, deviceId ? (busy ? EVERY.moving : EVERY.resting) : null)

  const whenOnTop = useWhenOnTop()
  const leave = useLatest(onClosed)
  /** The gate also closes by itself after a driver has left; then the page stays. */
  const stays = useRef(false)
  useEffect(() => {
    if (stays.current && gate === 'closed') whenOnTop(leave)
  }, [gate, whenOnTop, leave])

  function move(status: 0 | 1) {
    stays.current = status === CLOSE
    send(async () => {
      const answer = await changeGateStatusApiMicro({ deviceNo, status })
      if (succeeded(answer)) showToast(answer.info)
      return answer
    }, PATIENCE)
  }

  return {
    station,
    sensors,
    view: exitView({ sensors, isMoving: busy, isStale: !!reading.failure }),
    open: () => move(OPEN),
    close: () => move(CLOSE),
  }
}
