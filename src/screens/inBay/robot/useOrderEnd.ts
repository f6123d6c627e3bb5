/*
 * Ends the order when the driver asks and passes on to useLeaveAtEnd whether that has worked. The
 * step goes from undefined to asked and then to done, but back to undefined after a refusal, so
 * that the driver can try again.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getFinishLastOrderAPI } from '@/api/inBayMachines'
import type { enum_micro_order_status } from '@/constants/orders'
import { showLoading, showToast } from '@/platform/dialogs'
import { inTime, TIME_TO_HALT } from '@/utils/inTime'
import { useLeaveAtEnd } from '../shared/useLeaveAtEnd'

export function useOrderEnd(orderId: string, orderStatus?: enum_micro_order_status) {
  const [step, setStep] = useState<'asked' | 'done'>()
  useLeaveAtEnd({ orderId, orderStatus, byDriver: step === 'done' })

  return async function finish() {
    if (step) return
    setStep('asked')
    const endLoading = showLoading('正在结束订单...')
    // meanwhile the driver can't pause the robot
    const ended = inTime(dataOf(getFinishLastOrderAPI({ orderId })), TIME_TO_HALT)
    // Turns success into undefined and a failure into its text, so the loading sign below is taken
    // away in both cases.
    const refusal = await ended.then(() => undefined, failureText)
    endLoading()
    showToast(refusal)
    setStep(refusal ? undefined : 'done')
  }
}
