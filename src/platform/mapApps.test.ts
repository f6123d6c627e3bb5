import { afterEach, expect, it, vi } from 'vitest'
import { device } from './device'
import { dialogs } from './dialogs'
import { openLocation } from './mapApps'
import { native, provideNative } from './native'

const opened: string[] = []
vi.mock('./links', () => ({ openLink: (link: string) => opened.push(link) }))

const unaskable = native.map.canOpen
const station = { latitude: 30.245853, longitude: 120.209947, name: '西湖&城东' }
const baidu = /^bdapp:.*destination=30\.2518\d+,120\.2164\d+&.*coord_type=bd09/
const amap =
  'androidamap://navi?sourceApplication=washCar&poiname=%E8%A5%BF%E6%B9%96%26%E5%9F%8E%E4%B8%9C&lat=30.245853&lon=120.209947&dev=0'
const apple = 'https://maps.apple.com/?ll=30.245853,120.209947&q=%E8%A5%BF%E6%B9%96%26%E5%9F%8E%E4%B8%9C&dirflg=d'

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

it.each([
  { shows: 'the second app opens', hidden: [false, true], says: 0 },
  { shows: 'none opens', hidden: [false, false], says: 1 },
])('tries the apps in turn where nobody can tell what the phone has: $shows', async ({ hidden, says }) => {
  vi.useFakeTimers()
  device.platform = 'android'
  provideNative({ map: { start: () => {}, canOpen: unaskable } })
  vi.spyOn(document, 'hidden', 'get').mockImplementation(() => !!hidden.shift())
  const done = openLocation(station)
  await vi.runAllTimersAsync()
  await done
  expect(opened).toEqual([expect.stringMatching(baidu), amap])
  expect(told()).toHaveLength(says)
})
