/*
 * Tests the map, the station lists, the station page and route planning, for guests and for
 * drivers with or without a known position. Pins are drawn on a canvas and can't be found as
 * elements, so project and pinOf work out where a pin must lie and openCard taps there. Failures
 * come from two places: turn('calls', …) makes the service refuse a call, and phone.route cuts the
 * request off on its way. A typical test causes a failure, waits for its message, lifts it and
 * then checks that the screen recovers.
 */
import { expect, test } from 'vitest'
import { insist, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
const inTown = { geolocation: { latitude: 30.2482, longitude: 120.2053 }, permissions: ['geolocation'] }

/**
 * pinOf measures from these positions, so they have to agree with the ones the service gives for
 * the same names.
 */
const stations = {
  钱江新城站: { lat: 30.2489, lng: 120.2105 },
  近江家园站: { lat: 30.2413, lng: 120.1922 },
  望江门站: { lat: 30.2386, lng: 120.1836 },
}

/**
 * Has to be the zoom at which the app shows the map: one step more or less doubles or halves the
 * distances in pixels, and the taps miss.
 */
const ZOOM = 13

/**
 * Web Mercator, in pixels from the north-west corner of the world, with y growing southwards. At
 * zoom 13 the world is 256 * 8192 = 2097152 pixels wide, about 5825 to a degree of longitude. From
 * the driver at 120.2053 to 近江家园站 at 120.1922 that makes 0.0131 degrees, or 76 pixels to the west;
 * the difference in latitude makes about 47 pixels to the south.
 */
function project({ lat, lng }: { lat: number; lng: number }) {
  const [world, angle] = [256 * 2 ** ZOOM, (lat * Math.PI) / 180]
  const y = (1 - Math.log(Math.tan(angle) + 1 / Math.cos(angle)) / Math.PI) / 2
  return { x: ((lng + 180) / 360) * world, y: y * world }
}

type Name = keyof typeof stations

/** The middle of the map is the driver, or lies half way between the driver and the station `halfWayTo`. */
async function pinOf(phone: Phone, name: Name, halfWayTo?: Name) {
  await phone.locator('[role=application] canvas').waitFor()
  const { middle, me } = await phone.evaluate(() => {
    const map = document.querySelector('section:not([inert]) [role=application]') as HTMLElement
    // A panel at the bottom hides part of the map, so the middle is that of the part left free.
    // With a height of 800 and a panel of 300 it lies 250 below the top; without a panel nothing
    // is taken off.
    const covered = map.parentElement?.querySelector('[class*=bottom]')?.getBoundingClientRect().height ?? 0
    const { left, top, width, height } = map.getBoundingClientRect()
    // A missing key would become 0 here and put the driver off the coast of Africa, so callers
    // first wait until w_userlat is stored.
    const stored = (key: string) => Number(localStorage.getItem(key))
    return {
      middle: { x: left + width / 2, y: top + (height - covered) / 2 },
      me: { lat: stored('w_userlat'), lng: stored('w_userlng') },
    }
  })
  const [driver, to] = [project(me), project(stations[name])]
  // Without `halfWayTo` both points are the driver, and half way between them is the driver again.
  const other = halfWayTo ? project(stations[halfWayTo]) : driver
  const from = { x: (driver.x + other.x) / 2, y: (driver.y + other.y) / 2 }
  const lower = halfWayTo ? 35 : 0
  // The tap lands 18 pixels above the station's own point. For 近江家园站 seen from the driver this is
  // 76 to the left of the middle and 47 - 18 = 29 below it. With the same station as `halfWayTo`
  // the distances halve and 35 is added: 38 to the left and about 23 + 35 - 18 = 40 below.
  return { x: middle.x + to.x - from.x, y: middle.y + lower + to.y - from.y - 18 }
}

/** The map may still be moving, so the tap is repeated until the card opens. */
async function openCard(phone: Phone, name: Name, halfWayTo?: Name) {
  const { x, y } = await pinOf(phone, name, halfWayTo)
  const card = phone.getByRole('article', { name })
  await insist(() => phone.touchscreen.tap(x, y), card.waitFor())
  return card
}

test('a pin opens its card; a star that the service refuses is taken back', async () => {
  const phone = await openPhone('/#/pages/homepage/mapNav', { userId: DRIVER, ...inTown })
  await phone.waitForFunction(() => localStorage.getItem('w_userlat'))
  const card = await openCard(phone, '近江家园站')
  await card.getByText('周一至周五 08:00-20:00').waitFor()
  // The station lies about 1.26 km west and 0.77 km south of the driver, which makes roughly 1.5
  // km in a straight line.
  await card.getByText(/^1\.\dkm$/).waitFor()

  const star = card.getByRole('button', { name: '收藏' })
  await phone.turn('calls', 'trouble', { call: 'addFactoryCollect', trouble: 'refused' })
  await star.tap()
  await phone.says('收藏失败，请重试')
  // The star may look pressed until the refusal has been dealt with, so its state is polled rather
  // than read once.
  await expect.poll(() => star.getAttribute('aria-pressed')).toBe('false')
  await phone.turn('calls', 'fine')
  await star.tap()
  await phone.says('收藏成功')
  expect(await star.getAttribute('aria-pressed')).toBe('true')

  await card.getByRole('button', { name: '导航' }).tap()
  await phone.getByText('用哪个地图导航？').waitFor()
})

test('an activity shows its own stations only', async () => {
  const phone = await openPhone('/#/pages/homepage/mapNav?activity19=true&groupId=3', { userId: DRIVER, ...inTown })
  await phone.waitForFunction(() => localStorage.getItem('w_userlat'))
  // Both places are worked out for the same view, the one half way to the activity's station,
  // although 望江门站 itself should have no pin there.
  const other = await pinOf(phone, '望江门站', '近江家园站')
  const card = await openCard(phone, '近江家园站', '近江家园站')
  // A tap on an empty part of the map closes the card. If 望江门站 had a pin at this place, its own
  // card would open, which the count below rules out.
  await insist(() => phone.touchscreen.tap(other.x, other.y), card.waitFor({ state: 'detached' }))
  expect(await phone.getByRole('article').count()).toBe(0)
})

test('a map about an activity stays where the driver has left it', async () => {
  const phone = await openPhone('/#/pages/homepage/mapNav?activity19=true&groupId=3', { userId: DRIVER, ...inTown })
  await phone.waitForFunction(() => localStorage.getItem('w_userlat'))
  const { x, y } = await pinOf(phone, '近江家园站', '近江家园站')
  const card = await openCard(phone, '近江家园站', '近江家园站')
  await card.getByRole('heading', { name: '近江家园站' }).tap()
  await phone.getByText('服务项目').waitFor()
  // The driver moves about five kilometres east while the station's page covers the map, which
  // would tempt the map to follow.
  await phone.context().setGeolocation({ latitude: 30.2292, longitude: 120.2553 })
  const located = phone.nextAnswer('status')
  await phone.goBack()
  await located
  await phone.drawn()
  // Real time for a movement of the map to happen, if there is one; otherwise the taps below could
  // come too early to notice it.
  await new Promise(resolve => setTimeout(resolve, 300))
  // A tap 120 pixels above the pin closes the card, and the old place then has to open it again.
  // That works only if the map hasn't moved.
  await insist(() => phone.touchscreen.tap(x, y - 120), card.waitFor({ state: 'detached' }))
  await insist(() => phone.touchscreen.tap(x, y), card.waitFor())
})

test('one return of the network brings the map, its stations and the list back', async () => {
  const phone = await openPhone('/', { userId: DRIVER, ...inTown })
  await phone.route(/mapEngine|list\/status|getNearFactory/, route => route.abort())
  await phone.evaluate(() => {
    location.hash = '/subPackageMap/pages/map/index'
  })
  await phone.getByText('地图加载失败').waitFor()
  await phone.getByText('站点加载失败').waitFor()
  await phone.getByRole('heading', { name: '加载失败' }).waitFor()
  await phone.unroute(/mapEngine|list\/status|getNearFactory/)
  // The requests are let through before this, so nothing but the one change from offline to online
  // can set off the new attempts.
  await phone.context().setOffline(true)
  await phone.context().setOffline(false)
  await phone.locator('[role=application] canvas').waitFor()
  await phone
    .getByText(/预计行驶/)
    .first()
    .waitFor()
  expect(await phone.getByText(/加载失败/).count()).toBe(0)
})

test('a route shows what lies on it and leads back, and leaves the map below as it was', async () => {
  const phone = await openPhone('/#/pages/homepage/mapNav', { userId: DRIVER, ...inTown })
  await phone.waitForFunction(() => localStorage.getItem('w_userlat'))
  await openCard(phone, '钱江新城站')
  await phone.evaluate(() => {
    location.hash = '/subPackageMap/pages/map/index'
  })
  const panel = phone.getByRole('region', { name: '附近站点' })
  await panel
    .getByText(/预计行驶/)
    .first()
    .waitFor()

  // The keyword may begin the name of several buttons, so the last one is taken; a locator that
  // matches more than one would make the tap fail.
  const plan = async (keyword: string) => {
    await phone.getByRole('textbox').fill(keyword)
    await phone
      .getByRole('button', { name: new RegExp(`^${keyword}`) })
      .last()
      .tap()
  }
  await phone.getByRole('button', { name: '输入地点，发现沿途门店' }).tap()
  await phone.getByRole('textbox').fill('黄龙')
  await phone.getByRole('button', { name: /即将开业/ }).waitFor()
  await plan('望江商城')
  await phone.getByText(/沿途有 \d+ 个站点/).waitFor()

  await phone.turn('map', 'empty')
  await phone.getByRole('button', { name: '换个地点' }).tap()
  await plan('云栖公园')
  await phone.getByText(/没有找到路线/).waitFor()
  await phone.turn('map', 'fine')
  await phone.getByRole('button', { name: '结束路线' }).tap()
  await panel.waitFor()

  await phone.goBack()
  // The card was opened before the second map came on top, so finding it again shows that the map
  // below kept its state.
  await phone.getByRole('article', { name: '钱江新城站' }).getByRole('button', { name: '导航' }).waitFor()
})

test('a route waits until it is known where it begins', async () => {
  const { geolocation } = inTown
  // The browser has a position but no permission to give it away, so the app is refused until
  // grantPermissions is called.
  const phone = await openPhone('/#/subPackageMap/pages/map/index', { userId: DRIVER, geolocation })
  await phone.getByRole('button', { name: '输入地点，发现沿途门店' }).tap()
  await phone.getByRole('textbox').fill('望江商城')
  await phone
    .getByRole('button', { name: /^望江商城/ })
    .last()
    .tap()
  await phone.getByText('定位未开启，无法规划路线').waitFor()
  await phone.context().grantPermissions(['geolocation'])
  await phone.getByRole('button', { name: '开启' }).tap()
  await phone.getByText(/沿途有 \d+ 个站点/).waitFor()
})

test('the first position brings the stations around it', async () => {
  const phone = await openPhone('/#/subPackageFactory/pages/factoryList/index', {
    geolocation: { latitude: 30.1778, longitude: 120.2581 },
    ownClock: true,
  })
  await phone.getByText('定位未开启，无法推荐附近站点').waitFor()
  await phone.getByRole('heading', { name: '钱江新城站' }).waitFor()
  // Stations are listed even without a position, but with a dash where the distance would be.
  expect(
    await phone
      .getByRole('button', { name: /^导航到/ })
      .first()
      .textContent(),
  ).toBe('-')
  await phone.context().grantPermissions(['geolocation'])
  // for a moment the app doesn't ask again after a refusal
  await phone.pass(2)
  await phone.getByRole('button', { name: '开启' }).tap()
  await phone.getByRole('heading', { name: '萧山城厢站' }).waitFor()
  expect(await phone.getByText('定位未开启').count()).toBe(0)
})

test('a guest sees a shared station, with a word for the camera that gives no picture', async () => {
  const phone = await openPhone('/#/subPackageFactory/pages/factoryDetail/index?factoryId=109')
  await phone.getByRole('heading', { name: '城站广场站' }).waitFor()
  await phone.getByText('摄像头休息中，正在加急恢复').waitFor()
  await phone.getByRole('button', { name: /标准普洗/ }).tap()
  await phone.getByText('会员优惠').waitFor()
  await phone.getByRole('button', { name: '收藏' }).tap()
  await phone.waitForURL('**/pages/login/login')
})

test('a favourite that was taken off its list stays off when the service refuses to set it again', async () => {
  const phone = await openPhone('/#/subPackageFactory/pages/favoriteList/index', { userId: DRIVER, ...inTown })
  // A locator is looked up anew at each use. This one keeps meaning the same star only while the
  // favourite stays in its place after being taken off.
  const star = phone.getByRole('button', { name: '收藏' }).first()
  await star.tap()
  await phone.says('取消收藏')
  await phone.turn('calls', 'trouble', { call: 'addFactoryCollect', trouble: 'refused' })
  await star.tap()
  await phone.says('收藏失败，请重试')
  await expect.poll(() => star.getAttribute('aria-pressed')).toBe('false')

  await phone.evaluate(() => {
    location.hash = '/subPackageOrder/pages/washAttention'
  })
  await phone.getByText('查看更多帮助').waitFor()
  await phone.goBack()
  await star.waitFor()
  // Once the driver comes back from another page, the favourite that was taken off must have left
  // the list, so no star may remain unpressed.
  await phone.getByRole('button', { name: '收藏', pressed: false }).waitFor({ state: 'detached' })
})

test('a station that is being repaired says so in a list; a forecast that was refused can be asked for again', async () => {
  // Set before the phone opens, so that the very first request for the forecast is refused.
  await openPhone.turn('calls', 'trouble', { call: 'orderCountByTimeSlots', trouble: 'refused' })
  const phone = await openPhone('/#/subPackageFactory/pages/favoriteList/index', { userId: DRIVER, ...inTown })
  const repaired = phone.getByRole('article').filter({ hasText: '望江门站' })
  const other = phone.getByRole('article').filter({ hasText: '钱江新城站' })
  await other.getByRole('button', { name: '排队预估加载失败，点击重试' }).waitFor()
  await phone.turn('calls', 'fine')
  await other.getByRole('button', { name: '排队预估加载失败，点击重试' }).tap()
  await other.getByRole('list', { name: '排队预估' }).waitFor()
  await repaired.scrollIntoViewIfNeeded()
  await repaired.getByText('暂停服务', { exact: true }).waitFor()
  expect(await repaired.getByText('不排队').count()).toBe(0)
})

test('services and a forecast that a station’s page could not load are asked for again', async () => {
  for (const call of ['getFactoryGoodsDetailInfo', 'orderCountByTimeSlots'])
    await openPhone.turn('calls', 'trouble', { call, trouble: 'refused' })
  const phone = await openPhone('/#/subPackageFactory/pages/factoryDetail/index?factoryId=102')
  await phone.getByRole('button', { name: '排队预估加载失败，点击重试' }).waitFor()
  // By default a name matches as a part, and this one is contained in the name of the forecast's
  // button. `exact` keeps the two apart.
  await phone.getByRole('button', { name: '加载失败，点击重试', exact: true }).waitFor()
  await phone.turn('calls', 'fine')
  await phone.getByRole('button', { name: '排队预估加载失败，点击重试' }).tap()
  await phone.getByRole('list', { name: '排队预估' }).waitFor()
  await phone.getByRole('button', { name: '加载失败，点击重试', exact: true }).tap()
  await phone.getByText('极速快洗').waitFor()
})

test('a station that could not be loaded is asked for again, with its pictures', async () => {
  const phone = await openPhone('/')
  // Collects uncaught errors from before the page is opened until it is drawn after the retry. A
  // heading can appear although some other part of the page has thrown, so the list is checked at
  // the end.
  const errors: string[] = []
  phone.on('pageerror', error => errors.push(error.message))
  const station = '**/factory/queryByIdV2*'
  await phone.route(station, route => route.abort())
  await phone.evaluate(() => {
    location.hash = '/subPackageFactory/pages/factoryDetail/index?factoryId=102'
  })
  const retry = phone.getByRole('button', { name: '重试' })
  await retry.waitFor()
  await phone.unroute(station)
  await retry.tap()
  await phone.getByRole('heading', { name: '排队预估' }).waitFor()
  expect(errors).toEqual([])
})
