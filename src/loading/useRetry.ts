import { useEffect } from 'react'
import { useLatest } from '@/platform/page'
import { pictureTries } from '@/platform/pictureTries'

/** What has failed is tried again together with the pictures: once the network is back, or when the driver asks. */
export function useRetry(failed: boolean, retry: () => void) {
  const latest = useLatest(retry)
  useEffect(() => (failed ? pictureTries.subscribe(() => latest()) : undefined), [failed, latest])
}
