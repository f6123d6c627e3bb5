import { dataOf } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { getWashDeviceLastAPI } from '@/api/washOrders'
import { enum_micro_order_status as Status } from '@/constants/orders'

/** For a driver whose new order got no answer: the service may have created it all the same. */
export async function findLostWash(deviceNo: string, userId?: Id) {
  const order = await dataOf(getWashDeviceLastAPI({ deviceNo }))
  const status = order?.orderStatus ?? Status.ORDER_CLOSE
  if (!order || !sameId(order.userId, userId) || status > Status.ORDER_SERVING) return undefined
  return { orderId: order.orderId, isPaid: status >= Status.ORDER_PAYED }
}
