/*
 * Reads the order and the robot in two separate polls and sends the driver's commands. The order's
 * status sets the pace of both polls and stops them at the end, and its content may name the mode
 * whose steps are loaded. Pauses go through the arm, other operations through the command.
 */
import { dataOf, recordOf } from '@/api/answer'
import { getA0DeviceInfoAPI, updateDeviceStatusApi } from '@/api/inBayMachines'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { hasOrderEnded } from '@/constants/orders'
import { useCommand } from '@/loading/useCommand'
import { useReading } from '@/loading/useReading'
import { useArm } from '@/machine/state/useArm'
import { usePoll } from '@/platform/timing'
import { DEFAULT_ROBOT_MODE } from '@/running/inBay'
import { Operation } from '../shared/steering'
import { AT_ONCE, OFTEN, usePaidTime } from '../shared/usePaidTime'
import { loadRobotSteps } from './robotSteps'

/** In milliseconds. A robot may need half a minute to go back to its place. */
const TIME_TO_RESUME = 30_000

export interface RobotVisit {
  orderId: string
  deviceNo: string
  modeId?: string
}

export function useRobotWash({ orderId, deviceNo, modeId }: RobotVisit) {
  const order = useReading(() => dataOf(getWashorderDetailAPI({ orderId })))
  const robot = useReading(() => recordOf(getA0DeviceInfoAPI({ deviceNo })))
  const isOver = hasOrderEnded(order.data?.orderStatus)
  const time = usePaidTime(orderId, isOver)

  // The mode of the visit comes first, then that of the order, then the default. Without the
  // first, this stays empty until the order has been read, and no steps are loaded.
  const mode = modeId || (order.data && (order.data.orderContent?.modeId ?? DEFAULT_ROBOT_MODE))
  const steps = useReading(async () => (mode ? loadRobotSteps(mode) : undefined))
  usePoll(steps.read, mode && !steps.data ? OFTEN : null)

  const arm = useArm(orderId, robot)
  const command = useCommand(robot.data?.workStatus)
  // A running command or pause switches both polls from OFTEN to AT_ONCE, because the end of
  // either shows in what they read.
  const every = isOver ? null : command.busy || arm.isPausing ? AT_ONCE : OFTEN
  // apart, because a slow answer to one mustn't hold up the other
  usePoll(order.read, every)
  usePoll(robot.read, every)

  function operate(operation: Operation) {
    const ask = () => updateDeviceStatusApi({ orderId, modeId: mode, thirdDeviceOperatorEvent: operation })
    // Returns early, so a pause doesn't occupy the command or its busy state.
    if (operation === Operation.pause) return arm.pause(ask)
    arm.noteCommand()
    command.send(ask, operation === Operation.resume ? TIME_TO_RESUME : undefined)
  }
  return {
    order,
    hasEnded: isOver,
    arm,
    isStale: !!order.failure || !!robot.isSilent,
    steps: steps.data,
    time,
    command,
    operate,
    refresh: () => Promise.all([order.read(), robot.read()]),
  }
}
