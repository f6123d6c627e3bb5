/*
 * Drives the app's main page on a browser phone and checks what a driver sees while scripts,
 * offers or the position are still missing, and again once they have come. The usual course is to
 * hold or abort matching requests with `route`, look at the page in that state, then release or
 * unroute them and wait for the final content. A route only catches requests made after it is set,
 * so a reload, a navigation or a tap has to follow it.
 */
import { expect, test } from 'vitest'
import { atMachine, type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

const openPhone = preparePhones()

/**
 * The rectangles are turned into strings inside the browser, so two snapshots taken at different
 * times can be compared with `toEqual`. The pattern is anchored at both ends; only the two names
 * with `.*` may be followed by more text.
 */
const places = (phone: Phone) =>
  phone
    .getByRole('button', { name: /^(主页|Vel会员|扫一扫|订单|我的|排队实况.*|目的地洗车.*)$/ })
    .evaluateAll(buttons => buttons.map(button => JSON.stringify(button.getBoundingClientRect())))

/**
 * Script requests wait on one shared promise, so a single call of the returned function releases
 * those that are waiting and lets later ones pass at once.
 */
async function holdScripts(phone: Phone) {
  // The promise runs its callback synchronously, so this placeholder has been replaced by the real
  // resolver before the function is returned.
  let letThrough = () => {}
  const held = new Promise<void>(resolve => {
    letThrough = resolve
  })
  await phone.route('**/assets/*.js', async route => {
    await held
    await route.continue()
  })
  return letThrough
}

test('the main page stands before any script has run, and the app takes over without a jump or a lost tap', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  const letThrough = await holdScripts(phone)
  // Waiting for the usual `load` event would block here, because the held scripts delay it and are
  // released only further down.
  await phone.reload({ waitUntil: 'commit' })
  await phone.getByRole('button', { name: '我的' }).waitFor()
  const before = await places(phone)
  expect(before).toHaveLength(7)
  // No script has arrived at this moment. The wait for the map's address after the release proves
  // that the early tap was kept and carried out.
  await phone.getByRole('button', { name: '目的地洗车' }).tap()
  letThrough()
  await phone.waitForURL('**/#/subPackageMap/pages/map/index')
  await phone.goBack()
  await phone.getByRole('button', { name: '周末洗车日' }).waitFor()
  expect(await places(phone)).toEqual(before)
})

test("another page's address shows nothing of the main page while the app loads", async () => {
  const phone = await openPhone()
  // A handler that neither continues nor aborts leaves the request pending, so the outline has to
  // be hidden without the help of these scripts.
  await phone.route('**/assets/*.js', () => {})
  await phone.goto('/?from=code#/pages/login/login', { waitUntil: 'commit' })
  await phone.locator('#outline').waitFor({ state: 'hidden' })
})

test('a scanned code shows its page at once, and the main page only on the way back', async () => {
  const phone = await openPhone('/', atMachine)
  const letThrough = await holdScripts(phone)
  // The blank page ends the first visit, so its late requests can't land in the list that is
  // started next.
  await phone.goto('about:blank')
  const requests: string[] = []
  phone.on('request', request => requests.push(request.url()))
  await phone.goto('/?from=code#/subPackageAutowash/pages/index?factoryId=3401', { waitUntil: 'commit' })
  await phone.getByRole('heading', { name: 'Vandrel智能' }).waitFor()
  letThrough()
  await phone.getByText('按屏幕提示停车').waitFor()
  // Checked before going back, since the main page may rightly ask for these things once it is
  // shown.
  expect(requests.filter(address => /tabHome|vipInfo|getUsableCount/.test(address))).toEqual([])

  await phone.goBack()
  await phone.getByRole('button', { name: '周末洗车日' }).waitFor()
})

test.each([
  ['a robot', '/subPackageAutowash/pages/washA0/index?deviceNo=3001'],
  ['a gantry', '/subPackageNormalWash/pages/startService?factoryId=3301'],
])('the way back from the page of %s stands before any script has run, and stays where it is', async (_, page) => {
  const phone = await openPhone('/', { userId: 20001 })
  const letThrough = await holdScripts(phone)
  await phone.goto(`/?from=code#${page}`, { waitUntil: 'commit' })
  const back = phone.getByRole('button', { name: '返回' })
  // `boundingBox` waits for the button, and the scripts are still held, so this is its place
  // before the app takes over.
  const before = await back.boundingBox()
  letThrough()
  await phone.locator('button', { hasText: /支付 ¥|我可以洗/ }).waitFor()
  expect(await back.boundingBox()).toEqual(before)
})

