import { enum_micro_order_status as Status } from '@/constants/orders'

const underWay: readonly number[] = [Status.ORDER_PAYED, Status.ORDER_SERVING]
const refunded: readonly number[] = [Status.ORDER_ALL_REFUNDED, Status.ORDER_PART_REFUNDED]

/** How a wash at a timed bay has ended: well, or as the driver is told; nothing while it runs. */
export function timedEnd(orderStatus: number | string | undefined) {
  const status = Number(orderStatus)
  if (!status || underWay.includes(status)) return undefined
  if (status === Status.ORDER_COMPLETE) return 'complete'
  return refunded.includes(status) ? '洗车机启动失败，洗车费用已退还至您的账户，请重新扫码尝试' : '洗车机启动异常'
}
