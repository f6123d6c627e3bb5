/*
 * Checks how tabs and links lead to the main page, with a real store and page stack but prepared
 * answers from the service. Tabs for drivers have to wait for the silent login, so those tests
 * look at the state once before the answer and then poll for the outcome. Links are followed at
 * once.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { VIP_TAB_ITEM } from '@/constants/tabs'
import { createPage, pageStack, topPage } from '@/platform/pageStack'
import { answerCalls } from '../../tests/support/answers'
import { modelRegistry } from './modelRegistry'
import { openTab, openTarget } from './openTarget'
import { forgetLogins } from './silentLogin'
import { createApp, getState } from './storeFactory'
import { withDriver } from './withDriver'

beforeEach(() => {
  localStorage.clear()
  // The login counters live in their module and outlast a test, unlike the store, which is made
  // anew below.
  forgetLogins()
  createApp({ models: modelRegistry })
  pageStack.setState({ pages: [createPage(pages.main())] })
})

it.each([
  { who: 'a driver', userId: 7, tab: 'Vip', page: pages.main() },
  { who: 'a guest', userId: settings.guestUserId, tab: 'Main', page: '/pages/login/login' },
])('the club waits until it is known that $who holds the phone', async ({ userId, tab, page }) => {
  answerCalls({ getInfoByUUID: { code: 200, data: { userInfo: { userId }, jsessionid: 's' } } })
  openTab(VIP_TAB_ITEM)
  // Nothing may change before the login has answered. Afterwards a driver gets the tab, while a
  // guest gets the login page on top and the tab below stays as it was.
  expect(topPage()?.path).toBe(pages.main())
  await vi.waitFor(() => expect(getState().userModel.userInfo.userId).toBeDefined())
  await vi.waitFor(() => expect(topPage()?.path).toBe(page))
  await vi.waitFor(() => expect(getState().bottomTabModel.currentTabItem.name).toBe(tab))
})

// `index` is a place in the tab list and `tabIndex` is a tab's value. The third link names no tab,
// so its decoded values go to the main page: 'a%2Bb' arrives as 'a+b'.
it.each([
  { link: 'pages/index/index?index=4', tab: 'MyCenter', params: {} },
  { link: '/pages/index/index?tabIndex=4', tab: 'MyCenter', params: {} },
  {
    link: '/pages/index/index?rightToken=a%2Bb&invitePhone=138',
    tab: 'Main',
    params: { rightToken: 'a+b', invitePhone: '138' },
  },
])('$link names what the main page shows', ({ link, tab, params }) => {
  openTarget(link)
  expect(getState().bottomTabModel.currentTabItem.name).toBe(tab)
  expect(topPage()).toMatchObject({ path: pages.main(), params })
})

it('two quick taps before that do it once', async () => {
  answerCalls({ getInfoByUUID: { code: 200, data: { userInfo: { userId: 7 }, jsessionid: 's' } } })
  const run = vi.fn()
  // Both calls are made before the login can answer, so they wait together.
  await Promise.all([withDriver(run), withDriver(run)])
  expect(run).toHaveBeenCalledOnce()
})
