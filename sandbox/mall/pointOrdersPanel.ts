/*
 * Adds a desk panel that lists the point orders, newest first, with switches that make the next
 * paid order fail or be refunded.
 */
import { enum_order_status as Older, enum_mall_order_status as Status } from '../../src/constants/mall'
import type { Desk } from '../desk/desk'
import type { PointOrder } from './pointOrders'

/**
 * Names from both status tables share one record, because sample orders may carry an older status.
 * A status without a name is shown as its number.
 */
const stateNames: Record<number, string> = {
  [Older.refunded]: '已退款',
  [Older.paid]: '已支付',
  [Status.create]: '待支付',
  [Status.paid]: '已支付',
  [Status.waitRefund]: '退款中',
  [Status.refunded]: '已退款',
  [Status.received]: '已到账',
  [Status.receiveFailed]: '发放失败',
}

export type Trouble = 'undelivered' | 'refunded'

interface Parts {
  orders: PointOrder[]
  nameOf: (order: PointOrder) => string
  /**
   * Only sets what pay will do later; no existing order changes at this moment.
   */
  fail: (trouble: Trouble) => void
}

export function addPointOrdersPanel(desk: Desk, { orders, nameOf, fail }: Parts) {
  desk.addPanel('pointOrders', {
    title: '商城订单',
    state: () =>
      orders.toReversed().map(order => ({
        id: order.id,
        userId: order.userId,
        商品: nameOf(order),
        金额: order.command.payPrice,
        泡泡: order.command.payPoint,
        状态: stateNames[order.status] ?? order.status,
      })),
    switches: {
      fail: { label: '下一单发放失败', run: () => fail('undelivered') },
      refund: { label: '下一单退款', run: () => fail('refunded') },
    },
  })
}
