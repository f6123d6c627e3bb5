import type { WashOrderListItem } from '@/api/washOrders'
import { pages } from '@/constants/pages'
import { inBayServiceAddress } from '@/running/inBay'
import { isComplete } from '@/running/receipt'
import { isCalledOff, isServing } from '@/running/washProgress'

/** Where a wash order is seen: at its machine while that works, then as what became of it. */
export function washOrderAddress(order: WashOrderListItem) {
  const { orderId } = order
  if (isServing(order)) return inBayServiceAddress(order, order.factoryNo) ?? pages.orders.running({ orderId })
  return (isComplete(order) ? pages.orders.complete : pages.orders.cancelled)({ orderId })
}

/** Whether the driver still waits for something, had the wash, or didn't get it. */
export function orderMood(order: Pick<WashOrderListItem, 'orderStatus'>) {
  if (isComplete(order)) return 'done'
  return isCalledOff(order) ? 'over' : 'waits'
}
