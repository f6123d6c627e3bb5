/*
 * Speaks the warning for a wash under way once per order. The id is stored in the callback given
 * to say, and an order whose id is already stored stays silent.
 */
import { useEffect } from 'react'
import { getStorage, setStorage } from '@/platform/storage'
import { type useVoicePrompt, warningPrompt } from '@/running/useVoicePrompt'

/**
 * Holds a single id, so the next order's warning overwrites it.
 */
const WARNED = 'playWarnOrderId'

export function useServingWarning(orderId: string, isWashing: boolean, say: ReturnType<typeof useVoicePrompt>) {
  useEffect(() => {
    if (isWashing && getStorage(WARNED) !== orderId) say(warningPrompt(), () => setStorage(WARNED, orderId))
  }, [orderId, isWashing, say])
}
