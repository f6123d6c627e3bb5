import { useState } from 'react'
import { FileGone, ImportFailed } from '@/platform/appFiles'
import { newVersion, openAnew } from '@/platform/newVersion'
import { retryFailed } from '@/platform/retries'
import { usePoll } from '@/platform/timing'
import { useRetry } from './useRetry'

/** In milliseconds. After a short gap in the network, the browser sends no event. */
const AGAIN = 4000

/**
 * Fetches a part of the app when it is first needed, and again until its files have come. The page shows `loss`
 * meanwhile.
 */
export function useModule<Module>(fetchIt: () => Promise<Module>, isNeeded = true) {
  const [{ module, failure }, settle] = useState<{ module?: Module; failure?: unknown }>({})
  const isGone = failure instanceof FileGone
  const isLost = !!failure && !isGone
  const attempt = () =>
    fetchIt().then(
      module => settle({ module }),
      failure => settle({ failure }),
    )
  usePoll(attempt, isNeeded && !module && !isGone ? AGAIN : null)
  useRetry(isLost, attempt)
  function retry() {
    settle({})
    retryFailed()
  }
  if (isGone) return { loss: { cause: 'replaced', ...newVersion } as const }
  const run = failure instanceof ImportFailed ? () => openAnew(failure.files) : retry
  if (isLost) return { loss: { cause: 'offline', title: '网络异常', action: { text: '重试', run } } as const }
  return { module }
}
