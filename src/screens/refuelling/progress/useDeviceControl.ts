import { useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { updateOrderAbortStatusApi, updateStationDeviceOperateStatusApi } from '@/api/refuelling'
import { useCommand } from '@/loading/useCommand'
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
  const closing = useCommand(oilStatus)
  const command = (deviceOperateStatus: '1' | '2') =>
    inTime(dataOf(updateStationDeviceOperateStatusApi({ stationId, deviceOperateStatus, ...position })))

  return {
    stop: {
      isOpen: !!stop,
      isSending: stop === 'sending',
      ask() {
        isStopped.current = false
        setStop('asking')
      },
      cancel: () => setStop(undefined),
      async confirm() {
        setStop('sending')
        const problem = await command('2').then(() => undefined, failureText)
        // the second of two taps is refused because the first has stopped everything
        if (isStopped.current) return
        isStopped.current = !problem
        // the question stays: the robot still works
        setStop(problem ? 'asking' : undefined)
        showToast(problem ?? '订单已结束')
        if (!problem) onDone()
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
