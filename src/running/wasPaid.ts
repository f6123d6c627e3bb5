import { recordOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import { inShortTime } from '@/utils/inTime'
import { refundable } from './receipt'

/** With money or points. */
const findPaid = (orderId: Id) =>
  recordOf(getWashorderDetailNewAPI({ orderId })).then(
    ({ orderBaseInfo, orderPayDetailVOList }) => !!refundable(orderBaseInfo, orderPayDetailVOList),
  )

/** True if that can't be read: a driver who may have paid has to hear about the refund. */
export const wasPaid = (orderId: Id) => inShortTime(findPaid(orderId)).catch(() => true)

/** For orders whose price is known: it doesn't count points, so an order without a price is looked up. */
export function useWasPaid({ orderId, payPrice }: { orderId?: Id; payPrice?: number }, isCalledOff: boolean) {
  const asked = isCalledOff && payPrice === 0 ? orderId : undefined
  const { data, failed, reload } = useLoad(asked, () => findPaid(asked as Id))
  useRetry(failed, reload)
  return data ?? payPrice !== 0
}
