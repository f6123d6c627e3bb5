import { useRef } from 'react'
import { failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'
import { type Card, shareWeChatMiniProgram } from './shareCard'

/**
 * The service makes the card first, which takes a moment: further taps are ignored, and nothing opens if the driver has
 * left the page. Returns whether WeChat says that the card was sent; it doesn't say so if the driver stays in WeChat.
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
