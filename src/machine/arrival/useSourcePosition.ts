/*
 * Gives a page the position that `useLocation` holds, in the field names that the API records use,
 * and a `locate` that asks the phone for a new one. A new position is remembered and also handed
 * to the caller through the promise.
 */
import { useCallback } from 'react'
import type { SourcePosition } from '@/api/records'
import { getLocation } from '@/platform/location'
import { useIsOnTop, useLatest } from '@/platform/page'
import { useLocation } from '@/platform/useLocation'

interface Texts {
  reason: string
  explainFailure: () => void
}

export function useSourcePosition({ reason, ...texts }: Texts) {
  const [{ lat, lng }, remember] = useLocation()
  const explainFailure = useLatest(texts.explainFailure)
  const isOnTop = useIsOnTop()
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
            // A quiet call, or a page that is no longer on top, gets no explanation. The promise
            // still resolves, with undefined, so callers have to handle a missing position rather
            // than a rejection.
            if (!quiet && isOnTop()) explainFailure()
            resolve(undefined)
          },
        })
      }),
    [reason, remember, explainFailure, isOnTop],
  )
  return { position: { sourceLongitude: lng, sourceLatitude: lat } satisfies SourcePosition, locate }
}
