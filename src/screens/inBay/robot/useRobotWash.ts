import { dataOf, recordOf } from '@/api/answer'
import { getA0DeviceInfoAPI, updateDeviceStatusApi } from '@/api/inBayMachines'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { hasOrderEnded } from '@/constants/orders'
import { TIME_TO_HALT, useCommand } from '@/loading/useCommand'
import { useReading } from '@/loading/useReading'
import { usePoll } from '@/platform/timing'
import { DEFAULT_ROBOT_MODE } from '@/running/inBay'
import { Operation } from '../shared/steering'
import { AT_ONCE, OFTEN, usePaidTime } from '../shared/usePaidTime'
import { loadRobotSteps } from './robotSteps'

/** In milliseconds. A robot may need half a minute to go back to its place. */
const patience = { [Operation.resume]: 30_000, [Operation.pause]: TIME_TO_HALT } as Record<
  Operation,
  number | undefined
>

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

  const mode = modeId || (order.data && (order.data.orderContent?.modeId ?? DEFAULT_ROBOT_MODE))
  const steps = useReading(async () => (mode ? loadRobotSteps(mode) : undefined))
  usePoll(steps.read, mode && !steps.data ? OFTEN : null)

  const command = useCommand(robot.data?.workStatus)
  const refresh = () => Promise.all([order.read(), robot.read()])
  usePoll(refresh, isOver ? null : command.busy ? AT_ONCE : OFTEN)

  const operate = (operation: Operation) =>
    command.send(
      () => updateDeviceStatusApi({ orderId, modeId: mode, thirdDeviceOperatorEvent: operation }),
      patience[operation],
    )
  return { order, hasEnded: isOver, robot, steps: steps.data, time, command, operate, refresh }
}
