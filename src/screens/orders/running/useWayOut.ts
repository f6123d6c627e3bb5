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
/** The order has ended, and only this answer keeps its driver. */
const SOON = 2000
/** Who hears no more than refusals by then gets the receipt. */
const MOST_REFUSALS = 3

type Order = Pick<WashOrderDetail, 'orderId' | 'orderStatus' | 'factoryNo' | 'isAlarm'>

/**
 * Whether the machine stands over the car and its driver may send it back to its place; undefined while nobody knows.
 * What was said during the wash may have changed at its end. The order itself never waits for it.
 */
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

/** Where the driver has to go now; nowhere while the wash goes on, or while an alarm may still lead to the machine. */
export function wayOut({ orderId, orderStatus, factoryNo, isAlarm }: Order, mayRecover?: boolean) {
  if (mayRecover) return pages.recovery.offer({ orderId, deviceNo: factoryNo })
  const isComplete = orderStatus === enum_micro_order_status.ORDER_COMPLETE
  const isKnown = !isAlarm || mayRecover === false
  return isComplete && isKnown ? pages.orders.complete({ orderId }) : undefined
}

/** Makes way for the machine's recovery or the receipt: once, and not while the driver is on another page. */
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
