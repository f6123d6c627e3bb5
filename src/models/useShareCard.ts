import { useRef } from 'react'
import { failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'
import { type Card, shareWeChatMiniProgram } from './shareCard'

/**
 * Puts something into a chat of the driver's choice, whose card the service has to help with: once for several taps, and
 * not over another page. Completes with whether WeChat reports it as sent, which it keeps to itself when the driver stays
 * in the chat.
 */
export function useShareCard<Subject>(makeCard: (subject: Subject) => Promise<Card>) {
  const isMaking = useRef(false)
  const isOnTop = useIsOnTop()
  return async (subject: Subject) => {
    if (isMaking.current) return false
    isMaking.current = true
    const card = await makeCard(subject).catch(failure => void showToast(failureText(failure)))
    isMaking.current = false
    return !!card && isOnTop() && shareWeChatMiniProgram(card)
  }
}
