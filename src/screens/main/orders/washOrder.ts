/*
 * Maps the state of a wash order to the page it opens and to one of three moods, by asking shared
 * predicates in a fixed order.
 */
import type { WashOrderListItem } from '@/api/washOrders'
import { pages } from '@/constants/pages'
import { inBayServiceAddress } from '@/running/inBay'
import { isComplete } from '@/running/receipt'
import { isCalledOff, isServing } from '@/running/washProgress'

export function washOrderAddress(order: WashOrderListItem) {
  const { orderId } = order
  // A gantry has no page of its own, so a missing address falls back to the general progress page.
  if (isServing(order)) return inBayServiceAddress(order, order.factoryNo) ?? pages.orders.running({ orderId })
  return (isComplete(order) ? pages.orders.complete : pages.orders.cancelled)({ orderId })
}

export function orderMood(order: Pick<WashOrderListItem, 'orderStatus'>) {
  if (isComplete(order)) return 'done'
  return isCalledOff(order) ? 'over' : 'waits'
}
