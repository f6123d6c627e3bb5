import { useEffect } from 'react'
import { useLatest } from '@/platform/page'
import { retries } from '@/platform/retries'

/** Tries again once the network or a late login is there, or when the driver refreshes the page. */
export function useRetry(failed: boolean, retry: () => void) {
  const latest = useLatest(retry)
  useEffect(() => (failed ? retries.subscribe(() => latest()) : undefined), [failed, latest])
}
