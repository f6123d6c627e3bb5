/*
 * Shows web pages in an iframe of the app and checks what passes between the two: titles,
 * messages, answers and steps back. `showPage` goes through the main page first, then `frame` and
 * `ask` act inside the iframe. Where a message must have a content of its own, the test posts it
 * from `frames()[1]`, the first frame below the app's own page. Effects are then looked for in the
 * app's address, its headings or the sandbox's data.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

/**
 * Starting on the main page leaves an entry in the history for back to return to. The address is
 * encoded because it may hold `?`, `&` and `#` itself: unencoded, `name=小满&step=0` would be cut at
 * the `&` and the rest read as a parameter of the app's own page.
 */
const showPage = async (path: string, userId?: number) => {
  const phone = await openPhone('/', { userId })
  await phone.getByRole('navigation').waitFor()
  const webUrl = encodeURIComponent(new URL(path, phone.url()).href)
  await phone.evaluate(address => location.assign(address), `#/pages/webview/index?webUrl=${webUrl}`)
  return phone
}
const frame = (phone: Phone) => phone.frameLocator('iframe')
const ask = (phone: Phone, name: string) => frame(phone).getByRole('button', { name, exact: true }).tap()

test('an operator page names itself in the header and learns which phone shows it', async () => {
  const phone = await showPage('/mycenter/agreement.html?isPrivacy=1')
  await phone.getByRole('heading', { name: '隐私政策' }).first().waitFor()
  // The id is stored as JSON, so it is parsed to drop the quotes before it is looked for in the
  // frame's address.
  const openId = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  expect(await phone.locator('iframe').getAttribute('src')).toContain(`isPrivacy=1&CWMiniopenid=${openId}`)
})

test('a web page whose title is not text keeps the name of the app until it sends a better one', async () => {
  const phone = await openPhone()
  // in such a page, `document.title` is the form
  const body = '<form name="title">活动</form>'
  // The route has to stand before the page is opened, and its closing `*` also matches an address
  // with a query.
  await phone.route('**/active/odd.html*', route => route.fulfill({ contentType: 'text/html; charset=utf-8', body }))
  await phone.goto(`/#/pages/webview/index?webUrl=${encodeURIComponent(new URL('/active/odd.html', phone.url()).href)}`)
  await frame(phone).getByText('活动').waitFor()
  const name = (title: unknown) =>
    phone.frames()[1]?.evaluate(webPage => parent.postMessage(JSON.stringify({ webPage }), '*'), { title })
  await name({ zh: '活动' })
  // The old name is on the page anyway, so without this wait the check could pass before the
  // message had any effect.
  await phone.drawn()
  await phone.getByRole('heading', { name: 'Vandrel智能', exact: true }).waitFor()
  await name('夏日活动')
  await phone.getByRole('heading', { name: '夏日活动' }).waitFor()
})

test('messages of an operator page act on the app, and answers come back', async () => {
  const phone = await showPage('/test/messages.html')
  await ask(phone, 'checkNotificationsPermission')
  await expect
    .poll(() => frame(phone).getByRole('status').textContent())
    .toContain('"type":"checkNotificationsPermission"')
  await ask(phone, 'share')
  await ask(phone, 'redirectUrl')
  await phone.waitForURL('**/#/subPackageSetting/pages/setting')
})

test('a web page that leads to the main page opens no second one', async () => {
  const phone = await showPage('/test/messages.html')
  // Until the frame has loaded its page, `frames()[1]` may be missing, and `?.` would then send
  // nothing without an error.
  await frame(phone).getByRole('button', { name: 'redirectUrl' }).waitFor()
  await phone
    .frames()[1]
    ?.evaluate(() => parent.postMessage(JSON.stringify({ redirectUrl: '/pages/index/index?index=4' }), '*'))
  await phone.waitForURL('**/#/pages/index/index*')
  await phone.getByText('Hello！').waitFor()
  // Hidden elements count too, so a second main page kept out of sight would make this 2.
  expect(await phone.getByRole('navigation', { includeHidden: true }).count()).toBe(1)
})

test("a partner's page links the driver's account there", async () => {
  const phone = await showPage('/test/messages.html', 20001)
  await ask(phone, 'reloadZAZIVUserCode')
  await expect
    .poll(() => phone.desk('partnerUsers'))
    .toEqual([expect.objectContaining({ thirdUserId: 'partner-partner-content', userId: 20001 })])
})

