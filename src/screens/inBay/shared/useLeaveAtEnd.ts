import { useCallback, useEffect } from 'react'
import { enum_micro_order_status, hasOrderEnded } from '@/constants/orders'
import { pages } from '@/constants/pages'
import { showToast } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { usePageShown } from '@/platform/page'

const TIME_TO_READ = 2000

interface EndOf {
  orderId: string
  orderStatus?: enum_micro_order_status
  byDriver?: boolean
  /** While a notice tells what has happened, the driver stays here; the notice then calls `leave`. */
  isHeld?: boolean
}

/** A driver who has opened another page is led on only after coming back. */
export function useLeaveAtEnd({ orderId, orderStatus, byDriver = false, isHeld = false }: EndOf) {
  const shown = usePageShown()
  const isOver = byDriver || hasOrderEnded(orderStatus)
  const isComplete = byDriver || orderStatus === enum_micro_order_status.ORDER_COMPLETE
  const leave = useCallback(
    () => redirectTo((isComplete ? pages.orders.complete : pages.orders.cancelled)({ orderId })),
    [isComplete, orderId],
  )

  useEffect(() => {
    if (!shown || !isOver || isHeld) return
    if (!byDriver) showToast(isComplete ? '订单完成' : '订单已结束')
    const timer = setTimeout(leave, byDriver ? 0 : TIME_TO_READ)
    return () => clearTimeout(timer)
  }, [shown, isOver, isHeld, byDriver, isComplete, leave])

  return leave
}
