import { useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { updateOrderAbortStatusApi, updateStationDeviceOperateStatusApi } from '@/api/refuelling'
import { useCommand } from '@/loading/useCommand'
import { showToast } from '@/platform/dialogs'
import { useLater } from '@/platform/timing'
import { inTime, TIME_TO_HALT } from '@/utils/inTime'
import { useLanePosition } from '../shared/useLanePosition'

const BEFORE_READING = 2000

interface DeviceControl {
  stationId: string
  oilStatus?: string
  onRefused: () => void
  onDone: () => void
}

/** The emergency stop never waits for another command. */
export function useDeviceControl({ stationId, oilStatus, onRefused, onDone }: DeviceControl) {
  const { position } = useLanePosition()
  const later = useLater()
  const [isGoingOn, setGoingOn] = useState(false)
  const isStopped = useRef(false)
  const [stop, setStop] = useState<'asking' | 'sending'>()
  const [problem, setProblem] = useState<string>()
  const closing = useCommand(oilStatus)
  const command = (deviceOperateStatus: '1' | '2') =>
    dataOf(updateStationDeviceOperateStatusApi({ stationId, deviceOperateStatus, ...position }))

  return {
    stop: {
      isOpen: !!stop,
      isSending: stop === 'sending',
      problem,
      ask() {
        isStopped.current = false
        setProblem(undefined)
        setStop('asking')
      },
      cancel: () => setStop(undefined),
      async confirm() {
        setStop('sending')
        const refusal = await inTime(command('2'), TIME_TO_HALT).then(() => undefined, failureText)
        // the service refuses the second of two taps, because the first has stopped the robot already
        if (isStopped.current) return
        isStopped.current = !refusal
        // after a refusal the question stays open, because the robot still works
        setStop(refusal ? 'asking' : undefined)
        setProblem(refusal)
        if (refusal) return
        showToast('订单已结束')
        onDone()
      },
    },
    isGoingOn,
    /** Without an overlay, because the driver may have to stop the robot meanwhile. */
    async goOn() {
      if (isGoingOn) return
      setGoingOn(true)
      const problem = await command('1').then(() => undefined, failureText)
      setGoingOn(false)
      if (!problem) return onDone()
      showToast(problem)
      later(onRefused, BEFORE_READING)
    },
    isClosing: closing.busy,
    closeOrder: () => closing.send(() => updateOrderAbortStatusApi({ stationId, orderAbortStatus: 1 })),
  }
}

export type DeviceControls = ReturnType<typeof useDeviceControl>
