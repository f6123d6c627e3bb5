import { enum_micro_order_status as Status } from '@/constants/orders'

const underWay: readonly number[] = [Status.ORDER_PAYED, Status.ORDER_SERVING]
const PAID_BACK = '洗车机启动失败，洗车费用已退还至您的账户，请重新扫码尝试'
const refunds: Record<number, string | undefined> = {
  [Status.ORDER_WAIT_REFUND]: '洗车机启动失败，洗车费用正在退还，请重新扫码尝试',
  [Status.ORDER_ALL_REFUNDED]: PAID_BACK,
  [Status.ORDER_PART_REFUNDED]: PAID_BACK,
}

/** Undefined while the wash runs, and until it is known whether there is money to give back. */
export function timedEnd(status?: number, isPaid?: boolean) {
  if (!status || underWay.includes(status)) return undefined
  if (status === Status.ORDER_COMPLETE) return 'complete'
  const refund = refunds[status]
  if (!refund) return '洗车机启动异常'
  return isPaid === false ? '洗车机启动失败，请重新扫码尝试' : isPaid && refund
}
