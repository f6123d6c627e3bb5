import { useRef, useState } from 'react'
import type { IGiftInfo } from '@/api/gifts'
import { giveGift } from './giveGift'

/** For a button that gives a gift away: `busy` from the tap until the chat has the card, or doesn't get it. */
export function useGiveGift() {
  const [busy, setBusy] = useState(false)
  const running = useRef(false)
  async function give(gift: Pick<IGiftInfo, 'orderId' | 'picUrl'>) {
    if (running.current) return false
    running.current = true
    setBusy(true)
    const sent = await giveGift(gift)
    running.current = false
    setBusy(false)
    return sent
  }
  return { busy, give }
}
