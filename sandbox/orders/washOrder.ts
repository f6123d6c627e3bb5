import type { OrderItem } from '../../src/api/orderContent'
import type { CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Machine } from '../machines/machines'

export interface Extension {
  minutes: number
  /** Yuan. */
  price: number
  /** How it was paid. */
  payType: number
  time: number
}

export interface WashOrder {
  orderId: number
  orderNo: string
  userId: number
  machine: Machine
  status: number
  request: CreateWashOrderRequest
  item: OrderItem
  created: number
  started?: number
  ended?: number
  /** Washing time that is paid for and not used yet. */
  secondsLeft: number
  /** How long the wash takes. */
  fullSeconds: number
  /** The machine stands still in the middle of it. */
  halted?: { isAlarm?: boolean; isEmergency?: boolean; isRecognised: boolean }
  extensions: Extension[]
  /** The machine has been told to start, and does in so many seconds. */
  starting: boolean
  startsIn: number
  /** People's seconds until the service gives up: on the payment, the start or the driver who is over the time. */
  patience: number
}

export const isUnderWay = ({ status }: WashOrder) => status === Status.ORDER_PAYED || status === Status.ORDER_SERVING

export const paidPrice = ({ request, extensions }: WashOrder) =>
  (Math.round(Number(request.payPrice) * 100) +
    extensions.reduce((sum, { price }) => sum + Math.round(price * 100), 0)) /
  100
