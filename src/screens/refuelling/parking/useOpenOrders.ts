/*
 * Finds the orders that stand in the way of a new one. The driver's own order is polled: a running
 * one leads to the progress page, an unpaid one is handed out for payment. Somebody else's order
 * at the lane is just reported as being in service.
 */
import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getInServiceOrderOfCurrentUserApi, getInServiceOrderOfOtherUserInfoApi } from '@/api/refuelling'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { redirectTo } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { isRefuelling, isUnpaid } from '@/running/refuelOrder'

const EVERY = 5000

function useOwnOrder(userId?: Id) {
  // in an object, because useReading keeps its last data when an answer is empty
  const { data, read } = useReading(async () => ({ order: await dataOf(getInServiceOrderOfCurrentUserApi()) }))
  usePoll(read, userId ? EVERY : null)
  // Checking userId here too drops an order that was read before the driver logged out.
  const own = (userId && data?.order?.orderEnable && data.order) || undefined
  const running = isRefuelling(own) ? own : undefined
  const whenOnTop = useWhenOnTop()
  const [orderId, stationId] = [running?.id, running?.stationId]
  // Depends on the two ids and not on the order, which is a new object after every poll.
  useEffect(() => {
    if (orderId && stationId) whenOnTop(() => redirectTo(pages.refuelling.progress({ orderId, stationId })))
  }, [orderId, stationId, whenOnTop])
  return own
}

export function useOpenOrders(stationId: string | undefined, deviceStatus: string | undefined, userId?: Id) {
  const own = useOwnOrder(userId)
  // The device status is part of the key, so a change of it asks again.
  const other = useLoad(stationId && deviceStatus ? `${stationId} ${deviceStatus}` : undefined, async () =>
    Boolean(await dataOf(getInServiceOrderOfOtherUserInfoApi({ stationId: stationId as string }))),
  )
  // the end of the other order may become known later than the lane's new state
  usePoll(other.repeat, other.data ? EVERY : null)
  const unpaid = isUnpaid(own) ? own : undefined
  return { unpaid, isInService: !!other.data || (!!own && !unpaid) }
}
