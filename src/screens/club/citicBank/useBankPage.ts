/*
 * Gives a page one function that asks for a bank address, showing a loading sign meanwhile, and
 * then opens it or says that it failed.
 */
import { useRef } from 'react'
import type { Answer } from '@/api/answer'
import { dataOf } from '@/api/answer'
import { getState } from '@/models/storeFactory'
import { withDriver } from '@/models/withDriver'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'

type AskBank = (query: { mobile: string }) => Promise<Answer<string | null>>

/** The service makes the address of the bank's page from the driver's phone number. */
export function useBankPage() {
  // A ref changes at once, so a second tap is stopped even before the next render.
  const opening = useRef(false)
  const whenOnTop = useWhenOnTop()

  async function open(ask: AskBank, onAsk?: () => void) {
    if (opening.current) return
    opening.current = true
    const endLoading = showLoading()
    onAsk?.()
    // A failure becomes undefined, so the flag and the loading sign are cleared either way.
    const address = await dataOf(ask({ mobile: getState().userModel.userInfo.phone ?? '' })).catch(() => undefined)
    opening.current = false
    endLoading()
    if (address) whenOnTop(() => navigateToWeb(address))
    else showToast('请求异常，请稍后再试')
  }
  return (ask: AskBank, onAsk?: () => void) => withDriver(() => open(ask, onAsk))
}
