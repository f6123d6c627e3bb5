import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getMicroOrderDetailAPI } from '@/api/washOrders'
import { inShortTime } from '@/utils/inTime'

/** True if the price can't be read: a driver who may have paid has to hear about the refund. */
export const wasPaid = (orderId: Id) =>
  inShortTime(dataOf(getMicroOrderDetailAPI({ orderId }))).then(
    order => order?.payPrice !== 0,
    () => true,
  )
