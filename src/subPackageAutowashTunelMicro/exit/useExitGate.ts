/*
 * Lets a driver open and close the gate at a tunnel's exit and tells the page when the car stays
 * inside. The device number leads to the station, whose device id starts the polling of the
 * sensors. Each reading feeds the view, the command that is under way and the watch for a closing
 * gate. Readings come twice as often while a command is busy.
 */
import { useEffect, useRef, useState } from 'react'
import { dataOf, succeeded } from '@/api/answer'
import { getMicroFactoryInfoAPI, type MachineStation } from '@/api/machineInfo'
import { changeGateStatusApiMicro, machineFboxStatusTunnelAPI } from '@/api/machines'
import { showToast } from '@/platform/dialogs'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { useLoad } from '@/platform/useLoad'
import { useCommand } from '@/wash/machine/useCommand'
import { type ExitSensors, exitView, readExit } from './gate'

const OPEN = 1
const CLOSE = 0
const EVERY = { moving: 1000, resting: 2000 }
/** A gate that hasn't arrived by then may be told again. */
const PATIENCE = 30_000

/**
 * An empty answer becomes a failure, so the load never completes without a station.
 */
async function findStation(deviceNo: string): Promise<MachineStation> {
  const station = await dataOf(getMicroFactoryInfoAPI({ deviceNo }))
  if (!station) throw new Error('no such machine')
  return station
}

/** The gate at the end of a tunnel, for a driver who leaves without a wash. `onClosed`: the car stays. */
export function useExitGate(deviceNo: string, onClosed: () => void) {
  const station = useLoad(deviceNo || undefined, () => findStation(deviceNo))
  const [sensors, setSensors] = useState<ExitSensors>()
  const { busy, send } = useCommand(sensors?.gate)
  const deviceId = station.data?.factoryDevice.deviceId

  usePoll(
    async left => {
      const points = deviceId && (await dataOf(machineFboxStatusTunnelAPI({ deviceId })))
      // A reading that arrives after the poll was left is dropped. The gate known so far goes into
      // the next reading, hence the updater form, which sees the latest state.
      if (points && !left()) setSensors(known => readExit(points, known?.gate))
    },
    deviceId ? (busy ? EVERY.moving : EVERY.resting) : null,
  )

  const whenOnTop = useWhenOnTop()
  const leave = useLatest(onClosed)
  // Holds the gate of the reading before, since the effect below needs the change and not just the
  // state.
  const gate = useRef(sensors?.gate)
  useEffect(() => {
    // Only the step from opened to closed counts. A gate that is closed on the first reading has
    // undefined before it, so a driver who just arrived isn't taken for one who stays.
    if (gate.current === 'opened' && sensors?.gate === 'closed') whenOnTop(leave)
    gate.current = sensors?.gate
  }, [sensors?.gate, whenOnTop, leave])

  // Both directions share one command, so busy covers opening and closing alike and sets the pace
  // of the poll.
  const move = (status: 0 | 1) =>
    send(async () => {
      const answer = await changeGateStatusApiMicro({ deviceNo, status })
      if (succeeded(answer)) showToast(answer.info)
      return answer
    }, PATIENCE)

  return {
    station,
    sensors,
    view: exitView({ sensors, isMoving: busy }),
    open: () => move(OPEN),
    close: () => move(CLOSE),
  }
}
