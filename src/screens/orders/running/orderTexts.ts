/*
 * Chooses the status line of a wash: a complete order reads as stopped or finished depending on
 * isEmergency, a called-off one as ended, and otherwise the caller's step is shown.
 */
import type { WashOrderDetail } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { isCalledOff } from '@/running/washProgress'

export function washStatusText(order: Pick<WashOrderDetail, 'orderStatus' | 'isEmergency'>, step: string) {
  if (order.orderStatus === Status.ORDER_COMPLETE) return order.isEmergency ? '服务已停止' : '洗车已完成'
  return isCalledOff(order) ? '服务已结束' : step
}
