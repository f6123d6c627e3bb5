/*
 * Checks the way home: which pages stay open, and what title and colours the main page then has.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { enum_tab_type } from '@/constants/tabs'
import { createPage, getCurrentPages, pageStack, topPage } from '@/platform/pageStack'
import { gotoHomePage } from './homePage'
import { modelRegistry } from './modelRegistry'
import { createApp, getState } from './storeFactory'

const MAIN = '/pages/index/index'
const MAP = '/pages/homepage/mapNav'
const ORDER = '/subPackageOrder/pages/index'

beforeEach(() => {
  // The timers are faked before the store is made, and the returned function runs after each test,
  // so that no pending timer reaches the next one. A new store puts the tab back to its initial
  // one.
  vi.useFakeTimers()
  createApp({ models: modelRegistry })
  return () => vi.runAllTimers()
})

const open = (...paths: string[]) => pageStack.setState({ pages: paths.map(createPage) })
const paths = () => getCurrentPages().map(({ path }) => path)

// The main page lies under others, is alone, or isn't open, in which case it is added on top.
it.each([
  { from: [MAIN, MAP, ORDER], to: [MAIN] },
  { from: [MAIN], to: [MAIN] },
  { from: [ORDER], to: [ORDER, MAIN] },
])('the way home from $from leads to $to', ({ from, to }) => {
  open(...from)
  gotoHomePage()
  expect(paths()).toEqual(to)
})

it.each([
  { tab: enum_tab_type.vip, title: 'Vel会员' },
  { tab: enum_tab_type.order, title: '订单' },
])('shows the tab $title in white on black', ({ tab, title }) => {
  open(MAIN, MAP, ORDER)
  gotoHomePage(tab)
  // The title and colours are checked only after the pending timers have run.
  vi.runAllTimers()
  expect(getState().bottomTabModel.currentTabItem.title).toBe(title)
  expect(topPage()).toMatchObject({ title, textColor: '#ffffff', headerColor: '#000000' })
})
