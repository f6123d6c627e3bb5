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

/** No further news of the order will come; a refund that is under way is still to be followed. */
export const isOver = ({ orderStatus }: Order) => final.includes(orderStatus)

const calledOff: (Status | undefined)[] = [
  Status.ORDER_WAIT_REFUND,
  Status.ORDER_ALL_REFUNDED,
  Status.ORDER_PART_REFUNDED,
  Status.ORDER_CLOSE,
]

/** The driver doesn't get the wash, or not all of it. */
export const isCalledOff = ({ orderStatus }: Order) => calledOff.includes(orderStatus)

/** How much of its time a wash has used, from 0 to 100, however the phone's clock goes. */
export function timeShare({ serviceStartTime: started }: Order, duration: number) {
  return started ? Math.min(100, Math.max(0, ((Date.now() - started) / duration) * 100)) : 0
}