test('back follows the web pages first, whoever they belong to, and then closes them', async () => {
  const phone = await showPage('/test/messages.html?name=小满&step=0#列表')
  // Without `exact`, 消息测试 would also match 消息测试 1, and a step back that did nothing would go
  // unnoticed.
  const heading = (name: string) => phone.getByRole('heading', { name, exact: true }).first().waitFor()
  const back = () => phone.getByRole('button', { name: '返回' }).last().tap()
  await heading('消息测试')
  await frame(phone).getByRole('link', { name: '下一页' }).tap()
  await heading('消息测试 1')
  await frame(phone).getByRole('link', { name: '不受信任' }).tap()
  await expect.poll(() => phone.frames()[1].url()).toContain('127.0.0.1')
  await back()
  // Each step back has to arrive before the next press, or two presses could fall on the same
  // page.
  await expect.poll(() => phone.frames()[1].url()).not.toContain('127.0.0.1')
  await back()
  await heading('消息测试')
  await back()
  await phone.waitForURL('**/#/pages/index/index')
  await phone.getByRole('navigation').waitFor()
})

test('a page that takes the place of web pages is left with one press of back', async () => {
  const phone = await showPage('/test/messages.html')
  await frame(phone).getByRole('link', { name: '下一页' }).tap()
  await phone.getByRole('heading', { name: '消息测试 1' }).waitFor()
  await ask(phone, 'redirectUrl')
  await phone.waitForURL('**/#/subPackageSetting/pages/setting')
  // Two web pages were opened before the settings took their place, yet a single step has to reach
  // the main page.
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
})

test('a driver chooses a car on the operator page and is back in the app', async () => {
  const phone = await showPage('/mycenter/autoNo/cars.html?type=check&autoNo=浙A36K7M', 20001)
  const cars = frame(phone).getByRole('listitem')
  await cars.filter({ hasText: '浙A36K7M' }).getByRole('button', { name: '当前' }).waitFor()
  await cars.filter({ hasText: '浙AD52816' }).getByRole('button', { name: '选择' }).tap()
  await phone.waitForURL('**/#/pages/index/index')
})

test('the chat knows who writes, also after the app was loaded anew', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: '在线客服' }).tap()
  // The second round reloads first, so the token and the phone number have to be found again
  // without what the app held in memory.
  for (const again of [false, true]) {
    if (again) await phone.reload()
    await frame(phone).getByText('林小满好').waitFor()
    const { searchParams } = new URL(phone.frames()[1]?.url() ?? '')
    const token = await phone.evaluate(() => JSON.parse(localStorage.accessToken))
    expect(Object.fromEntries(searchParams)).toMatchObject({ token, phone: '13800000001', sourceIM: '我的客服' })
  }
})

test('a page on another origin is shown, and its messages are ignored', async () => {
  const phone = await showPage('/test/messages.html')
  await frame(phone).getByRole('link', { name: '不受信任' }).tap()
  await expect.poll(() => phone.frames().some(one => one.url().includes('127.0.0.1'))).toBe(true)
  // Not awaited here, so that the listener is set before the taps. It counts down from 2: the
  // first message leaves 1 and nothing happens, the second leaves 0 and calls `done`. Only then
  // does an unchanged address show that the app ignored both.
  const heard = phone.evaluate(
    () =>
      new Promise<void>(done => {
        let left = 2
        addEventListener('message', () => --left || done())
      }),
  )
  await ask(phone, 'backPage')
  await ask(phone, 'redirectUrl')
  await heard
  await phone.drawn()
  expect(phone.url()).toContain('#/pages/webview/index')
})

test("the app opens no page inside itself, where somebody else's would stand under a title of ours", async () => {
  const phone = await openPhone()
  const inFrame = (webUrl: string) => `/#/pages/webview/index?webUrl=${encodeURIComponent(webUrl)}`
  const foreign = phone.url().replace('localhost', '127.0.0.1').replace(/#.*/, 'test/messages.html')
  // The foreign address is encoded twice, once for the inner app page and once for the outer one,
  // while the title belongs to the outer page alone.
  await phone.goto(`${inFrame(new URL(inFrame(foreign), phone.url()).href)}&title=中国建设银行`)
  await phone.getByRole('heading', { name: '127.0.0.1', exact: true }).waitFor()
  // `isVisible` doesn't wait, so the heading above has to be there first.
  expect(await phone.getByText('中国建设银行').isVisible()).toBe(false)
})

test("somebody else's page that refuses to be framed opens in a window of its own", async () => {
  const phone = await showPage('/test/messages.html')
  await ask(phone, '不能内嵌的页面')
  const popup = phone.waitForEvent('popup')
  await phone.getByRole('button', { name: '在新窗口打开' }).tap()
  expect(await (await popup).title()).toBe('了解我们')
})
