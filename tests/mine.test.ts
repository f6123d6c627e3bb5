/*
 * Follows the driver's own panel through the states in which it could show something outdated: as
 * a guest, after a purchase, after a log-out and without a network. Coupons, level, points and car
 * are read from the page, then the service is changed or a request is cut off, and the page must
 * catch up or admit that it couldn't. The small helpers look for exact texts, because short values
 * such as a number or a level would otherwise match inside other texts.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148'

/**
 * The exact match applies to strings only; a regular expression is used as it is written.
 */
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name, exact: true }).tap()
/**
 * Hidden copies of the text are filtered out before the first is taken, or the wait could hang on
 * one that never becomes visible.
 */
const shows = (phone: Phone, text: string) =>
  phone.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor()
/**
 * parseInt stops at the unit, so 12张 gives 12. The pattern also accepts a dash in place of the
 * number, which gives NaN.
 */
const coupons = async (phone: Phone) => Number.parseInt(await phone.getByText(/^[-\d]+张$/).innerText(), 10)

const open = (phone: Phone, address: string) =>
  phone.evaluate(hash => {
    location.hash = hash
  }, address)

test.each([
  ['登录注册', '/pages/login/login'],
  ['好礼券', '/pages/login/login'],
  ['设置', '/pages/login/login'],
  ['条款与证照', '/subPackageMycenter/pages/aboutUs'],
])('%s leads a guest to %s', async (entry, page) => {
  const phone = await openPhone()
  await tap(phone, '我的')
  await shows(phone, 'Hello！')
  await tap(phone, entry)
  await phone.waitForURL(`**/#${page}`)
})

test('coupons and points are up to date after a wash was bought, and when the panel is pulled down', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await tap(phone, '我的')
  await shows(phone, '铂金级')
  await shows(phone, '大众 朗逸')
  await shows(phone, '23天')
  const before = await coupons(phone)

  // Makes the service's time run faster, so the wash gets going without a long wait.
  await phone.turn('clock', 'speed', { speed: 10 })
  await open(phone, '/subPackageAutowash/pages/washA0/index?deviceNo=3001')
  await tap(phone, /^支付 ¥/)
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, '确认支付')
  await phone.waitForURL('**/washA0Serve3/index?**')
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
  // Polled because the count is renewed some time after the return; the wash has used up one
  // coupon.
  await expect.poll(() => coupons(phone)).toBe(before - 1)

  await phone.turn('members', 'set', { userId: 20001, points: 77, growth: 6000 })
  // A pull of 250 pixels downwards. Nothing else on the page would tell it that the service's
  // values have changed.
  await phone.swipe({ x: 180, y: 250 }, { x: 180, y: 500 })
  await shows(phone, '黑金级')
  await shows(phone, '77')
})

