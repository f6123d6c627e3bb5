import { recordOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { inShortTime } from '@/utils/inTime'
import { refundable } from './receipt'

/** With money or points. True if that can't be read: a driver who may have paid has to hear about the refund. */
export const wasPaid = (orderId: Id) =>
  inShortTime(recordOf(getWashorderDetailNewAPI({ orderId }))).then(
    ({ orderBaseInfo, orderPayDetailVOList }) => !!refundable(orderBaseInfo, orderPayDetailVOList),
    () => true,
  )

/** For orders whose price is known: it doesn't count points, so an order without a price is looked up. */
export function useWasPaid({ orderId, payPrice }: { orderId?: Id; payPrice?: number }, isCalledOff: boolean) {
  const { data = payPrice !== 0 } = useLoad(isCalledOff && payPrice === 0 ? orderId : undefined, () =>
    wasPaid(orderId as Id),
  )
  return data
}
