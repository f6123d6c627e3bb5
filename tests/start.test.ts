/*
 * Follows the app from its first load to a signed-in user: guests, known drivers, expired
 * sessions, and starts on an old browser or without a network. The tests look at what the app
 * keeps in localStorage as well as at the screen, because much of the signing in happens without a
 * visible sign. Whatever has to affect a load, such as a route or an init script, is set up before
 * the goto or reload it is meant for.
 */
import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'

const openPhone = preparePhones()

test('the first start makes a device id and logs the guest in', async () => {
  const phone = await openPhone()
  await phone.getByRole('button', { name: '我的' }).waitFor()
  expect(await phone.getByRole('navigation').getByRole('button').allTextContents()).toEqual([
    '主页',
    'Vel会员',
    '',
    '订单',
    '我的',
  ])
  // Signing in may end after the bar is drawn, so the stored id is polled.
  await expect.poll(() => phone.evaluate(() => localStorage.getItem('w_userid'))).toBe('15949')
  // The value is stored as JSON, so the quotes belong to it; between them stand the 36 characters
  // of a UUID with its hyphens.
  expect(await phone.evaluate(() => localStorage.getItem('w_openid'))).toMatch(/^"[0-9a-f-]{36}"$/)
})

test('a phone that is too old says so', async () => {
  // An init script works only on later loads, so the phone starts on an empty page and meets the
  // app with the script in place.
  const phone = await openPhone('about:blank')
  await phone.addInitScript(() => Object.assign(CSS, { supports: () => false }))
  await phone.goto('/')
  await phone.getByText('需要 iOS 16.4 或 Chrome 111 以上版本').waitFor()
  await phone.waitForLoadState('networkidle')
  // Without the m flag, ^ and $ hold the whole text of the page, and a dot doesn't match a line
  // break. Exactly two lines pass, so nothing of the app may stand beside them.
  expect(await phone.locator('body').innerText()).toMatch(/^手机系统或浏览器版本过低.*\n.*版本。$/)
})

test("somebody else's phone in another window has a user of its own", async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.getByText('林小满').waitFor()
  await phone.goto('/?phone=2')
  await expect.poll(() => phone.evaluate(() => localStorage.getItem('w_userid'))).toBe('15949')
  await phone.goto('/')
  await phone.getByText('林小满').waitFor()
})

test.each(['订单', 'Vel会员'])('%s leads a guest to the login page', async tab => {
  const phone = await openPhone()
  await phone.getByRole('button', { name: tab }).tap()
  await phone.waitForURL('**/#/pages/login/login')
})

test('what the service says of a failed load can be read', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.route('**/point/pointLevel/vipInfo', route => route.fulfill({ status: 500, json: { msg: '会员维护中' } }))
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.says('会员维护中')
})

test('what the app does by itself fails in silence', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  const failure = { status: 500, json: { code: 500, msg: '服务器繁忙' } }
  await phone.route('**/appMsgPushUserDeviceInfo/submit', route => route.fulfill(failure))
  // The listening begins before the reload, or the answer could go by unnoticed. The count further
  // down doesn't wait, so the answer must have come and been drawn first.
  const bound = phone.nextAnswer('submit')
  await phone.reload()
  await bound
  await phone.drawn()
  expect(await phone.getByText('服务器繁忙').count()).toBe(0)
})

test('an expired session mends itself without the screen noticing', async () => {
  const phone = await openPhone()
  await phone.waitForFunction(() => localStorage.w_userid === '15949')
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  // Ties the id this phone made for itself to a known driver, so the reload signs in as 林小满
  // instead of the guest.
  await phone.turn('users', 'bind', { uuid, userId: 20001 })
  await phone.reload()
  await phone.getByText('林小满').waitFor()

  await phone.turn('sessions', 'expire')
  await phone.getByRole('button', { name: '我的' }).tap()
  await expect.poll(async () => (await phone.desk('sessions')).map(({ userId }) => userId)).toEqual([20001])
  expect(await phone.getByRole('status').filter({ hasText: /\S/ }).count()).toBe(0)
})

test('a phone that starts without a network shows its bar and signs its driver in at the first connection', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.getByRole('navigation').waitFor()
  // Runs at the reload before the app's own scripts, so the app finds no user and believes itself
  // offline.
  await phone.addInitScript(() => {
    localStorage.removeItem('w_userid')
    Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => false })
  })
  await phone.route('**/auth/**', route => route.abort())
  await phone.reload()
  await phone.getByText('内容加载失败').waitFor()
  await expect.poll(() => phone.getByRole('navigation').count()).toBe(0)

  await phone.unroute('**/auth/**')
  await phone.evaluate(() => {
    // Possible only because the first definition was configurable. Overriding the property raises
    // no event, so the event is sent by hand.
    Object.defineProperty(navigator, 'onLine', { get: () => true })
    dispatchEvent(new Event('online'))
  })
  await phone.getByRole('navigation').waitFor()
  await phone.getByText('林小满').waitFor()
  await phone.getByRole('button', { name: '周末洗车日' }).waitFor()
})

test.each(['/', '/#/subPackageAutowash/pages/washA0/index?deviceNo=3001'])(
  'a phone that loses its network between %s and the app gets in once it is back',
  async address => {
    const phone = await openPhone('/', { userId: 20001 })
    const page = await phone.context().newPage()
    // The route belongs to this page alone: the HTML arrives but the app's script doesn't, so the
    // 重试 button has to work without it.
    await page.route('**/assets/index-*.js', route => route.abort())
    await page.goto(address)
    await page.getByRole('button', { name: '重试' }).waitFor()
    await page.unroute('**/assets/index-*.js')
    await page.getByRole('button', { name: /支付 ¥|周末洗车日/ }).waitFor()
  },
)
