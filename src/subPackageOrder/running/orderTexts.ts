import type { WashOrderDetail } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'

const over: number[] = [
  Status.ORDER_WAIT_REFUND,
  Status.ORDER_ALL_REFUNDED,
  Status.ORDER_PART_REFUNDED,
  Status.ORDER_CLOSE,
]

/** What has become of a wash; while it goes on, what it is doing. */
export function washStatusText(order: Pick<WashOrderDetail, 'orderStatus' | 'isEmergency'>, step: string) {
  const status = Number(order.orderStatus)
  if (status === Status.ORDER_COMPLETE) return Number(order.isEmergency) ? '服务已停止' : '洗车已完成'
  return over.includes(status) ? '服务已结束' : step
}
