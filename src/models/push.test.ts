/*
 * Checks what a push notification opens, from the native event to the addresses on the page stack.
 * Each test starts with a page lying above the main page, so that it shows whether a notification
 * adds a page, closes one or leaves the stack alone. The native listener is replaced by one that
 * delivers a single event.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { native, type PushEvent } from '@/platform/native'
import { createPage, getCurrentPages, pageStack } from '@/platform/pageStack'
import { modelRegistry } from './modelRegistry'
import { listenToPush } from './push'
import { createApp, getState } from './storeFactory'

const MAIN = '/pages/index/index'
const below = [MAIN, '/below']

function open(data: PushEvent['data'], notificationType = 'ManualMessage') {
  // The event arrives while `listenToPush` is still running, so the stack can be read as soon as
  // that returns.
  vi.spyOn(native.push, 'listen').mockImplementation(receive => {
    receive({ notificationType, data })
    return () => {}
  })
  listenToPush()
  return getCurrentPages().map(({ address }) => address)
}

beforeEach(() => {
  vi.useFakeTimers()
  createApp({ models: modelRegistry })
  pageStack.setState({ pages: below.map(createPage) })
  // Vitest runs a function returned from `beforeEach` after the test; here it lets the pending
  // timers finish.
  return () => vi.runAllTimers()
})

// Parameters are joined with '?' or, if the address has a query already, with '&'. A web address
// is encoded into the web view's own query.
it.each([
  { uri: '/subPackageOrder/pages/index', params: 'id=1', opens: '/subPackageOrder/pages/index?id=1' },
  {
    uri: 'subPackageOrder/pages/index?id=1',
    params: 'from=push',
    opens: '/subPackageOrder/pages/index?id=1&from=push',
  },
  {
    uri: 'https://web.example.com/news',
    opens: '/pages/webview/index?webUrl=https%3A%2F%2Fweb.example.com%2Fnews',
  },
])('a notification for $uri opens it', ({ opens, ...data }) => {
  expect(open(data)).toEqual([...below, opens])
})

// No tab has index 9, so the current one stays.
it.each([
  { index: 4, title: '我的' },
  { index: 9, title: '主页' },
])('a notification for the main page leads back to it, on tab $index if there is one', ({ index, title }) => {
  expect(open({ uri: MAIN, params: `index=${index}&target=wash` })).toEqual([MAIN])
  expect(getState().bottomTabModel.currentTabItem.title).toBe(title)
})

it('other notifications and those without an address open nothing', () => {
  expect(open({ uri: '/subPackageOrder/pages/index' }, 'Marketing')).toEqual(below)
  expect(open({})).toEqual(below)
})
