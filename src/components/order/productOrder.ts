import type { ProductOrderStatus } from '@/api/mall'
import { enum_mall_order_status as mall, enum_order_status as older } from '@/constants/mall'

const names: Record<ProductOrderStatus, string> = {
  [mall.create]: '待支付',
  [mall.paid]: '已支付',
  [mall.waitRefund]: '退款中',
  [mall.refunded]: '已退款',
  [mall.received]: '已完成',
  [mall.receiveFailed]: '发放失败',
  [older.create]: '待支付',
  [older.paid]: '已支付',
  [older.waitRefund]: '退款中',
  [older.refunded]: '已退款',
  [older.received]: '已完成',
  [older.receiveFailed]: '发放失败',
}

export const stateName = (status?: ProductOrderStatus) => (status && names[status]) ?? '未知'

/** The name of the state, but only if the driver didn't get what the order was for. */
export function troubleOf(status?: ProductOrderStatus) {
  const name = stateName(status)
  return ['退款中', '已退款', '发放失败'].includes(name) ? name : undefined
}
