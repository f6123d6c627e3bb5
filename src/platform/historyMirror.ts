import type { Page } from './pageStack'

interface Stack {
  getPages: () => Page[]
  pressBack: () => void
  reopen: (address: string) => void
}

interface Entry {
  /** Position in the browser's history, counted from the app's first entry. */
  index: number
}

const LOST = 500

export const addressInBar = () => location.hash.slice(1)

/**
 * Keeps one history entry for each open page, so that the browser's back and forward work on pages. The stack changes
 * at once; the history, whose moves take a while, follows.
 */
export function mirrorInHistory({ getPages, pressBack, reopen }: Stack) {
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

  const move = (steps: number) =>
    new Promise<void>(resolve => {
      const lost = setTimeout(resolve, LOST)
      arrived = () => {
        clearTimeout(lost)
        resolve()
      }
      history.go(steps)
    })

  /** Brings the history one step nearer to the pages; true when both agree. */
  async function approach() {
    const pages = getPages()
    const wanted = first + pages.length - 1
    if (at > wanted) await move(wanted - at)
    else if (at < wanted) {
      const next = pages[at + 1 - first]
      // an entry that back has just left is still there
      if (written.get(at + 1) === next.key) await move(1)
      else {
        for (const index of written.keys()) if (index > at) written.delete(index)
        write(at + 1, next, 'pushState')
      }
    } else {
      const top = pages[pages.length - 1]
      if (written.get(at) !== top.key) write(at, top, 'replaceState')
      return true
    }
    return false
  }

  async function settle() {
    if (settling || getPages().length === 0) return
    settling = true
    try {
      while (!(await approach()));
    } finally {
      settling = false
    }
  }

  addEventListener('popstate', ({ state }: PopStateEvent) => {
    const entry = state as Entry | null
    // an address typed or followed by hand makes an entry of its own
    if (!entry) {
      const address = addressInBar()
      at += 1
      history.replaceState({ index: at } satisfies Entry, '')
      if (address) reopen(address)
      return settle()
    }
    const from = at
    at = entry.index
    if (arrived) {
      arrived()
      arrived = undefined
    } else if (at < from) pressBack()
    else if (at > from) reopen(addressInBar())
    settle()
  })

  return {
    settle,
    /** Finds out where the browser stands; so many pages will lie below the one that its address names. */
    start(below: number) {
      const entry = history.state as Entry | null
      if (entry && entry.index > below) {
        at = entry.index
        first = at - below
      } else {
        // one entry below the first page catches the back that would leave the app
        history.replaceState({ index: 0 } satisfies Entry, '')
        at = 0
        first = 1
      }
    },
  }
}
