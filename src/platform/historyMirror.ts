import type { Page } from './pageStack'

interface Stack {
  getPages: () => Page[]
  /** The browser has gone back from the top page. */
  leave: () => void
  reopen: (address: string) => void
}

interface Entry {
  /** Position in the browser's history, counted from the app's first entry. */
  index: number
}

const LOST = 500
const NOBODY = 0

export const addressInBar = () => location.hash.slice(1)

/** Moves from page to page, however many entries web pages in frames have put between them. */
function go(steps: number) {
  // a browser without this makes those steps one by one
  const { navigation } = window as Partial<Window>
  const target = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps]
  if (target) navigation?.traverseTo(target.key).committed?.catch(() => undefined)
  else history.go(steps)
}

/**
 * Keeps one history entry for each open page, so that the browser's back and forward work on pages. The stack changes
 * at once; the history, whose moves take a while, follows.
 */
export function mirrorInHistory({ getPages, leave, reopen }: Stack) {
  const { history } = window
  /** Which page each entry was written for. */
  const written = new Map<number, number>()
  /** Where the browser stands, and the entry of the first page. */
  let at = 0
  let first = 0
  let arrived: (() => void) | undefined
  let settling = false

  const write = (index: number, page: Page, how: 'pushState' | 'replaceState') => {
    history[how]({ index } satisfies Entry, '', `#${page.address}`)
    written.set(index, page.key)
    at = index
  }

  const forget = (from: number) => {
    for (const index of written.keys()) if (index >= from) written.delete(index)
  }

  const move = (steps: number) =>
    new Promise<void>(resolve => {
      arrived = resolve
      // nobody tells of a step that only a frame has made
      setTimeout(resolve, LOST)
      go(steps)
    })

  /** An entry from before a reload, or one that the driver has gone forward to, takes whatever page lies there now. */
  const fits = (index: number, page?: Page) => !!page && (written.get(index) ?? page.key) === page.key

  /** Brings the history one step nearer to the pages; true when both agree. */
  async function approach() {
    const pages = getPages()
    const here = pages[at - first]
    let right = first - 1
    while (right < at && fits(right + 1, pages[right + 1 - first])) right += 1
    // a page's entry is never written over: web pages in its frame may have left theirs behind it
    if (right !== at) await move(right - at)
    else if (here && !written.has(at)) write(at, here, 'replaceState')
    else {
      const next = pages[at + 1 - first]
      if (!next) return true
      // an entry that back has just left is still there
      if (written.get(at + 1) === next.key) await move(1)
      else {
        forget(at + 1)
        write(at + 1, next, 'pushState')
      }
    }
    return false
  }

  async function settle() {
    if (settling || getPages().length === 0) return
    settling = true
    // more than all entries need; where the browser makes no step, none is asked for again and again
    let steps = history.length + 2 * getPages().length
    try {
      while (steps-- > 0 && !(await approach()));
    } finally {
      settling = false
    }
  }

  addEventListener('popstate', ({ state }: PopStateEvent) => {
    const entry = state as Entry | null
    const ownMove = arrived
    arrived = undefined
    ownMove?.()
    // an address typed or followed by hand makes an entry of its own
    if (!entry) {
      const address = addressInBar()
      at += 1
      forget(at)
      history.replaceState({ index: at } satisfies Entry, '')
      if (address) reopen(address)
      return settle()
    }
    const from = at
    at = entry.index
    if (!ownMove && at < from) leave()
    if (!ownMove && at > from) {
      written.delete(at)
      reopen(addressInBar())
    }
    settle()
  })

  return {
    settle,
    /** The address of an open page has changed: its entry is written anew once the browser stands there. */
    renew(page: number) {
      for (const [index, key] of written) if (key === page) written.delete(index)
      settle()
    },
    /** Finds out where the browser stands; so many pages will lie below the one that its address names. */
    start(below: number) {
      const entry = history.state as Entry | null
      // a reload in the middle of the start may have kept the number without the entries below it
      const place = (window as Partial<Window>).navigation?.currentEntry?.index ?? entry?.index ?? 0
      if (entry && entry.index > below && place >= entry.index) {
        at = entry.index
        first = at - below
        // written anew, so that nothing remains of what its frame showed before the reload
        written.set(at, NOBODY)
      } else {
        // one entry below the first page catches the back that would leave the app
        history.replaceState({ index: 0 } satisfies Entry, '')
        at = 0
        first = 1
      }
    },
  }
}
