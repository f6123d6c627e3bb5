import { dataOf } from '@/api/answer'
import { machineFboxStatusAPI } from '@/api/machines'
import { cancelWashorderAPI, getWashorderLastAPI, type WashOrderDetail } from '@/api/washOrders'
import { GLOBAL_BUSINESS } from '@/constants/app'
import { enum_micro_order_status as Status } from '@/constants/orders'
import type { StationOfMachine } from '@/models/machineStation'
import { inShortTime, inTime } from '@/utils/inTime'
import { getStatusCodeByMachineType } from './machineStatus'

const MINUTE = 60_000
const RECENT = 20 * MINUTE
/** For an answer that an order can do without. */
const GLANCE = 3000

/** From its creation, in which a paid order may still start. */
export const START_WINDOW = GLOBAL_BUSINESS.ORDER_RRSTART_TIME * MINUTE

/** Whether a paid order waits for its machine, or is being served. */
export function underWay({ orderStatus }: WashOrderDetail) {
  if (orderStatus === Status.ORDER_PAYED) return 'starting'
  return orderStatus === Status.ORDER_SERVING ? 'serving' : undefined
}

/** Statuses in which a stopped wash may stand. */
const afterStop: (Status | undefined)[] = [
  Status.ORDER_CREATE,
  Status.ORDER_WAIT_REFUND,
  Status.ORDER_ALL_REFUNDED,
  Status.ORDER_PART_REFUNDED,
  Status.ORDER_COMPLETE,
  Status.ORDER_CLOSE,
]

/**
 * Where the driver's last order stands: it is washed, wherever that is; it is paid and waits for this machine; this
 * machine has been stopped during it; or nobody has paid it here.
 */
export function stageOf(order: WashOrderDetail, deviceNo: string, now = Date.now()) {
  const { orderStatus: status, createDate = 0 } = order
  const age = now - createDate
  const isHere = order.factoryNo === deviceNo
  const stage = underWay(order)
  if (stage === 'serving' && age <= RECENT) return stage
  if (stage === 'starting' && isHere && age < START_WINDOW) return stage
  const wasStopped = order.isAlarm || order.isEmergency
  if (afterStop.includes(status) && isHere && wasStopped && age <= RECENT) return 'stopped'
  return status === Status.ORDER_CREATE && isHere && !wasStopped ? 'unpaid' : undefined
}

/** Left behind by a lost answer: it holds a coupon that the next order needs. */
export const giveUp = ({ orderId }: WashOrderDetail) =>
  inTime(cancelWashorderAPI({ orderId }), GLANCE).catch(() => undefined)

/**
 * The order that the driver has paid at this machine, perhaps from another phone. One that nobody paid is given up. What
 * can't be read holds nobody up.
 */
export async function findPaidHere(deviceNo: string) {
  const order = await inTime(dataOf(getWashorderLastAPI()), GLANCE).catch(() => null)
  const stage = order && stageOf(order, deviceNo)
  if (order && stage === 'unpaid') await giveUp(order)
  const isHere = stage === 'starting' || (stage === 'serving' && order?.factoryNo === deviceNo)
  return isHere ? order?.orderId : undefined
}

/** Whether the machine still stands as the alarm or the emergency stop left it. */
async function standsStill({ factoryDevice, deviceWithTypeVO }: StationOfMachine, { isEmergency }: WashOrderDetail) {
  const values = await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))
  const product = deviceWithTypeVO?.machineType?.productKey ?? ''
  const points = values ? getStatusCodeByMachineType(product, values).points : undefined
  if (!points) return false
  return isEmergency ? points.stopData === 1 : points.waitData !== 1 && points.warningData === 1
}

/** The driver's order that comes before a new one. What can't be read holds nobody up. */
export async function findOpenOrder(station: StationOfMachine, isBuying: () => boolean) {
  const order = await inShortTime(dataOf(getWashorderLastAPI())).catch(() => null)
  const stage = order && stageOf(order, station.factoryDevice.deviceNo)
  if (!order || !stage) return undefined
  if (stage === 'unpaid') {
    if (!isBuying()) await giveUp(order)
    return undefined
  }
  if (stage === 'stopped' && !(await inShortTime(standsStill(station, order)).catch(() => false))) return undefined
  return { stage, order }
}
