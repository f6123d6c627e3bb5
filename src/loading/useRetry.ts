import { useEffect } from 'react'
import { useLatest } from '@/platform/page'
import { pictureTries } from '@/platform/pictureTries'

/** Tries again once the network or a late login is there, or when the driver refreshes the page. */
export function useRetry(failed: boolean, retry: () => void) {
  const latest = useLatest(retry)
  useEffect(() => (failed ? pictureTries.subscribe(() => latest()) : undefined), [failed, latest])
}
