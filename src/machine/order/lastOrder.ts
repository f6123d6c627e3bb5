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
/** In milliseconds, for an answer that the driver doesn't have to wait for. */
const GLANCE = 3000

export const START_WINDOW = GLOBAL_BUSINESS.ORDER_RRSTART_TIME * MINUTE

export function underWay({ orderStatus }: WashOrderDetail) {
  if (orderStatus === Status.ORDER_PAYED) return 'starting'
  return orderStatus === Status.ORDER_SERVING ? 'serving' : undefined
}

/** Undefined if the order doesn't matter for a new one, for example because the machine was stopped during it. */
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

/** In milliseconds. No driver needs longer to pay with a wallet. */
const TIME_TO_PAY = 2 * MINUTE

const UNANSWERED = 'Q_CWApp_OrderBegun'

/** While the answer is missing, the phone remembers that it may have an unknown order. */
export async function createWash(request: CreateWashOrderRequest) {
  setStorage(UNANSWERED, Date.now())
  const answer = await createWashorderAPI(request)
  removeStorage(UNANSWERED)
  return answer
}

/** The answer to this order got lost, and the order still holds a coupon that the next one needs. */
export async function cancelForgotten({ orderId, createDate = 0 }: WashOrderDetail) {
  const isNew = Date.now() < createDate + TIME_TO_PAY
  const lacksAnswer = Date.now() < (getStorage<number>(UNANSWERED) ?? 0) + TIME_TO_PAY
  // the driver may be paying for the order on another phone
  if (isNew && !lacksAnswer && !isGivenUp(orderId)) return
  await inTime(cancelWashorderAPI({ orderId }), GLANCE).catch(() => undefined)
}

/** The order may have been paid on another phone. If the service doesn't answer, the driver can go on. */
export async function findPaidHere(deviceNo: string) {
  const order = await inTime(dataOf(getWashorderLastAPI()), GLANCE).catch(() => null)
  const stage = order && lastStage(order, deviceNo)
  if (order && stage === 'unpaid') await cancelForgotten(order)
  const isHere = stage === 'starting' || (stage === 'serving' && order?.factoryNo === deviceNo)
  return isHere ? order?.orderId : undefined
}

/** If the service doesn't answer, the driver can go on. */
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
