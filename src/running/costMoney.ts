import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getMicroOrderDetailAPI } from '@/api/washOrders'
import { inShortTime } from '@/utils/inTime'

/** Whether an order that comes to nothing brings its driver a refund: unless it is known to have been free. */
export const costMoney = (orderId: Id) =>
  inShortTime(dataOf(getMicroOrderDetailAPI({ orderId }))).then(
    order => order?.payPrice !== 0,
    () => true,
  )
