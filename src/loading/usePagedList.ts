import { useEffect, useMemo, useState } from 'react'
import { showToast } from '@/platform/dialogs'
import { useLatest } from '@/platform/page'

export interface PageQuery {
  page: number
  pageSize: number
}

interface State<Item> {
  items: Item[]
  /** `more` stands for a list that waits for its next page to be asked for. */
  status: 'more' | 'loading' | 'failed' | 'end'
  refreshing: boolean
}

const blank = { items: [], status: 'loading', refreshing: false } as const satisfies State<never>

type Load<Item> = (query: PageQuery) => Promise<Item[] | undefined>

type KeyOf<Item> = (item: Item) => unknown

/** What arrives between two pages pushes the last item of the first one onto the second one, too. */
const withoutDoubles = <Item>(items: Item[], keyOf: KeyOf<Item>) => [
  ...new Map(items.map(item => [keyOf(item), item])).values(),
]

function createPager<Item>(
  load: Load<Item>,
  pageSize: number,
  keyOf: KeyOf<Item>,
  show: (change: (known: State<Item>) => State<Item>) => void,
) {
  let asking = false
  let page = 0
  let ended = false
  let stopped = false
  /** Tells whether an answer still belongs to the list that is shown. */
  let turn = 0

  const patch = (change: Partial<State<Item>>) => show(known => ({ ...known, ...change }))

  const settle = () => patch({ refreshing: false, status: page === 0 ? 'failed' : ended ? 'end' : 'more' })

  /** From the first page on, what arrives takes the place of what is shown; any other page follows it. */
  async function ask(first: number, last: number, onFailure: () => void) {
    turn += 1
    const mine = turn
    asking = true
    const wanted = Array.from({ length: last - first + 1 }, (_, index) => first + index)
    const pages = Promise.all(wanted.map(one => load({ page: one, pageSize })))
    const answers: (Item[] | undefined)[] = await pages.catch(() => [])
    if (mine !== turn) return
    asking = false
    const found = answers.filter((answer): answer is Item[] => !!answer)
    if (found.length < wanted.length) return onFailure()
    page = last
    ended = (found.at(-1) ?? []).length < pageSize
    const status = ended ? 'end' : 'more'
    show(({ items }) => ({
      items: withoutDoubles([...(first === 1 ? [] : items), ...found.flat()], keyOf),
      status,
      refreshing: false,
    }))
  }

  async function loadNext() {
    if (ended) return
    // the end of a reading that is under way changes this status, and the view asks again
    patch({ status: 'loading' })
    if (!asking) await ask(page + 1, page + 1, () => patch({ status: 'failed' }))
  }

  return {
    loadNext,
    async refresh() {
      patch({ refreshing: true })
      await ask(1, 1, () => {
        settle()
        showToast('刷新失败，请稍后再试')
      })
    },
    reread: () => (page === 0 ? loadNext() : ask(1, page, settle)),
    /** For what was done to items that are shown: read, removed, … It comes to nothing once another list is shown. */
    change(update: (items: Item[]) => Item[]) {
      if (!stopped) show(known => ({ ...known, items: update(known.items) }))
    },
    stop() {
      turn += 1
      stopped = true
    },
  }
}

interface Options<Item> {
  pageSize?: number
  /** Names an item, for a list that grows at its head. */
  keyOf?: KeyOf<Item>
  /** What the list shows, such as the id of a tab: another one starts an empty list. */
  of?: unknown
  /** False holds the first page back, until its query is known. */
  ready?: boolean
}

/** What a scrolling view needs to know of its list. */
export interface PagedList {
  items: unknown[]
  status: State<unknown>['status']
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
  const { pageSize = 10, keyOf = item => item, of, ready = true } = options
  const [state, setState] = useState<State<Item>>(blank)
  const latestLoad = useLatest(load)
  const latestKey = useLatest(keyOf)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject starts another list
  const pager = useMemo(() => createPager(latestLoad, pageSize, latestKey, setState), [pageSize, of, ready])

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
    /** Brings all that is shown up to date: the driver keeps their place, and a failure changes nothing. */
    reread,
    change,
  }
}
