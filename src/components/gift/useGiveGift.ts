import { useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import type { IGiftInfo } from '@/api/gifts'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { showToast } from '@/platform/dialogs'
import { useIsOnTop } from '@/platform/page'
import { giftAddress } from './giftAddress'

/**
 * For a button that puts a gift into a chat of the driver's choice; `busy` from the tap until the chat opens. `give`
 * completes with whether WeChat reports the gift as sent, which it keeps to itself when the driver stays in the chat.
 */
export function useGiveGift() {
  const [busy, setBusy] = useState(false)
  const running = useRef(false)
  const isOnTop = useIsOnTop()
  async function give({ orderId, picUrl }: Pick<IGiftInfo, 'orderId' | 'picUrl'>) {
    if (running.current) return false
    running.current = true
    setBusy(true)
    const path = await giftAddress(orderId).catch(failure => void showToast(failureText(failure)))
    running.current = false
    setBusy(false)
    if (!path || !isOnTop()) return false
    return shareWeChatMiniProgram({ title: '👇查收这份礼物', path, thumbImageUrl: picUrl })
  }
  return { busy, give }
}
