import { failureText } from '@/api/answer'
import { showToast } from '@/platform/dialogs'

export interface PageQuery {
  page: number
  pageSize: number
}

export interface ListState<Item> {
  items: Item[]
  status: 'more' | 'loading' | 'failed' | 'end'
  refreshing: boolean
  failure?: unknown
}

export const blank = { items: [], status: 'loading', refreshing: false } as const satisfies ListState<never>

export type LoadPage<Item> = (query: PageQuery) => Promise<Item[]>

export type KeyOf<Item> = (item: Item) => unknown

/** A new item that arrives between two pages pushes the last item of the first page onto the second one as well. */
const withoutDoubles = <Item>(items: Item[], keyOf: KeyOf<Item>) => [
  ...new Map(items.map(item => [keyOf(item), item])).values(),
]

export function createPager<Item>(
  load: LoadPage<Item>,
  pageSize: number,
  keyOf: KeyOf<Item>,
  mayShrink: boolean,
  show: (state: ListState<Item>) => void,
) {
  let state: ListState<Item> = blank
  let asking = false
  let page = 0
  let ended = false
  let stopped = false
  let turn = 0

  function patch(change: Partial<ListState<Item>>) {
    if (stopped) return
    state = { ...state, ...change }
    show(state)
  }

  const statusNow = () => (page === 0 ? 'failed' : ended ? 'end' : 'more')
  const settle = (failure: unknown) => patch({ refreshing: false, status: statusNow(), failure })
  const hold = (items: Item[]) => patch({ items: withoutDoubles(items, keyOf), refreshing: false, status: statusNow() })

  async function ask(wanted: number[], onFailure: (failure: unknown) => void) {
    turn += 1
    const mine = turn
    asking = true
    const [answer] = await Promise.allSettled([Promise.all(wanted.map(one => load({ page: one, pageSize })))])
    if (mine !== turn) return undefined
    asking = false
    if (answer.status === 'fulfilled') return answer.value
    onFailure(answer.reason)
    return undefined
  }

  /** Items that vanished have moved the others up: the earlier pages are read again until nothing is missing. */
  async function askForNext() {
    const known = new Set(state.items.map(keyOf))
    const fail = (failure: unknown) => patch({ status: 'failed', failure })
    let first = mayShrink ? Math.max(page, 1) : page + 1
    let found = await ask(first > page ? [first] : [first, page + 1], fail)
    while (found && first > 1 && mayShrink && !found[0]?.some(item => known.has(keyOf(item)))) {
      first -= 1
      const before: Item[][] | undefined = await ask([first], fail)
      found = before && [...before, ...found]
    }
    return found
  }

  async function loadNext() {
    if (ended) return
    // does nothing more while the pager is reading: the status changes at its end, and the view asks again
    patch({ status: 'loading' })
    if (asking) return
    const found = await askForNext()
    if (!found) return
    page += 1
    ended = (found.at(-1)?.length ?? 0) < pageSize
    hold([...state.items, ...found.flat()])
  }

  const lastKey = (items: Item[]) => items.slice(-1).map(keyOf)[0]

  function renew(number: number, found: Item[]) {
    const { items } = state
    const from = (number - 1) * pageSize
    const keys = new Set(found.map(keyOf))
    // new items at the head have pushed the others on; how far can be told only by an item that was there before
    const to = number > 1 ? from + pageSize : items.findLastIndex(item => keys.has(keyOf(item))) + 1 || items.length
    const isLast = found.length < pageSize
    const renewed = [...items.slice(0, from), ...found, ...(isLast ? [] : items.slice(to))]
    ended = isLast || (ended && lastKey(renewed) === lastKey(items))
    page = Math.max(1, Math.floor(renewed.length / pageSize))
    hold(renewed)
  }

  async function reread(mayHaveChanged: (item: Item) => boolean = () => true) {
    if (page === 0) return loadNext()
    const [head] = (await ask([1], settle)) ?? []
    if (!head) return
    renew(1, head)
    const changed = state.items.flatMap((item, index) => (mayHaveChanged(item) ? Math.floor(index / pageSize) + 1 : []))
    const others = [...new Set(changed)].filter(number => number > 1)
    const found = others.length > 0 ? await ask(others, settle) : undefined
    found?.forEach((items, index) => {
      renew(others[index] as number, items)
    })
  }

  return {
    loadNext,
    async refresh() {
      patch({ refreshing: true })
      const [found] =
        (await ask([1], failure => {
          settle(failure)
          showToast(failureText(failure, '刷新失败，请稍后再试'))
        })) ?? []
      if (!found) return
      page = 1
      ended = found.length < pageSize
      hold(found)
    },
    reread,
    /** Does nothing once another list is shown. */
    change: (update: (items: Item[]) => Item[]) => patch({ items: update(state.items) }),
    stop() {
      turn += 1
      stopped = true
    },
  }
}
