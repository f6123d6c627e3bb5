import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import { getUserOrderDetailApi } from '@/api/bayOrders'
import { pages } from '@/constants/pages'
import { useReading } from '@/loading/useReading'
import { showToast } from '@/platform/dialogs'
import { useLatest, usePageShown } from '@/platform/page'
import { useLater, usePoll } from '@/platform/timing'
import { hasRentalEnded } from './bayCodes'

const SELDOM = 30_000
/** Used while no event would tell that the order has ended, or while the order isn't known. */
const OFTEN = 5000
const TIME_TO_READ = 2000
const OVER = '洗车服务已结束'

interface ServiceOrderOf {
  orderId: string
  isLive?: boolean
  openOrder: (address: string) => void
  /** The page stays open while the driver reads a notice. */
  isHeld: boolean
}

export function useServiceOrder({ orderId, isLive, openOrder, isHeld }: ServiceOrderOf) {
  const order = useReading(() => dataOf(getUserOrderDetailApi({ orderId })))
  const isOver = hasRentalEnded(order.data)
  usePoll(order.read, isOver ? null : isLive && order.data ? SELDOM : OFTEN)

  const leave = useLatest(() => openOrder(pages.rentedBay.order({ orderId })))
  const shown = usePageShown()
  useEffect(() => {
    if (!isOver || isHeld || !shown) return
    showToast(OVER)
    const timer = setTimeout(leave, TIME_TO_READ)
    return () => clearTimeout(timer)
  }, [isOver, isHeld, shown, leave])

  const later = useLater()
  const leaveSoon = () => later(leave, TIME_TO_READ)
  return {
    ...order,
    hasEnded: isOver,
    leave,
    /** For time that is over, even if the service still counts the order as running. */
    tellEnd() {
      showToast(OVER)
      leaveSoon()
    },
    leaveSoon,
  }
}
