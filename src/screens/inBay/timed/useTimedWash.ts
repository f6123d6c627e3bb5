/*
 * Follows a timed wash until it ends and then leads the driver on. The order is read every three
 * seconds, timedEnd judges its status, and the result stops both the order's and the time's
 * polling. A completed wash opens its order page; other ends are told in a modal that closes this
 * page.
 */
import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { useReading } from '@/loading/useReading'
import { redirectTo } from '@/platform/navigation'
import { useClosePage, usePageModal, usePageShown, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { isCalledOff } from '@/running/washProgress'
import { wasPaid } from '@/running/wasPaid'
import { usePaidTime } from '../shared/usePaidTime'
import { timedEnd } from './timedEnd'

const EVERY = 3000

export function useTimedWash(orderId: string) {
  const order = useReading(() => dataOf(getWashorderDetailAPI({ orderId })))
  const isOff = !!order.data && isCalledOff(order.data)
  // Asked only for an order that was called off. Until the answer is there, timedEnd gives no end
  // for a refund status, so the polling goes on and no notice about money appears too early.
  const { data: isPaid } = useLoad(isOff ? orderId : undefined, () => wasPaid(orderId))
  const end = timedEnd(order.data?.orderStatus, isPaid)
  usePoll(order.read, end ? null : EVERY)
  const time = usePaidTime(orderId, !!end)

  const whenOnTop = useWhenOnTop()
  const close = useClosePage()
  const ask = usePageModal()
  const shown = usePageShown()
  useEffect(() => {
    // If the end comes while the page is hidden, nothing happens yet; `shown` is a dependency, so
    // the effect runs again when the driver comes back.
    if (!end || !shown) return
    whenOnTop(() => {
      if (end === 'complete') redirectTo(pages.orders.complete({ orderId }))
      else ask({ title: end, showCancel: false, complete: close })
    })
  }, [end, shown, orderId, whenOnTop, close, ask])

  return { order, time }
}
