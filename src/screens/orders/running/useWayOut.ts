import { useEffect, useRef } from 'react'
import { dataOf, wasRefused } from '@/api/answer'
import { getAlarm } from '@/api/machines'
import type { WashOrderDetail } from '@/api/washOrders'
import { enum_micro_order_status } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { useReading } from '@/loading/useReading'
import { redirectTo } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { isOver } from '@/running/washProgress'

const EVERY = 5000
/** For an order that has ended: its driver waits only for this answer. */
const SOON = 2000
/** After so many refusals the driver gets the receipt without an answer. */
const MOST_REFUSALS = 3

type Order = Pick<WashOrderDetail, 'orderId' | 'orderStatus' | 'factoryNo' | 'isAlarm'>

/** Whether the driver may send the machine back to its place; undefined while that isn't known. */
function useMayRecover(order?: Order) {
  const ended = !!order && isOver(order)
  const refusals = useRef(0)
  const { data, read } = useReading(async () => {
    const alarm = await dataOf(getAlarm({ orderId: order?.orderId ?? '' })).catch(failure => {
      if (!ended || !wasRefused(failure) || ++refusals.current < MOST_REFUSALS) throw failure
      return null
    })
    return { mayRecover: !!alarm?.userRecovery, ended }
  })
  const known = data?.ended === ended ? data.mayRecover : undefined
  const isSettled = ended && known !== undefined
  usePoll(read, order?.isAlarm && !isSettled ? (ended ? SOON : EVERY) : null, { behind: true })
  return known
}

/** Undefined while the wash goes on, and while it isn't known whether the driver has to send the machine back. */
export function wayOut({ orderId, orderStatus, factoryNo, isAlarm }: Order, mayRecover?: boolean) {
  if (mayRecover) return pages.recovery.offer({ orderId, deviceNo: factoryNo })
  const isComplete = orderStatus === enum_micro_order_status.ORDER_COMPLETE
  const isKnown = !isAlarm || mayRecover === false
  return isComplete && isKnown ? pages.orders.complete({ orderId }) : undefined
}

export function useWayOut(order?: WashOrderDetail) {
  const whenOnTop = useWhenOnTop()
  const mayRecover = useMayRecover(order)
  const target = order && wayOut(order, mayRecover)
  const left = useRef(false)
  useEffect(() => {
    if (!target) return
    whenOnTop(() => {
      if (left.current) return
      left.current = true
      redirectTo(target)
    })
  }, [target, whenOnTop])
}
