import type { OrderItem } from '../../src/api/orderContent'
import type { CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Machine } from '../machines/machines'

export interface Extension {
  minutes: number
  /** In yuan. */
  price: number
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
  secondsLeft: number
  fullSeconds: number
  /** Set while the machine has stopped in the middle of the wash. */
  halted?: { isAlarm?: boolean; isEmergency?: boolean; isRecognised: boolean }
  extensions: Extension[]
  /** The machine has been told to start and will do so in `startsIn` seconds. */
  starting: boolean
  startsIn: number
  /** In seconds: how long the service still waits for the payment, the start or the purchase of more time. */
  patience: number
}

export const isUnderWay = ({ status }: WashOrder) => status === Status.ORDER_PAYED || status === Status.ORDER_SERVING

export const paidPrice = ({ request, extensions }: WashOrder) =>
  (Math.round(Number(request.payPrice) * 100) +
    extensions.reduce((sum, { price }) => sum + Math.round(price * 100), 0)) /
  100
