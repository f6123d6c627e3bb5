import type { Page } from './pageStack'

interface Stack {
  getPages: () => Page[]
  leave: () => void
  reopen: (address: string) => void
}

interface Entry {
  index: number
}

const LOST = 500
const NOBODY = 0

export const addressInBar = () => location.hash.slice(1)

/** Web pages in frames may have added entries between two pages; they are skipped. */
function go(steps: number) {
  // browsers without this interface count the entries in between as steps
  const { navigation } = window as Partial<Window>
  const target = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps]
  if (target) navigation?.traverseTo(target.key).committed?.catch(() => undefined)
  else history.go(steps)
}

/** Gives each open page an entry in the browser's history, which follows later because its moves take a while. */
export function mirrorInHistory({ getPages, leave, reopen }: Stack) {
  const { history } = window
  const written = new Map<number, number>()
  /** The entry where the browser stands, and the entry of the first page. */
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
      // the browser reports no step that changed only a frame
      setTimeout(resolve, LOST)
      go(steps)
    })

  /** Entries from before a reload, and those that the driver has gone forward to, fit any page. */
  const fits = (index: number, page?: Page) => !!page && (written.get(index) ?? page.key) === page.key

  async function approach() {
    const pages = getPages()
    const here = pages[at - first]
    let right = first - 1
    while (right < at && fits(right + 1, pages[right + 1 - first])) right += 1
    // the entry of another page isn't overwritten: web pages in its frame may have left entries behind it
    if (right !== at) await move(right - at)
    else if (here && !written.has(at)) write(at, here, 'replaceState')
    else {
      const next = pages[at + 1 - first]
      if (!next) return true
      // after going back, the entry that was left still exists
      if (written.get(at + 1) === next.key) await move(1)
      else {
        forget(at + 1)
        write(at + 1, next, 'pushState')
      }
    }
    return false
  }

  async function settle() {
    if (settling) return
    settling = true
    // more steps than all entries need: a browser that refuses to move must not be asked for ever
    let steps = history.length + 2 * getPages().length
    try {
      while (getPages().length > 0 && steps-- > 0 && !(await approach()));
    } finally {
      settling = false
    }
  }

  addEventListener('popstate', ({ state }: PopStateEvent) => {
    const entry = state as Entry | null
    const ownMove = arrived
    arrived = undefined
    ownMove?.()
    // an address that the driver has typed or followed makes an entry of its own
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
    renew(page: number) {
      for (const [index, key] of written) if (key === page) written.delete(index)
      settle()
    },
    /** `below` is the number of pages under the one that the address names. */
    start(below: number) {
      const entry = history.state as Entry | null
      // after a reload during the start, the entry may have its number although the entries below it are missing
      const place = (window as Partial<Window>).navigation?.currentEntry?.index ?? entry?.index ?? 0
      if (entry && entry.index > below && place >= entry.index) {
        at = entry.index
        first = at - below
        // writing this entry again removes what the page's frame showed before the reload
        written.set(at, NOBODY)
      } else {
        // one entry below the first page catches the press of back that would leave the app
        history.replaceState({ index: 0 } satisfies Entry, '')
        at = 0
        first = 1
      }
    },
  }
}
