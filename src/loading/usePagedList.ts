import { useEffect, useMemo, useState } from 'react'
import { useLatest } from '@/platform/page'
import { blank, createPager, type KeyOf, type ListState, type Load } from './pager'

interface Options<Item> {
  pageSize?: number
  /** Names an item, for a list that grows at its head or is read again. */
  keyOf?: KeyOf<Item>
  /** Others of its items may vanish while the driver reads on, such as those that they take away themselves. */
  mayShrink?: boolean
  /** What the list shows, such as the id of a tab: another one starts an empty list. */
  of?: unknown
  /** False holds the first page back, until its query is known. */
  ready?: boolean
}

/** What a scrolling view needs to know of its list. */
export interface PagedList {
  items: unknown[]
  status: ListState<unknown>['status']
  refreshing: boolean
  /** Dropped while a page is out, and at the end. */
  loadNext: () => Promise<void>
  /** Starts again at the first page; the old items stay until it has arrived. */
  refresh: () => Promise<void>
}

/**
 * A list that arrives page by page. `load` completes with the items of one page, or with nothing when the service
 * refused; a failed page is asked for again. A page with fewer items than asked for is the last one.
 */
export function usePagedList<Item>(load: Load<Item>, options: Options<Item> = {}) {
  const { pageSize = 10, keyOf = item => item, mayShrink = false, of, ready = true } = options
  const [state, setState] = useState<ListState<Item>>(blank)
  const latestLoad = useLatest(load)
  const latestKey = useLatest(keyOf)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject starts another list
  const pager = useMemo(
    () => createPager(latestLoad, pageSize, latestKey, mayShrink, setState),
    [pageSize, mayShrink, of, ready],
  )

  // at once: what draws the new list can't draw the old items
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
    /**
     * For who comes back: reads the first page, and each one with an item that may have changed. The driver keeps their
     * place, and a failure changes nothing.
     */
    reread,
    change,
  }
}
