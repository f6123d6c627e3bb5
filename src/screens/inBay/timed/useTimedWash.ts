import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getWashorderDetailAPI } from '@/api/washOrders'
import { pages } from '@/constants/pages'
import { useReading } from '@/loading/useReading'
import { showModal } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { useClosePage, useWhenOnTop } from '@/platform/page'
import { usePoll } from '@/platform/timing'
import { usePaidTime } from '../shared/usePaidTime'
import { timedEnd } from './timedEnd'

const EVERY = 3000

/** Follows a wash by hand until its time is over, and leads on then. */
export function useTimedWash(orderId: string) {
  const order = useReading(() => dataOf(getWashorderDetailAPI({ orderId })))
  const end = timedEnd(order.data?.orderStatus)
  usePoll(order.read, end ? null : EVERY)
  const time = usePaidTime(orderId, !!end)

  const whenOnTop = useWhenOnTop()
  const close = useClosePage()
  useEffect(() => {
    if (!end) return
    whenOnTop(() => {
      if (end === 'complete') redirectTo(pages.orders.complete({ orderId }))
      else showModal({ title: end, showCancel: false, complete: close })
    })
  }, [end, orderId, whenOnTop, close])

  return { order, time }
}
