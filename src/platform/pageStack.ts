import { createStore } from 'zustand/vanilla'
import { pages } from '@/constants/pages'
import { pageAddress, type Query, readQuery } from '@/utils/query'
import { addressInBar, mirrorInHistory } from './historyMirror'

export interface Page {
  /** Tells two openings of one path apart. */
  key: number
  /** The page's path with its leading "/". */
  path: string
  params: Record<string, string>
  /** Path and query, as the browser's address shows them. */
  address: string
  title?: string
  textColor?: string
  headerColor?: string
}

let lastKey = 0
let presentAddress = (address: string) => address

export function createPage(named: string): Page {
  const address = presentAddress(named)
  const [path = '', query = ''] = address.split(/\?(.*)/s)
  return {
    key: ++lastKey,
    path: path.startsWith('/') ? path : `/${path}`,
    params: readQuery(query),
    address: `${address.startsWith('/') ? '' : '/'}${address}`,
  }
}

export const pageStack = createStore<{ pages: Page[] }>(() => ({ pages: [] }))

export const getCurrentPages = () => pageStack.getState().pages
export const topPage = (): Page | undefined => getCurrentPages().at(-1)

const setPages = (pages: Page[]) => {
  pageStack.setState({ pages })
  mirror().settle()
}

export const openPage = (address: string) => setPages([...getCurrentPages(), createPage(address)])

export const replacePage = (address: string) => setPages([...getCurrentPages().slice(0, -1), createPage(address)])

export const popPages = (count: number) =>
  setPages(getCurrentPages().slice(0, Math.max(1, getCurrentPages().length - count)))

/** Leaves the first page and the new one. */
export const openAboveFirst = (address: string) => setPages([...getCurrentPages().slice(0, 1), createPage(address)])

export const changePage = (key: number | undefined, change: Partial<Page>) =>
  pageStack.setState(({ pages }) => ({ pages: pages.map(page => (page.key === key ? { ...page, ...change } : page)) }))

export const changeTopPage = (change: Partial<Page>) => changePage(topPage()?.key, change)

/** Gives an open page another query in its place. */
export function changeQuery(page: Page, query: Query) {
  const { params, address } = createPage(pageAddress(page.path, query))
  changePage(page.key, { params, address })
  mirror().renew(page.key)
}

/** Whether the browser has gone back already: it has when the driver used the browser's own back. */
type BackRun = (gone: boolean) => void

interface BackAction {
  run: BackRun
  page?: number
}

const backActions: BackAction[] = []

/** While held, the action takes every press of back: for the whole app, or only while the page is on top. */
export function holdBack(run: BackRun, page?: number) {
  const action = { run, page }
  backActions.push(action)
  return () => {
    backActions.splice(backActions.indexOf(action), 1)
  }
}

/** Closes what is open, else leaves the page. */
function goBack(gone: boolean) {
  const held = backActions.findLast(({ page }) => page === undefined || page === topPage()?.key)
  if (held) held.run(gone)
  else popPages(1)
}

/** The header's arrow and the phone's back key. */
export const pressBack = () => goBack(false)

let made: ReturnType<typeof mirrorInHistory> | undefined

/** Made when the first page opens: the build draws parts of pages where there is no browser. */
function mirror() {
  made ??= mirrorInHistory({ getPages: getCurrentPages, leave: () => goBack(true), reopen: openPage })
  return made
}

/**
 * Opens the page that the browser's address names, with the main page below it. `present` knows what has become of
 * addresses that are named no more.
 */
export function startPageStack(present = presentAddress) {
  presentAddress = present
  const address = addressInBar()
  const stack = address ? [createPage(address)] : []
  if (stack[0]?.path !== pages.main()) stack.unshift(createPage(pages.main()))
  mirror().start(stack.length - 1)
  setPages(stack)
}
