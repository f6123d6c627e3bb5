import { dataOf } from '@/api/answer'
import {
  type CreateWashOrderRequest,
  cancelWashorderAPI,
  createWashorderAPI,
  getWashorderLastAPI,
  type WashOrderDetail,
} from '@/api/washOrders'
import { isGivenUp } from '@/buying/payment/purchases'
import { GLOBAL_BUSINESS } from '@/constants/app'
import { enum_micro_order_status as Status } from '@/constants/orders'
import type { StationOfMachine } from '@/models/machineStation'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { inShortTime, inTime } from '@/utils/inTime'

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

/**
 * Where the driver's last order stands: it is washed, wherever that is; it is paid and waits for this machine; or nobody
 * has paid it here. One that has ended says nothing: a machine that was stopped during it speaks for itself.
 */
export function lastStage(order: WashOrderDetail, deviceNo: string, now = Date.now()) {
  const { orderStatus: status, createDate = 0 } = order
  const age = now - createDate
  const isHere = order.factoryNo === deviceNo
  const stage = underWay(order)
  if (stage === 'serving' && age <= RECENT) return stage
  if (stage === 'starting' && isHere && age < START_WINDOW) return stage
  const wasStopped = order.isAlarm || order.isEmergency
  return status === Status.ORDER_CREATE && isHere && !wasStopped ? 'unpaid' : undefined
}

/** Nobody takes longer with a wallet. */
const TIME_TO_PAY = 2 * MINUTE

const UNANSWERED = 'Q_CWApp_OrderBegun'

/** Orders a wash, and remembers that until the service has answered. */
export async function createWash(request: CreateWashOrderRequest) {
  setStorage(UNANSWERED, Date.now())
  const answer = await createWashorderAPI(request)
  removeStorage(UNANSWERED)
  return answer
}

/** Left behind by a lost answer: it holds a coupon that the next order needs. */
export async function cancelForgotten({ orderId, createDate = 0 }: WashOrderDetail) {
  const isNew = Date.now() < createDate + TIME_TO_PAY
  const lacksAnswer = Date.now() < (getStorage<number>(UNANSWERED) ?? 0) + TIME_TO_PAY
  // the driver's other phone may be paying for it
  if (isNew && !lacksAnswer && !isGivenUp(orderId)) return
  await inTime(cancelWashorderAPI({ orderId }), GLANCE).catch(() => undefined)
}

/**
 * The order that the driver has paid at this machine, perhaps from another phone. One that nobody paid is given up. What
 * can't be read holds nobody up.
 */
export async function findPaidHere(deviceNo: string) {
  const order = await inTime(dataOf(getWashorderLastAPI()), GLANCE).catch(() => null)
  const stage = order && lastStage(order, deviceNo)
  if (order && stage === 'unpaid') await cancelForgotten(order)
  const isHere = stage === 'starting' || (stage === 'serving' && order?.factoryNo === deviceNo)
  return isHere ? order?.orderId : undefined
}

/** The driver's order that comes before a new one. What can't be read holds nobody up. */
export async function findOpenOrder(station: StationOfMachine, isBuying: () => boolean) {
  const order = await inShortTime(dataOf(getWashorderLastAPI())).catch(() => null)
  const stage = order && lastStage(order, station.factoryDevice.deviceNo)
  if (!order || !stage) return null
  if (stage === 'unpaid') {
    if (!isBuying()) await cancelForgotten(order)
    return null
  }
  return { stage, order }
}
