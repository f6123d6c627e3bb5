import { dataOf } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { getWashDeviceLastAPI } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'

/** The driver's order at a machine that was created although its answer got lost. */
export async function findLostWash(deviceNo: string, userId?: Id) {
  const order = await dataOf(getWashDeviceLastAPI({ deviceNo }))
  const status = order?.orderStatus ?? Status.ORDER_CLOSE
  if (!order || !sameId(order.userId, userId) || status > Status.ORDER_SERVING) return undefined
  return { orderId: order.orderId, isPaid: status >= Status.ORDER_PAYED }
}
