import type { MachineStation } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import type { WashOrderDetail } from '@/api/washOrders'
import { pages } from '@/constants/pages'

export const A0Variant = {
  /** The driver washes the car by hand, for a time that was paid before. */
  timed: 1,
  /** The driver is guided into the bay, and controls the machine with the phone. */
  guided: 2,
  robot: 3,
} as const
export type A0Variant = (typeof A0Variant)[keyof typeof A0Variant]

const byStationNumber: Record<number, A0Variant | undefined> = { 9999: A0Variant.timed, 9998: A0Variant.guided }

/** A robot may have any station number. */
export const inBayVariant = ({ factoryBusinessA0, factoryDevice }: Partial<MachineStation>): A0Variant | undefined =>
  factoryBusinessA0?.factoryAttributeCode_16 ? A0Variant.robot : byStationNumber[factoryDevice?.stationNum ?? 0]

export const DEFAULT_ROBOT_MODE = '559'

const servicePages = {
  [A0Variant.timed]: pages.inBay.timed,
  [A0Variant.guided]: pages.inBay.guided,
  [A0Variant.robot]: pages.inBay.robot,
}

type Ordered = Pick<WashOrderDetail, 'orderContent'>

/** What the order itself says of its machine; undefined for one at another kind of machine. */
export const orderedVariant = ({ orderContent: { modeId, stationNum = 0 } = {} }: Partial<Ordered>) =>
  modeId ? A0Variant.robot : byStationNumber[stationNum]

interface OrderInService extends Ordered {
  orderId: Id
}

/** Undefined for an order at another kind of machine. */
export function inBayServiceAddress(order: OrderInService, deviceNo: string, known?: A0Variant) {
  const variant = known ?? orderedVariant(order)
  if (!variant) return undefined
  const { orderContent } = order
  const mode = variant === A0Variant.robot && orderContent ? { modeId: orderContent.modeId || DEFAULT_ROBOT_MODE } : {}
  return servicePages[variant]({ orderId: order.orderId, deviceNo, ...mode })
}
