import { useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { updateOrderAbortStatusApi, updateStationDeviceOperateStatusApi } from '@/api/refuelling'
import { TIME_TO_HALT, useCommand } from '@/loading/useCommand'
import { showToast } from '@/platform/dialogs'
import { useLater } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import { useLanePosition } from '../shared/useLanePosition'

const BEFORE_READING = 2000

interface DeviceControl {
  stationId: string
  oilStatus?: string
  /** The devices may have changed their mind. */
  onRefused: () => void
  onDone: () => void
}

/** What the driver can have the robot do. A stop waits for nothing, least of all for another command. */
export function useDeviceControl({ stationId, oilStatus, onRefused, onDone }: DeviceControl) {
  const { position } = useLanePosition()
  const later = useLater()
  const [isGoingOn, setGoingOn] = useState(false)
  const isStopped = useRef(false)
  const [stop, setStop] = useState<'asking' | 'sending'>()
  const [problem, setProblem] = useState<string>()
  const closing = useCommand(oilStatus)
  const command = (deviceOperateStatus: '1' | '2', longest?: number) =>
    inTime(dataOf(updateStationDeviceOperateStatusApi({ stationId, deviceOperateStatus, ...position })), longest)

  return {
    stop: {
      isOpen: !!stop,
      isSending: stop === 'sending',
      /** Why the last try has stopped nothing. */
      problem,
      ask() {
        isStopped.current = false
        setProblem(undefined)
        setStop('asking')
      },
      cancel: () => setStop(undefined),
      async confirm() {
        setStop('sending')
        const refusal = await command('2', TIME_TO_HALT).then(() => undefined, failureText)
        // the second of two taps is refused because the first has stopped everything
        if (isStopped.current) return
        isStopped.current = !refusal
        // the question stays: the robot still works
        setStop(refusal ? 'asking' : undefined)
        setProblem(refusal)
        if (refusal) return
        showToast('订单已结束')
        onDone()
      },
    },
    isGoingOn,
    /** Leaves the screen free: a stop may become urgent meanwhile. */
    async goOn() {
      if (isGoingOn) return
      setGoingOn(true)
      const problem = await command('1').then(() => undefined, failureText)
      setGoingOn(false)
      if (!problem) return onDone()
      showToast(problem)
      later(onRefused, BEFORE_READING)
    },
    /** After a fault that the robot doesn't get over. */
    isClosing: closing.busy,
    closeOrder: () => closing.send(() => updateOrderAbortStatusApi({ stationId, orderAbortStatus: 1 })),
  }
}

export type DeviceControls = ReturnType<typeof useDeviceControl>
