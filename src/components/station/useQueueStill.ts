/*
 * Loads the queue picture of a station in two steps, the last stored one and then a fresh one, and
 * remembers which station it belongs to.
 */
import { useState } from 'react'
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { lastStill, queryFactoryStationApi, queryFactoryStationPhotoApi } from '@/api/stationFinder'
import { useLoad } from '@/loading/useLoad'
import { retryFailed } from '@/platform/retries'

/** Shows the service's last picture first, because a new one takes a while. */
export function useQueueStill(factoryId: Id | undefined) {
  const [still, setStill] = useState<{ of: Id; url?: string }>()
  const { settled, reload } = useLoad(factoryId || undefined, async left => {
    const of = factoryId as Id
    const camera = await dataOf(queryFactoryStationApi({ factoryId: of }))
    // Checked after each wait, so an answer that arrives too late doesn't overwrite the state.
    if (left()) return
    // On a reload the picture already shown stays, rather than falling back to an older one.
    setStill(known => ({ of, url: (known?.of === of && known.url) || lastStill(camera) }))
    if (!camera?.id) return
    const fresh = await dataOf(queryFactoryStationPhotoApi(camera))
    if (!left() && fresh?.picUrl) setStill({ of, url: fresh.picUrl })
  })
  // Hides the previous station's picture as soon as factoryId changes.
  const known = still?.of === factoryId ? still : undefined
  function refresh() {
    retryFailed()
    reload()
  }
  return { url: known?.url, isLoading: !known && !settled, isRefreshing: !settled, reload, refresh }
}
