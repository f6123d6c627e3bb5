import { useCallback } from 'react'
import type { SourcePosition } from '@/api/records'
import { getLocation } from '@/platform/location'
import { useIsOnTop, useLatest } from '@/platform/page'
import { useLocation } from '@/platform/useLocation'

interface Texts {
  /** Why the app wants to know. */
  reason: string
  /** Tells the driver that the phone doesn't say where they are. */
  explainFailure: () => void
}

/** The driver's position, as the bays and fuel lanes take it, and a function that finds it out anew. */
export function useSourcePosition({ reason, ...texts }: Texts) {
  const [{ lat, lng }, remember] = useLocation()
  const explainFailure = useLatest(texts.explainFailure)
  const isOnTop = useIsOnTop()
  /** Completes with nothing where the phone doesn't tell; the driver hears why unless the page can do without. */
  const locate = useCallback(
    ({ quiet = false } = {}) =>
      new Promise<SourcePosition | undefined>(resolve => {
        getLocation({
          permissionDesc: { title: '位置权限使用说明', content: reason },
          success({ latitude, longitude }) {
            remember({ lat: latitude, lng: longitude })
            resolve({ sourceLongitude: longitude, sourceLatitude: latitude })
          },
          error() {
            if (!quiet && isOnTop()) explainFailure()
            resolve(undefined)
          },
        })
      }),
    [reason, remember, explainFailure, isOnTop],
  )
  return { position: { sourceLongitude: lng, sourceLatitude: lat } satisfies SourcePosition, locate }
}
