import { useEffect, useMemo, useState } from 'react'
import { useLatest } from '@/platform/page'
import { blank, createPager, type KeyOf, type ListState, type LoadPage } from './pager'

interface Options<Item> {
  pageSize?: number
  /** Needed when the list grows at its head or is read again. */
  keyOf?: KeyOf<Item>
  /** Items may vanish while the driver scrolls, for example favourites that the driver removes. */
  mayShrink?: boolean
  /** What the list shows, such as the id of a tab. When it changes, an empty list starts. */
  of?: unknown
  ready?: boolean
}

export interface PagedList {
  items: unknown[]
  status: ListState<unknown>['status']
  refreshing: boolean
  failure?: unknown
  loadNext: () => Promise<void>
  refresh: () => Promise<void>
}

/** `load` throws when the service has refused. A page with too few items is the last one. */
export function usePagedList<Item>(load: LoadPage<Item>, options: Options<Item> = {}) {
  const { pageSize = 10, keyOf = item => item, mayShrink = false, of, ready = true } = options
  const [state, setState] = useState<ListState<Item>>(blank)
  const latestLoad = useLatest(load)
  const latestKey = useLatest(keyOf)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject starts another list
  const pager = useMemo(
    () => createPager(latestLoad, pageSize, latestKey, mayShrink, setState),
    [pageSize, mayShrink, of, ready],
  )

  // set while rendering, not in an effect: otherwise the new list would be drawn once with the old items
  const [known, setKnown] = useState(pager)
  if (known !== pager) {
    setKnown(pager)
    setState(blank)
  }

  useEffect(() => {
    if (!ready) return
    pager.loadNext()
    return pager.stop
  }, [pager, ready])

  const { loadNext, refresh, reread, change } = pager
  return {
    ...state,
    loadNext,
    refresh,
    /** Reads the first page again, and each page with an item that may have changed. A failure changes nothing. */
    reread,
    change,
  }
}
