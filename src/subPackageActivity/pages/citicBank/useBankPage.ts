/*
 * Asks the service for an address and opens it, one request at a time. Signed-out drivers go to
 * the login instead.
 */
import { useRef } from 'react'
import type { Answer } from '@/api/answer'
import { dataOf } from '@/api/answer'
import { useSelector } from '@/models/useSelector'
import { endLoading, showLoading, showToast } from '@/platform/dialogs'
import { navigateTo, navigateToWeb } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'

type AskBank = (query: { mobile: string }) => Promise<Answer<string | null>>

/** Opens the bank's pages, whose addresses the service makes for the driver's number. */
export function useBankPage() {
  const { userId, phone = '' } = useSelector(({ userModel }) => userModel.userInfo)
  // A ref changes at once, without a render, so a second quick tap already finds it set.
  const opening = useRef(false)
  const whenOnTop = useWhenOnTop()
  return async (ask: AskBank, onAsk?: () => void) => {
    if (!userId) return navigateTo('/pages/login/login')
    if (opening.current) return
    opening.current = true
    showLoading()
    // Runs only for a request that is really sent, not for a tap that was ignored.
    onAsk?.()
    // A failure and an empty address both end in the same toast.
    const address = await dataOf(ask({ mobile: phone })).catch(() => undefined)
    opening.current = false
    endLoading()
    if (address) whenOnTop(() => navigateToWeb(address))
    else showToast('请求异常，请稍后再试')
  }
}
