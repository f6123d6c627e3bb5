import { recordOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { inShortTime } from '@/utils/inTime'
import { refundable } from './receipt'

/** With money or points. True if that can't be read: a driver who may have paid has to hear about the refund. */
export const wasPaid = (orderId: Id) =>
  inShortTime(recordOf(getWashorderDetailNewAPI({ orderId }))).then(
    ({ orderBaseInfo, orderPayDetailVOList }) => !!refundable(orderBaseInfo, orderPayDetailVOList),
    () => true,
  )
