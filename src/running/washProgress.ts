/*
 * Judges a wash order by its status and start time: whether it is running, over or called off, and
 * how far it has come.
 */
import type { WashOrderDetail } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'

type Order = Partial<Pick<WashOrderDetail, 'orderStatus' | 'serviceStartTime'>>

export const isServing = ({ orderStatus }: Order) => orderStatus === Status.ORDER_SERVING

const final: (Status | undefined)[] = [
  Status.ORDER_ALL_REFUNDED,
  Status.ORDER_PART_REFUNDED,
  Status.ORDER_COMPLETE,
  Status.ORDER_CLOSE,
]

/** An order that still waits for its refund isn't over. */
export const isOver = ({ orderStatus }: Order) => final.includes(orderStatus)

/**
 * Unlike `final`, this includes an order waiting for its refund and leaves out a completed one.
 */
const calledOff: (Status | undefined)[] = [
  Status.ORDER_WAIT_REFUND,
  Status.ORDER_ALL_REFUNDED,
  Status.ORDER_PART_REFUNDED,
  Status.ORDER_CLOSE,
]

export const isCalledOff = ({ orderStatus }: Order) => calledOff.includes(orderStatus)

/**
 * In percent. A start 60,000 ms ahead of the phone's clock would give a negative share and is held
 * at 0.
 */
export function timeShare({ serviceStartTime: started }: Order, duration: number) {
  return started ? Math.min(100, Math.max(0, ((Date.now() - started) / duration) * 100)) : 0
}
