/*
 * Holds the open pages, the last one on top, and decides what going back means. Functions that add
 * or remove pages pass through `setPages`, which stores the new list and then lets the browser's
 * history mirror settle. Changes to a single page skip that step, except a new query, which renews
 * the page's entry. `startPageStack` comes first, since it sets how addresses are presented.
 */
import { createStore } from 'zustand/vanilla'
import { pages } from '@/constants/pages'
import { pageAddress, type Query, readQuery } from '@/utils/query'
import { addressInBar, mirrorInHistory } from './historyMirror'

export interface Page {
  /**
   * Counts up and is never reused, so two pages with the same address stay distinct.
   */
  key: number
  path: string
  params: Record<string, string>
  address: string
  title?: string
  textColor?: string
  headerColor?: string
  /** How many bars on this page lead to a machine at work, or stop it. */
  machineBars?: number
}

let lastKey = 0
let presentAddress = (address: string) => address

export function createPage(named: string): Page {
  const address = presentAddress(named)
  // Splits at the first question mark only: "/a?x=1?y" gives "/a" and "x=1?y".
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

/**
 * The state is set first, because the mirror reads the pages through `getCurrentPages`.
 */
const setPages = (pages: Page[]) => {
  pageStack.setState({ pages })
  mirror().settle()
}

export const openPage = (address: string) => setPages([...getCurrentPages(), createPage(address)])

export const replacePage = (address: string) => setPages([...getCurrentPages().slice(0, -1), createPage(address)])

/**
 * The first page always stays: with three pages, a count of 5 leaves one.
 */
export const popPages = (count: number) =>
  setPages(getCurrentPages().slice(0, Math.max(1, getCurrentPages().length - count)))

export const openAboveFirst = (address: string) => setPages([...getCurrentPages().slice(0, 1), createPage(address)])

/**
 * A key that no page has, such as that of a closed page, changes nothing.
 */
export const changePage = (key: number | undefined, change: Partial<Page>) =>
  pageStack.setState(({ pages }) => ({ pages: pages.map(page => (page.key === key ? { ...page, ...change } : page)) }))

export const changeTopPage = (change: Partial<Page>) => changePage(topPage()?.key, change)

/**
 * The key, title and colours stay; only the parameters and the address are replaced.
 */
export function changeQuery(page: Page, query: Query) {
  const { params, address } = createPage(pageAddress(page.path, query))
  changePage(page.key, { params, address })
  mirror().renew(page.key)
}

/** `gone` is true when the driver used the browser's own back: then the browser has already gone back. */
type BackRun = (gone: boolean) => void

interface BackAction {
  run: BackRun
  page?: number
}

const backActions: BackAction[] = []

/** Without a page, the action replaces going back everywhere. */
export function holdBack(run: BackRun, page?: number) {
  const action = { run, page }
  backActions.push(action)
  return () => {
    backActions.splice(backActions.indexOf(action), 1)
  }
}

function goBack(gone: boolean) {
  // The newest action wins, but one that belongs to a covered page is passed over until that page
  // is on top again.
  const held = backActions.findLast(({ page }) => page === undefined || page === topPage()?.key)
  if (held) held.run(gone)
  else popPages(1)
}

export const pressBack = () => goBack(false)

let made: ReturnType<typeof mirrorInHistory> | undefined

/** Created with the first page, because the build draws parts of pages without a browser. */
function mirror() {
  made ??= mirrorInHistory({ getPages: getCurrentPages, leave: () => goBack(true), reopen: openPage })
  return made
}

export function startPageStack(present = presentAddress) {
  // Must come before the first `createPage`, which already uses it.
  presentAddress = present
  const address = addressInBar()
  const stack = address ? [createPage(address)] : []
  // The main page is always at the bottom: a start at "/a" gives main and "/a", and the mirror
  // starts at index 1.
  if (stack[0]?.path !== pages.main()) stack.unshift(createPage(pages.main()))
  mirror().start(stack.length - 1)
  setPages(stack)
}
