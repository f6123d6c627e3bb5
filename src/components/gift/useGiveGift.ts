/*
 * Prepares a share card for a gift: `give` fetches an address for the order, and `busy` is true
 * while that fetch runs.
 */
import { useState } from 'react'
import type { IGiftInfo } from '@/api/gifts'
import { useShareCard } from '@/models/useShareCard'
import { giftAddress } from './giftAddress'

export function useGiveGift() {
  const [busy, setBusy] = useState(false)
  const give = useShareCard(async ({ orderId, picUrl }: Pick<IGiftInfo, 'orderId' | 'picUrl'>) => {
    setBusy(true)
    // `finally` also clears `busy` after a failure, and the failure still reaches `useShareCard`.
    const path = await giftAddress(orderId).finally(() => setBusy(false))
    return { title: '👇查收这份礼物', path, thumbImageUrl: picUrl }
  })
  return { busy, give }
}
