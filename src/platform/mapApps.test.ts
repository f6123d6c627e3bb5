/*
 * Follows `openLocation` from a station to the address that is opened or the message that is
 * shown. The phone's answers come from a fake `canOpen`, and both ways out of the app,
 * `location.assign` and `window.open`, write to one list. The tests therefore see what was opened,
 * in which order, and whether it happened twice.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { device } from './device'
import { answerModal, dialogs } from './dialogs'
import { openLocation } from './mapApps'
import { native, provideNative } from './native'

const opened: string[] = []
const remember = (link: unknown) => void opened.push(String(link))
beforeEach(() => {
  vi.spyOn(location, 'assign').mockImplementation(remember)
  // Returns an object because `openLink` falls back to `location.assign` without a window, which
  // would record the link twice.
  vi.spyOn(window, 'open').mockImplementation(link => {
    remember(link)
    return {} as Window
  })
})

/**
 * Kept before any test runs, because `provideNative` overwrites the functions of the shared
 * `native`. This one rejects, which sends `openLocation` to the question.
 */
const unaskable = native.map.canOpen
const station = { latitude: 30.245853, longitude: 120.209947, name: '西湖&城东' }
/**
 * Baidu has its own coordinates: 30.245853, 120.209947 becomes about 30.2518, 120.2164. The other
 * apps get the station's numbers unchanged.
 */
const baidu = /^bdapp:.*destination=30\.2518\d+,120\.2164\d+&.*coord_type=bd09/
const amap =
  'androidamap://navi?sourceApplication=washCar&poiname=%E8%A5%BF%E6%B9%96%26%E5%9F%8E%E4%B8%9C&lat=30.245853&lon=120.209947&dev=0'
const apple = 'https://maps.apple.com/?ll=30.245853,120.209947&q=%E8%A5%BF%E6%B9%96%26%E5%9F%8E%E4%B8%9C&dirflg=d'

/**
 * Without arguments each link is answered with false, so the phone has no map app.
 */
const phoneHas = (...apps: string[]) =>
  provideNative({ map: { start: () => {}, canOpen: async link => apps.some(app => link.startsWith(app)) } })

const told = () => dialogs.getState().modals.map(({ content }) => content)

afterEach(() => {
  opened.length = 0
  dialogs.setState({ modals: [] })
  vi.useRealTimers()
})

it.each([
  { platform: 'android', apps: ['bdapp', 'androidamap'], opens: baidu },
  { platform: 'android', apps: ['androidamap'], opens: amap },
  { platform: 'ios', apps: ['https'], opens: apple },
])('opens the first app of $apps', async ({ platform, apps, opens }) => {
  device.platform = platform
  phoneHas(...apps)
  await openLocation(station)
  expect(opened).toHaveLength(1)
  expect(opened[0]).toMatch(opens)
  expect(told()).toEqual([])
})

it('says so when the phone has no map app', async () => {
  device.platform = 'android'
  phoneHas()
  await openLocation(station)
  expect(opened).toEqual([])
  expect(told()).toEqual(['未识别到百度地图或高德地图，请先下载！'])
})

// A hidden page means that an app took over, so nothing is said. A dismissed question also has
// `cancel` set, yet must not open the second app.
it.each([
  { choice: { confirm: true, cancel: false }, opens: [expect.stringMatching(baidu)], hidden: true, says: [] },
  { choice: { confirm: false, cancel: true }, opens: [amap], hidden: false, says: ['未识别到高德地图，请先下载！'] },
  { choice: { confirm: false, cancel: true, dismissed: true }, opens: [], hidden: false, says: [] },
])(
  'lets the driver choose where nobody can tell what the phone has: $choice',
  async ({ choice, opens, hidden, says }) => {
    vi.useFakeTimers()
    device.platform = 'android'
    provideNative({ map: { start: () => {}, canOpen: unaskable } })
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
    const done = openLocation(station)
    await vi.runAllTimersAsync()
    answerModal(dialogs.getState().modals[0].key, choice)
    // Passes the wait after which `document.hidden` is read.
    await vi.runAllTimersAsync()
    await done
    expect(opened).toEqual(opens)
    expect(told()).toEqual(says)
  },
)
