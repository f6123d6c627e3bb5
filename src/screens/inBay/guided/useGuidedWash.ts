/*
 * Runs a guided wash: it polls the order and the bay, listens to the machine's events, sends the
 * driver's commands and turns all this into the view. Commands go through useSteering, and while
 * one is under way both readings are polled at the faster pace. Events only prompt a new reading,
 * a toast or a notice; the displayed arm state comes from the readings. Once the order has ended
 * the arm may serve somebody else, so polling stops and faults are ignored.
 */
import { useState } from 'react'
import { dataOf, listOf, recordOf } from '@/api/answer'
import { CHANGED, readArmEvent } from '@/api/armEvents'
import { deviceRunningInfoApi, type InBayState, queryModeListApi, updateDeviceStatusApi } from '@/api/inBayMachines'
import { getMicroFactoryInfoAPI } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { ArmWork } from '@/constants/machine'
import { hasOrderEnded } from '@/constants/orders'
import { useCommand } from '@/loading/useCommand'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { useArm } from '@/machine/state/useArm'
import { useFaultNotice } from '@/machine/state/useFaultNotice'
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
function useSteering(orderId: string, reading: { data?: InBayState; isSilent?: boolean }) {
  const arm = useArm(orderId, reading)
  const work = reading.data?.workStatus
  const halted = work === ArmWork.stopped || work === ArmWork.paused
  // Stopped and paused share one key, so going from paused to stopped during a reset doesn't look
  // like its end. Other commands watch the exact status.
  const reset = useCommand(halted ? 'halted' : work)
  const command = useCommand(work)
  const [modeId, setModeId] = useState<Id>()
  const isSteered = reset.busy || command.busy
  // Returns a function, so the request goes out only when the receiver calls it.
  const ask = (operation: Operation, mode?: Id) => () =>
    updateDeviceStatusApi({ orderId, thirdDeviceOperatorEvent: operation, modeId: mode })
  return {
    ...arm,
    isResetting: reset.busy,
    isBusy: arm.isBusy(isSteered),
    isChanging: isSteered || arm.isPausing,
    starting: command.busy ? modeId : undefined,
    // The id is kept so that the tapped button can show its spinner while the command is busy.
    start(mode: Id) {
      setModeId(mode)
      arm.noteCommand()
      command.send(ask(Operation.start, mode))
    },
    // A pause has its own path and touches neither command. For the rest the mode is cleared
    // first: after a start of mode 2, a later 继续 makes the same command busy and would otherwise
    // show mode 2 as starting.
    operate(operation: Operation) {
      if (operation === Operation.pause) return arm.pause(ask(operation))
      setModeId(undefined)
      arm.noteCommand()
      if (operation === Operation.resume) reset.send(ask(operation), TIME_TO_RESET)
      else command.send(ask(operation))
    },
  }
}

export function useGuidedWash({ orderId, deviceNo }: Query) {
  const order = useReading(() => dataOf(getWashorderDetailAPI({ orderId })))
  const bay = useReading(() => recordOf(deviceRunningInfoApi({ deviceNo })))
  const isOver = hasOrderEnded(order.data?.orderStatus)
  const time = usePaidTime(orderId, isOver)
  const modes = useLoad(deviceNo || undefined, () => listOf(queryModeListApi({ deviceNo })))
  const arm = useSteering(orderId, bay)

  // Null once the order has ended, which switches both polls off.
  const every = isOver ? null : arm.isChanging ? AT_ONCE : OFTEN
  // apart, because a slow answer to one mustn't hold up the other
  usePoll(order.read, every)
  usePoll(bay.read, every)

  const [notice, show] = useState<WashNotice>()
  // After the end the work status is withheld, since it may already belong to the next driver's
  // wash.
  const seen = { workStatus: isOver ? undefined : arm.state?.workStatus, isSilent: bay.isSilent }
  // The end of the service is no fault of the arm, so it is kept out of this hook and the arm's
  // state can't dismiss it.
  const isHidden = useFaultNotice(notice === 'serviceEnd' ? undefined : notice, seen, () => show(undefined))
  // An open notice holds the driver on the page until it is closed; closeNotice then leaves if the
  // order is over.
  const leave = useLeaveAtEnd({ orderId, orderStatus: order.data?.orderStatus, isHeld: !!notice })

  /** The machine's message may concern the order before this one, so this order's own state decides. */
  async function checkEnd() {
    const own = await dataOf(getWashorderDetailAPI({ orderId })).catch(() => null)
    if (!hasOrderEnded(own?.orderStatus)) return
    show('serviceEnd')
    // The check above read its own copy, so the shared order has to be read again before isOver
    // turns true.
    order.read()
  }

  const station = useReading(() => dataOf(getMicroFactoryInfoAPI({ deviceNo })))
  // The station is needed for the subscription, so it is asked for until it has arrived once.
  usePoll(station.read, station.data ? null : OFTEN)
  useDeviceEvents({
    service: 'kestro',
    stationId: station.data?.factoryDevice?.thirdDeviceId,
    // Catches up on what changed before the subscription stood.
    onSubscribed() {
      order.read()
      bay.read()
    },
    handleMessageFn(message) {
      const event = readArmEvent(message)
      // Stands before the isOver test, because polling may notice the end first and the driver
      // should still be told why.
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
    view: bayView({ ...arm, modes: modes.data ?? [] }),
    /** Somebody at the station steers the arm, whatever mode was chosen here. */
    isByHand: !!arm.state?.manualControl,
    isOutOfReach: arm.state?.workStatus === ArmWork.unusable,
    isStale: !!order.failure || !!bay.isSilent,
    notice: isHidden ? undefined : notice,
    closeNotice() {
      show(undefined)
      if (isOver) leave()
    },
  }
}

export type GuidedWash = ReturnType<typeof useGuidedWash>