test.each([
  ['a main page', '/', '林小满'],
  ['a list with more to come', '/#/pages/index/index?tabIndex=6', '去开票'],
])('%s that has loaded draws nothing for ever', async (_, address, content) => {
  // With reduced motion a page may leave out its animations, and the test would then pass without
  // having looked at any.
  const phone = await openPhone(address, { userId: 20001, reducedMotion: 'no-preference' })
  await phone.getByText(content).first().waitFor()
  // Runs inside the page and returns the names of animations with infinite iterations, so a
  // failure tells which one is still running.
  const endless = () =>
    document
      .getAnimations()
      .filter(({ effect }) => effect?.getComputedTiming().iterations === Number.POSITIVE_INFINITY)
      .map(animation => (animation as CSSAnimation).animationName)
  await expect.poll(() => phone.evaluate(endless)).toEqual([])
})

test('news counts its readers', async () => {
  const phone = await openPhone()
  const news = phone.getByRole('button', { name: /次阅读/ })
  // Text such as "12次阅读" gives 12. Without a match the result is NaN, which is not greater than 0,
  // so the first poll goes on until a number is there.
  const reads = async () => Number((await news.textContent())?.match(/(\d+)次阅读/)?.[1])
  await expect.poll(reads).toBeGreaterThan(0)
  const before = await reads()
  await news.tap()
  await phone
    .frameLocator('iframe')
    .getByRole('heading', { name: /洗车站/ })
    .waitFor()
  await phone.goBack()
  await expect.poll(reads).toBe(before + 1)
})

test('offers that could not be loaded are asked for again', async () => {
  const phone = await openPhone()
  await phone.route('**/getActivityResourceList?*', route => route.abort())
  await phone.reload()
  await phone.getByText('内容加载失败').waitFor()
  await phone.unroute('**/getActivityResourceList?*')
  await phone.getByRole('button', { name: '重试' }).tap()
  await phone.getByRole('button', { name: '周末洗车日' }).waitFor()
})

test('a campaign greets the driver; whoever has to log in for its coupons comes back to them', async () => {
  const phone = await openPhone()
  await phone.turn('campaign', 'start')
  await phone.route('**/getPopup?*', route => route.abort())
  await phone.reload()
  await phone.says('网络异常，请重试')
  await phone.getByRole('button', { name: '消息' }).tap()
  await phone.waitForURL('**/#/pages/login/login')
  await phone.unroute('**/getPopup?*')
  await phone.goBack()

  const gift = phone.getByRole('button', { name: '洗车礼包', exact: true })
  await gift.tap()
  await signIn(phone, '13911118888')
  // As a guest, the first tap led to the login. The same tap now opens the coupons.
  await gift.tap()
  await phone.waitForURL('**/#/subPackageAccount/pages/mycoupons')
  await phone.getByText('礼包立减券').waitFor()
})

test('the nearest station comes after a gap in the network, and how far it is once the phone knows its place', async () => {
  // Starting on a blank page leaves time to set the routes before the app makes its first request.
  const phone = await openPhone('about:blank', {
    geolocation: { latitude: 30.2458, longitude: 120.205 },
    permissions: ['geolocation'],
  })
  let answer = () => {}
  const located = new Promise<void>(resolve => {
    answer = resolve
  })
  await phone.route('**/phone/position?*', async route => {
    await located
    await route.continue()
  })
  const content = /getOrderlyFactoryList|getActivityResourceList/
  await phone.route(content, route => route.abort())
  await phone.goto('/')
  await phone.getByText('内容加载失败').waitFor()
  await phone.unroute(content)
  await phone.getByRole('button', { name: '重试' }).tap()
  const place = phone.getByRole('button', { name: /距你/ })
  await place.filter({ hasText: '钱江新城站' }).waitFor()
  // The position's answer is still held, so the station is known but its distance is not; the
  // number may appear only after `answer()`.
  expect(await place.innerText()).toMatch(/距你--$/)
  answer()
  await place.filter({ hasText: '距你619m' }).waitFor()
})
