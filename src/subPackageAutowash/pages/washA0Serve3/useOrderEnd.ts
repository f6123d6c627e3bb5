/*
 * Watches for the end of an order and moves on to its closing page, complete or cancelled. The end
 * comes either from the driver, through the returned finish, or from outside, through hasEnded.
 * Both meet in one effect, which waits while the page is hidden.
 */
import { useEffect, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getFinishLastOrderAPI } from '@/api/inBayMachines'
import { enum_micro_order_status } from '@/constants/orders'
import { hideLoading, showLoading, showToast } from '@/platform/dialogs'
import { pageAddress, redirectTo } from '@/platform/navigation'
import { usePageShown } from '@/platform/page'

const TIME_TO_READ = 2000

/** Ends the order, and leads on once it has ended. A driver who went elsewhere is left alone until they come back. */
export function useOrderEnd(orderId: string, orderStatus: number, hasEnded: boolean) {
  const shown = usePageShown()
  // Undefined before a try and again after a refusal, so that finish can be called once more.
  const [step, setStep] = useState<'asked' | 'done'>()
  const byDriver = step === 'done'
  // The driver's own end counts as complete even before orderStatus says so.
  const isComplete = byDriver || orderStatus === enum_micro_order_status.ORDER_COMPLETE

  useEffect(() => {
    if (!shown || !(byDriver || hasEnded)) return
    if (!byDriver) showToast(isComplete ? '订单完成' : '订单已结束')
    const leave = () =>
      redirectTo(pageAddress(`/subPackageOrder/pages/${isComplete ? 'complete' : 'cancel'}/index`, { orderId }))
    // An end from outside leaves 2 seconds to read the toast; the driver's own leads on at once.
    // Hiding the page clears the timer, and the wait starts anew on return.
    const timer = setTimeout(leave, byDriver ? 0 : TIME_TO_READ)
    return () => clearTimeout(timer)
  }, [shown, byDriver, hasEnded, isComplete, orderId])

  return async function finish() {
    // Ignores further taps while the request runs and after it has succeeded.
    if (step) return
    setStep('asked')
    showLoading('正在结束订单...')
    // Turns the outcome into one value: undefined for success, the failure's text otherwise.
    const refusal = await dataOf(getFinishLastOrderAPI({ orderId })).then(() => undefined, failureText)
    hideLoading()
    showToast(refusal)
    setStep(refusal ? undefined : 'done')
  }
}
