import { dataOf } from '@/api/answer'
import { getUserAvailableOrderInfoApi } from '@/api/bayOrders'
import type { Id } from '@/api/records'
import { inTime } from '@/utils/inTime'

/** The order that the driver still has at a bay. */
export const findOwnOrder = async (stationId: Id) =>
  (await inTime(dataOf(getUserAvailableOrderInfoApi({ stationId }))))?.orderId || undefined
