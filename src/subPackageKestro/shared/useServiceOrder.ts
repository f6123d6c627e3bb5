import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getUserOrderDetailApi } from '@/api/bay'
import { showToast } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { usePageShown } from '@/platform/page'
import { useLater, usePoll } from '@/platform/timing'
import { useReading } from '@/wash/machine/useReading'
import { hasEnded } from './bayCodes'
import { bayPages } from './bayPages'

const EVERY = 30_000
const TIME_TO_READ = 2000

/** The order that is in service. Once it has ended it leads to its own page, unless the driver is to read something first. */
export function useServiceOrder(orderId: string, isReading: boolean) {
  const order = useReading(() => dataOf(getUserOrderDetailApi({ orderId })))
  const isOver = hasEnded(order.data)
  usePoll(order.read, isOver ? null : EVERY)

  const shown = usePageShown()
  const leave = () => redirectTo(bayPages.order(orderId))
  useEffect(() => {
    if (!isOver || isReading || !shown) return
    showToast('洗车服务已结束')
    const timer = setTimeout(() => redirectTo(bayPages.order(orderId)), TIME_TO_READ)
    return () => clearTimeout(timer)
  }, [isOver, isReading, shown, orderId])

  const later = useLater()
  return {
    ...order,
    hasEnded: isOver,
    leave,
    /** For a refusal that the driver reads meanwhile. */
    leaveSoon: () => later(leave, TIME_TO_READ),
  }
}