test('picture and salutation are changed; after the log-out the next driver sees only what is theirs', async () => {
  const phone = await openPhone('/', { userId: 20001, userAgent: IPHONE })
  await tap(phone, '我的')
  await tap(phone, /^林小满/)
  async function choose(mimeType: string, buffer: Buffer) {
    // The chooser must be awaited before the tap opens it, and is read only afterwards.
    const picker = phone.waitForEvent('filechooser')
    await tap(phone, '头像')
    await (await picker).setFiles({ name: 'me', mimeType, buffer })
  }
  // The bytes are plain text, so no decoder can make a picture of them. This comes before the good
  // picture, while the empty bucket can still prove that nothing was uploaded.
  await choose('image/heic', Buffer.from('a format that this browser can’t read'))
  await phone.says('图片无法读取，请换一张')
  expect(await phone.desk('bucket')).toEqual([])
  // A screenshot is a real PNG that needs no file of its own.
  await choose('image/png', await phone.screenshot())
  await phone.locator('img[src*="Uploads_front/"]').last().waitFor()
  await tap(phone, /^称谓/)
  await tap(phone, '先生')
  await phone.getByRole('button', { name: '称谓 先生' }).waitFor()
  await phone.reload()
  await phone.getByRole('button', { name: '称谓 先生' }).waitFor()
  await phone.locator('img[src*="Uploads_front/"]').last().waitFor()

  await tap(phone, '返回')
  await tap(phone, 'Vel会员')
  await tap(phone, /^Hi，林小满/)
  // A log-out that can't reach the service has to fail openly and leave the driver signed in, as
  // the second attempt needs the same button again.
  await phone.context().setOffline(true)
  await tap(phone, '退出登录')
  await tap(phone, '确定')
  await phone.says('网络异常，请重试')
  await phone.context().setOffline(false)
  await tap(phone, '退出登录')
  await tap(phone, '确定')
  await phone.waitForURL('**/#/pages/index/index')
  await shows(phone, '您好，欢迎来洗车')
  await tap(phone, '我的')
  await shows(phone, 'Hello！')
  // Dashes in both places: a guest sees neither the last driver's days nor a false zero.
  expect(await phone.getByText(/^[-\d]+天$/).allInnerTexts()).toEqual(['-天', '-天'])
  expect(await phone.locator('img[src*="Uploads_front/"]').count()).toBe(0)

  // The phone keeps its own identity after the log-out. Tying that to another account makes the
  // same phone the next driver's, which would bring out leftovers of the first.
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.w_openid))
  await phone.turn('users', 'bind', { uuid, userId: 20002 })
  // Leaving the panel and coming back makes it ask who the driver is now.
  await tap(phone, '主页')
  await tap(phone, '我的')
  await shows(phone, '周明')
  await shows(phone, '新手')
  expect(await coupons(phone)).toBe(0)
  await tap(phone, '我的车辆 添加车辆 立享服务')
  const page = phone.frameLocator('iframe')
  await page.getByRole('textbox', { name: '车牌号' }).tap()
  // The plate is entered on the page's own keyboard, one button for each character, beginning with
  // 浙.
  for (const name of '浙B8Q625') await page.getByRole('button', { name, exact: true }).tap()
  await page.getByRole('textbox', { name: '品牌' }).fill('丰田')
  await page.getByRole('textbox', { name: '车系' }).fill('凯美瑞')
  await page.getByRole('textbox', { name: '车系' }).press('Enter')
  await page.getByText('浙B8Q625').waitFor()
  await tap(phone, '返回')
  await shows(phone, '丰田 凯美瑞')
})

/** The app's own files still come, because a slow phone may not have all of them yet. */
const loseService = (phone: Phone) =>
  phone.route(
    ({ pathname }) => !pathname.startsWith('/assets/'),
    route => (route.request().resourceType() === 'fetch' ? route.abort() : route.continue()),
  )

test('without the network nothing on the page waits for ever', async () => {
  const driver = await openPhone('/', { userId: 20001 })
  // The home page must have its data first, so that the loss hits only what the panel asks for.
  await driver.getByText('张好礼券').waitFor()
  await loseService(driver)
  await tap(driver, '我的')
  await shows(driver, '加载失败，下拉重试')

  const unknown = await openPhone('/')
  await loseService(unknown)
  // The page itself still loads, because only its fetch requests are cut off; the guest therefore
  // meets the error at the login button.
  await unknown.reload()
  await tap(unknown, '我的')
  await tap(unknown, '登录注册')
  await unknown.says('网络异常，请重试')
})

test('rights that could not be read are neither none nor for sale', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.route('**/getEquitiesDetailInfoByType?**', route => route.abort())
  await tap(phone, '我的')
  await phone.getByRole('button', { name: '重试' }).first().waitFor()
  // Read once, so the retry button has to be there first. Rights that couldn't be read must not
  // add an offer to buy.
  expect(await phone.getByRole('button', { name: '去购买' }).count()).toBe(1)
  await phone.unroute('**/getEquitiesDetailInfoByType?**')
  await phone.getByRole('button', { name: '重试' }).first().tap()
  await shows(phone, '23天')
})
