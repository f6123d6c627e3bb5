/*
 * Brings together what the page of a robot wash needs: the wash itself, the hand tools, the
 * extension of the paid time and the end of the order. Pushed messages don't carry state into the
 * page; they trigger a refresh of the readings, from which the view and the clock are worked out
 * on each render. The remembered "has washed" links them, since the robot's status alone can't
 * tell a finished wash from one not yet begun.
 */
import { useEffect, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import { ArmWork } from '@/constants/machine'
import { useReading } from '@/loading/useReading'
import { useDeviceEvents } from '@/models/deviceEvents'
import { showToast } from '@/platform/dialogs'
import { getStorage, setStorage } from '@/platform/storage'
import { usePoll } from '@/platform/timing'
import { useLastThrottle } from '@/utils/useThrottle'
import { OFTEN } from '../shared/usePaidTime'
import { useServiceDialog } from './ServiceDialog'
import { isNews } from './tools'
import { useExtension } from './useExtension'
import { useOrderEnd } from './useOrderEnd'
import { type RobotVisit, useRobotWash } from './useRobotWash'
import { useTools } from './useTools'
import { clockText, washView } from './washView'

/** In milliseconds: a machine that changes sends several messages at once. */
const BURST = 100

/**
 * Paused counts as washing, so that a pause doesn't look like the end. The loose element type lets
 * includes take an undefined status.
 */
const WASHES: readonly unknown[] = [ArmWork.washing, ArmWork.paused]

const WASHED_ORDER = 'Q_CWApp_WashedOrder'

/** A robot reports "ready" before its wash and after it, so the app remembers whether it has washed. */
function useWashed(orderId: string, byHand: boolean, workStatus?: string) {
  // Storage holds the id of a single order, so a different order starts as not washed.
  const [hasWashed, setHasWashed] = useState(() => getStorage(WASHED_ORDER) === orderId)
  const washes = WASHES.includes(workStatus)
  // Washing sets the mark, and hand washing clears it while the robot doesn't wash. In other cases
  // it stays: after status washing, a ready robot without hand tools still counts as having
  // washed. The first comparison keeps this update during rendering from repeating without end.
  if (washes !== hasWashed && (washes || byHand)) setHasWashed(washes)
  useEffect(() => setStorage(WASHED_ORDER, hasWashed ? orderId : undefined), [hasWashed, orderId])
  return hasWashed
}

export function useService(query: RobotVisit) {
  const { orderId, deviceNo } = query
  const wash = useRobotWash(query)
  const { order, arm, steps, hasEnded, time } = wash
  const workStatus = arm.state?.workStatus

  const station = useReading(() => dataOf(getMicroFactoryInfoAPI({ deviceNo })))
  usePoll(station.read, station.data ? null : OFTEN)
  const machine = station.data?.factoryDevice
  const tools = useTools(orderId, hasEnded, machine)

  const refresh = () => void Promise.all([wash.refresh(), tools.read(), time.read()])
  const refreshAfterBurst = useLastThrottle(refresh, BURST)
  useDeviceEvents({
    service: 'kestro',
    stationId: machine?.thirdDeviceId,
    handleMessageFn: message => isNews(message) && refreshAfterBurst(),
    onSubscribed: refresh,
  })

  const finish = useOrderEnd(orderId, order.data?.orderStatus)
  const extension = useExtension({
    orderId,
    deviceNo,
    factoryId: station.data?.id,
    workStatus,
    isUsedUp: time.isUsedUp,
    hasEnded,
    onExtended: refresh,
  })

  // The vacuum is left out: it may run while the view goes on showing the robot's own state.
  const byHand = !!tools.status && (tools.status.foam || tools.status.water)
  const hasWashed = useWashed(orderId, byHand, workStatus)
  return {
    dialog: useServiceDialog(workStatus),
    wash,
    tools,
    extension,
    // the driver would lose the time that is being paid for
    finish: () => (extension.busy ? showToast('延时支付处理中，请稍后再结束订单') : finish()),
    view: washView({ ...arm.state, isUnknown: arm.isUnknown, steps, hasWashed, byHand }),
    clock: clockText(time.secondsLeft, time.isUsedUp),
  }
}

export type Service = ReturnType<typeof useService>
