import { useState } from 'react'
import { dataOf, listOf, recordOf } from '@/api/answer'
import { CHANGED, readArmEvent } from '@/api/armEvents'
import { deviceRunningInfoApi, queryModeListApi, updateDeviceStatusApi } from '@/api/inBayMachines'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { ArmWork } from '@/constants/machine'
import { hasOrderEnded } from '@/constants/orders'
import { TIME_TO_HALT, useCommand } from '@/loading/useCommand'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { useDeviceEvents } from '@/models/deviceEvents'
import { showToast } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { Operation } from '../shared/steering'
import { useLeaveAtEnd } from '../shared/useLeaveAtEnd'
import { AT_ONCE, OFTEN, usePaidTime } from '../shared/usePaidTime'
import { bayView } from './bayView'
import type { WashNotice } from './notices'

/** In milliseconds. The arm reports nothing while it goes back to its place. */
const TIME_TO_RESET = 30_000

interface Query {
  orderId: string
  deviceNo: string
}

/** A reset is over when the arm is neither stopped nor paused. */
function useArm(orderId: string, work?: string) {
  const halted = work === ArmWork.stopped || work === ArmWork.paused
  const reset = useCommand(halted ? 'halted' : work)
  const command = useCommand(work)
  const [modeId, setModeId] = useState<Id>()
  const ask = (operation: Operation, mode?: Id) => () =>
    updateDeviceStatusApi({ orderId, thirdDeviceOperatorEvent: operation, modeId: mode })
  return {
    isResetting: reset.busy,
    isBusy: reset.busy || command.busy,
    starting: command.busy ? modeId : undefined,
    start(mode: Id) {
      setModeId(mode)
      command.send(ask(Operation.start, mode))
    },
    operate(operation: Operation) {
      setModeId(undefined)
      if (operation === Operation.resume) reset.send(ask(operation), TIME_TO_RESET)
      else command.send(ask(operation), operation === Operation.pause ? TIME_TO_HALT : undefined)
    },
  }
}

export function useGuidedWash({ orderId, deviceNo }: Query) {
  const order = useReading(() => dataOf(getWashorderDetailAPI({ orderId })))
  const bay = useReading(() => recordOf(deviceRunningInfoApi({ deviceNo })))
  const isOver = hasOrderEnded(order.data?.orderStatus)
  const time = usePaidTime(orderId, isOver)
  const modes = useLoad(deviceNo || undefined, () => listOf(queryModeListApi({ deviceNo })))
  const arm = useArm(orderId, bay.data?.workStatus)

  const refresh = () => Promise.all([order.read(), bay.read()])
  usePoll(refresh, isOver ? null : arm.isBusy ? AT_ONCE : OFTEN)

  const [notice, show] = useState<WashNotice>()
  const leave = useLeaveAtEnd({ orderId, orderStatus: order.data?.orderStatus, isHeld: !!notice })

  /** The machine's message may concern the order before this one, so this order's own state decides. */
  async function checkEnd() {
    const own = await dataOf(getWashorderDetailAPI({ orderId })).catch(() => null)
    if (!hasOrderEnded(own?.orderStatus)) return
    show('serviceEnd')
    order.read()
  }

  const station = useReading(() => dataOf(getMicroFactoryInfoAPI({ deviceNo })))
  usePoll(station.read, station.data ? null : OFTEN)
  useDeviceEvents({
    service: 'kestro',
    stationId: station.data?.factoryDevice?.thirdDeviceId,
    onSubscribed: refresh,
    handleMessageFn(message) {
      const event = readArmEvent(message)
      if (event === 'serviceEnd') return void checkEnd()
      // after the end of this order the arm's messages concern the next driver
      if (isOver) return
      if (message === CHANGED) bay.read()
      else if (event === 'resetDone') show(undefined)
      else if (event === 'resetFirst') showToast('请复位后再试')
      else if (event) show(event)
    },
  })

  return {
    order,
    time,
    modes,
    arm,
    view: bayView({ state: bay.data, isSilent: !!bay.failure, modes: modes.data ?? [], isResetting: arm.isResetting }),
    /** Somebody at the station steers the arm, whatever mode was chosen here. */
    isByHand: !!bay.data?.manualControl,
    isOutOfReach: bay.data?.workStatus === ArmWork.unusable,
    isStale: !!(order.failure || bay.failure),
    notice,
    closeNotice() {
      show(undefined)
      if (isOver) leave()
    },
  }
}

export type GuidedWash = ReturnType<typeof useGuidedWash>
