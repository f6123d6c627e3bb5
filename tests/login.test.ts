/*
 * Signs drivers in by message code, by WeChat and silently by device id, and checks that a late,
 * lost or repeated answer never puts the wrong driver on the phone. What the screen shows is
 * compared with two other sources: `caller` asks the service whom the stored token belongs to, and
 * `desk` reads the service's own records. Tests of a race hold a request in a route handler, let
 * the driver act meanwhile, and release it afterwards. Waits for an answer are created before the
 * action that causes it, as they don't see earlier ones.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { atMachine, insist, type Phone, preparePhones } from './support/phone'
import { codesOf, logIn, passCaptcha, signIn } from './support/signIn'

const openPhone = preparePhones()

/**
 * Only the fields read here are listed. 设备 holds the ids of the devices on which the service knows
 * the driver.
 */
interface KnownUser {
  id: number
  手机号: string
  设备: string[]
}

/**
 * Gives `undefined` for a number the service doesn't know, which is why callers use `?.` and a
 * missing user fails the comparison.
 */
const userOf = async (phone: Phone, mobile: string) =>
  (await phone.desk<KnownUser[]>('users')).find(one => one.手机号 === mobile)
/**
 * Stored values are JSON, so a stored `"abc"` with its quotes gives abc. A missing entry gives
 * null instead of an error.
 */
const deviceId = (phone: Phone) => phone.evaluate(() => JSON.parse(localStorage.w_openid ?? 'null'))

/**
 * Sends the token from the phone's storage, so the result shows whom the service takes the caller
 * for, whatever the page displays. The fetch runs in the page and so reaches the app's own origin.
 * Without a stored token, `JSON.parse` throws and the test fails.
 */
const caller = (phone: Phone) =>
  phone.evaluate(async () => {
    const headers = { accesstoken: JSON.parse(localStorage.accessToken) }
    const { data } = await (await fetch('/user/getUserInfoByCurrentLoginUser', { headers })).json()
    return data.userVO.mobile as string
  })

test('a driver signs in with a code, through every mistake, and goes on where the login was asked for', async () => {
  const mobile = '13911112222'
  // The low screen matters further down, where the consent button has to be in view without any
  // scrolling by the test.
  const phone = await openPhone('/#/subPackageMycenter/pages/agreement', { viewport: { width: 375, height: 548 } })
  await phone.getByRole('heading', { name: '服务协议' }).first().waitFor()
  // Changing the hash keeps the running app and leaves the agreement page below the login in the
  // history, as the place to return to.
  await phone.evaluate(() => {
    location.hash = '#/pages/login/login'
  })
  // Ten digits, one fewer than the number used afterwards.
  await phone.getByLabel('手机号').fill('1391111222')
  await phone.getByRole('button', { name: '获取验证码' }).tap()
  await phone.says('您输入的手机号有误!!')

  // `times: 1` spoils only the first picture, so the tap for another one gets a real answer from
  // the service.
  await phone.route('**/getImageCode', route => route.fulfill({ json: { code: 200, data: null } }), { times: 1 })
  await phone.getByLabel('手机号').fill(mobile)
  await phone.getByRole('button', { name: '获取验证码' }).tap()
  await phone.getByText('图片加载失败').waitFor()
  await phone.getByRole('button', { name: '看不清，换一张' }).tap()
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.getByText('请输入图形验证码!!').waitFor()
  await phone.getByLabel('图中的字符').fill('0000')
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.getByText('图形验证码错误').waitFor()
  expect(await phone.getByLabel('图中的字符').inputValue()).toBe('0000')
  await passCaptcha(phone, mobile)
  await phone.getByRole('button', { name: /秒后重新获取$/ }).waitFor()

  // This code is wrong, yet the first complaint is about the missing consent. Only after the tick
  // does the same code reach the service and get refused.
  await phone.getByLabel('验证码').fill('000000')
  await logIn(phone)
  await phone.says('请您先阅读并同意协议条款')
  // A phone keeps its keyboard open while an input has the focus, and it would cover the lower
  // part of the page.
  expect(await phone.evaluate(() => document.activeElement?.tagName)).not.toBe('INPUT')
  const tick = phone.getByRole('button', { name: '同意' })
  expect(await tick.evaluate(button => button.getBoundingClientRect().bottom < innerHeight)).toBe(true)
  await tick.tap()
  await logIn(phone)
  await phone.says('验证码错误，请重新输入')

  const { 短信验证码 } = await codesOf(phone, mobile)
  await phone.getByLabel('验证码').fill(短信验证码)
  await phone.context().setOffline(true)
  await logIn(phone)
  await phone.says('网络异常，请重试')
  await phone.context().setOffline(false)
  // The failed attempt must leave the code in its field, so the driver can simply try again.
  expect(await phone.getByLabel('验证码').inputValue()).toBe(短信验证码)

  // the service logs the driver in and takes the code no second time, but the app doesn't hear of it
  await phone.route('**/getInfoByUUID?*', route => route.abort(), { times: 1 })
  // `route.fetch` really sends the request, so the service acts on it; only then is the answer
  // kept from the page. A plain `abort` would leave the service untouched.
  const lose = async (route: Route) => {
    await route.fetch()
    await route.abort()
  }
  await phone.route('**/loginByUUID?*', lose, { times: 1 })
  // The aborted request yields no response, so this resolves with a later one that does reach the
  // page.
  const refused = phone.waitForResponse('**/loginByUUID?*')
  await insist(() => logIn(phone), refused)
  await phone.waitForURL('**/#/subPackageMycenter/pages/agreement')
  // Exactly one device, this phone's, may be listed after all the failed and repeated attempts.
  expect((await userOf(phone, mobile))?.设备).toEqual([await deviceId(phone)])
  expect(await caller(phone)).toBe(mobile)
})

test('a code can be asked for again after a minute, also on a page opened meanwhile', async () => {
  const mobile = '13911113333'
  const phone = await openPhone('/#/pages/login/login')
  // From here on the page's time stands still and moves only with `setFixedTime`, so the seconds
  // on the button can be foretold.
  const start = Date.now()
  await phone.clock.setFixedTime(start)
  await phone.getByLabel('手机号').fill(mobile)
  await phone.getByRole('button', { name: '获取验证码' }).tap()
  await passCaptcha(phone, mobile)
  await phone.getByRole('button', { name: '60秒后重新获取' }).waitFor()
  // 20 of the 60 seconds have gone, so the button must say 40. As the page is loaded anew in
  // between, the end of the wait has to outlive it.
  await phone.clock.setFixedTime(start + 20_000)
  await phone.reload()
  await phone.getByRole('button', { name: '40秒后重新获取' }).waitFor()

  // One second past the minute, so the phone itself allows another request.
  await phone.clock.setFixedTime(start + 61_000)
  await phone.getByLabel('手机号').fill(mobile)
  await phone.getByRole('button', { name: '获取验证码' }).tap()
  await phone.getByAltText('图形验证码').waitFor()
  await phone.getByLabel('图中的字符').fill((await codesOf(phone, mobile)).图形验证码)
  await phone.getByRole('button', { name: '确认' }).tap()
  // only the phone's clock has run ahead, so the service still refuses another code
  await phone.getByText(/验证码发送过于频繁，请\d+秒后再试/).waitFor()
})

test('a named page takes the place of the login page', async () => {
  // The path is encoded so that its own `?` and `=` don't count as parts of the login's address.
  // Decoded it reads `/subPackageSetting/pages/setting?a=1`.
  const phone = await openPhone('/#/pages/login/login?backPath=%2FsubPackageSetting%2Fpages%2Fsetting%3Fa%3D1')
  await signIn(phone, '13911114444')
  await phone.waitForURL('**/#/subPackageSetting/pages/setting?a=1')
  // Going back from the named page must lead to the main page and not to a login that is already
  // done.
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
})

/**
 * The consent on the login page has to be ticked before this is called. `exact` keeps the answer
 * from also matching a longer button name that contains it.
 */
async function askWechat(phone: Phone, account: string, answer: string) {
  await phone.getByRole('button', { name: '微信登录' }).tap()
  await phone.getByText(account).tap()
  await phone.getByRole('button', { name: answer, exact: true }).tap()
}

test('WeChat signs in whoever has bound a number, and nobody who refuses', async () => {
  const phone = await openPhone('/#/pages/login/login')
  await phone.getByRole('button', { name: '同意' }).tap()
  await askWechat(phone, '林小满', '让授权失败')
  await phone.says('微信授权登录失败')
  // The message of the failed attempt has to be gone first, or it would be counted below, where a
  // refusal must show none.
  await phone.getByText('微信授权登录失败').waitFor({ state: 'detached' })
  await askWechat(phone, '林小满', '拒绝')
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await phone.getByRole('status').count()).toBe(0)
  await askWechat(phone, '林小满', '允许')
  await phone.waitForURL('**/#/pages/index/index')
  expect(await caller(phone)).toBe('13800000001')
})

test('a driver who leaves during the WeChat login is not asked for a number elsewhere', async () => {
  const phone = await openPhone('/#/pages/login/login')
  await phone.getByRole('button', { name: '同意' }).tap()
  // Created before the login starts, because the handler below waits for it while the request is
  // held.
  const left = phone.waitForURL('**/#/pages/index/index')
  // The driver goes back while the request is under way, and it continues only once the main
  // page's address is reached. The answer therefore always finds the login page left.
  await phone.route('**/auth/app/loginByUnionId**', async route => {
    await phone.getByRole('button', { name: '返回' }).tap()
    await left
    await route.continue()
  })
  const answered = phone.waitForResponse('**/auth/app/loginByUnionId**')
  await askWechat(phone, '陈一舟', '允许')
  await answered
  // `count` looks just once, so the answer and the end of the loading notice are awaited first;
  // otherwise the check could pass too early.
  await phone.getByText('登录中...').waitFor({ state: 'detached' })
  expect(await phone.getByText('绑定手机号').count()).toBe(0)
})

test('whoever has closed the captcha is not led on by the code that was already on its way', async () => {
  const mobile = '13911119999'
  const phone = await openPhone('/#/pages/login/login')
  await phone.getByRole('button', { name: '同意' }).tap()
  await askWechat(phone, '陈一舟', '允许')
  await phone.getByPlaceholder('输入手机号', { exact: true }).fill(mobile)
  await phone.getByRole('button', { name: '下一步' }).tap()
  // Closes the captcha and leaves the binding while the request for the code is held, so the
  // answer comes to a driver who has given up.
  await phone.route('**/getMsgCode', async route => {
    await phone.getByRole('button', { name: '取消' }).tap()
    await phone.getByRole('button', { name: '返回' }).tap()
    await phone.waitForURL('**/#/pages/login/login')
    await route.continue()
  })
  const answered = phone.nextAnswer('getMsgCode')
  await passCaptcha(phone, mobile)
  await answered
  // Gives the page the chance to show a wrong next step before `count` looks for it once.
  await phone.drawn()
  expect(await phone.getByText('短信验证').count()).toBe(0)
})

test('a new WeChat account binds a number and comes back to the page below the login', async () => {
  const mobile = '13911115555'
  const phone = await openPhone('/#/subPackageMycenter/pages/agreement')
  await phone.getByRole('heading', { name: '服务协议' }).first().waitFor()
  await phone.evaluate(() => {
    location.hash = '#/pages/login/login'
  })
  await phone.getByRole('button', { name: '同意' }).tap()
  await askWechat(phone, '陈一舟', '允许')
  await phone.getByPlaceholder('输入手机号', { exact: true }).fill(mobile)
  await phone.getByRole('button', { name: '下一步' }).tap()
  await passCaptcha(phone, mobile)
  // The countdown, for example "59s", shows that the code has been sent, so it can be read from
  // the service after the reload.
  await phone.getByRole('button', { name: /^\d\ds$/ }).waitFor()
  // the driver leaves the app to read the message, and the phone may start the app anew
  await phone.reload()
  await phone.getByLabel('短信验证码').fill((await codesOf(phone, mobile)).短信验证码)
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.waitForURL('**/#/pages/index/index')
  expect(await caller(phone)).toBe(mobile)
  expect(await phone.desk('wechat')).toContainEqual({ unionId: 'union-chen', 昵称: '陈一舟', 手机号: mobile })
})

test.each([
  ['the former driver', 20001, '13911116666'],
  ['the guest', 15949, '13911116677'],
])('a slow silent login of %s takes nothing from the driver who signs in meanwhile', async (_, userId, mobile) => {
  const phone = await openPhone('/#/pages/login/login')
  // The first silent login has to be finished, as its result must not mix with the binding and the
  // held login that follow.
  await phone.waitForFunction(() => localStorage.w_userid === '15949')
  // Ties this device to the former driver, so that the next silent login brings him. For the guest
  // nothing has to be changed.
  if (userId !== 15949) await phone.turn('users', 'bind', { uuid: await deviceId(phone), userId })
  let release = () => {}
  const released = new Promise<void>(resolve => {
    release = resolve
  })
  await phone.route('**/auth/app/getInfoByUUID**', async route => {
    // The service answers right away, while the old driver still holds the device, and only the
    // delivery is delayed. Holding the request itself would let the service answer after the new
    // login.
    const response = await route.fetch()
    await released
    await route.fulfill({ response })
  })
  await phone.reload()
  await signIn(phone, mobile)
  await phone.waitForURL('**/#/pages/index/index')
  const answered = phone.waitForResponse('**/auth/app/getInfoByUUID**')
  release()
  // The headers alone are not enough: the app can act on the old login only when the whole body
  // has arrived.
  await (await answered).finished()
  await phone.drawn()
  expect(await caller(phone)).toBe(mobile)
})

test('closing the account leaves nothing of the driver on the phone for the next one', async () => {
  const phone = await openPhone('/#/pages/login/login')
  await signIn(phone, '13911117777')
  await phone.waitForURL('**/#/pages/index/index')
  // Kept now because the closing of the account is compared later with the id the phone has by
  // then.
  const former = await deviceId(phone)
  // Plants entries such as a driver's use leaves behind, so that there is something to clear away.
  await phone.evaluate(() => {
    localStorage.authorizationKestro = '"bay"'
    localStorage.Q_CAR_INFO = '{"carCard":"浙A12345"}'
    localStorage.w_userlat = '30.2'
    localStorage.Q_CWMini_SupportWashVehicleUserId = '"20009"'
  })
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: '车主7777' }).tap()
  await phone.getByRole('button', { name: '注销账号' }).tap()

  await phone.getByRole('button', { name: '申请注销' }).tap()
  // Going back while the question is open may only close it; the check that follows proves that
  // the account still exists.
  await phone.goBack()
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
  expect(await caller(phone)).toBe('13911117777')

  await phone.getByRole('button', { name: '申请注销' }).tap()
  await phone.getByRole('button', { name: '确认注销' }).tap()
  await phone.waitForURL('**/#/pages/index/index')
  const kept = await phone.evaluate(() => Object.keys(localStorage))
  // `w_userl` matches `w_userlat` but not `w_userid`, which may stay for the guest.
  expect(kept.filter(key => /authorizationKestro|Q_CAR_INFO|w_userl|SupportWashVehicle/.test(key))).toEqual([])
  // Polled, since the main page can appear before the service has noted the sign-off from
  // messages.
  await expect
    .poll(() => phone.desk('push'))
    .toContainEqual(expect.objectContaining({ loginStatus: 'OFF', mobile: '13911117777' }))

  await phone.getByRole('button', { name: '订单' }).tap()
  await signIn(phone, '13911118888')
  await phone.waitForURL('**/#/pages/index/index')
  expect(await caller(phone)).toBe('13911118888')
  // The closed account keeps the old device id, while the next driver is listed under the id the
  // phone has now. Neither may carry the other's.
  expect((await userOf(phone, '13911117777'))?.设备).toEqual([former])
  expect((await userOf(phone, '13911118888'))?.设备).toEqual([await deviceId(phone)])
})

test('a guest who opens the page of a driver signs in first, and then stands on it', async () => {
  const phone = await openPhone('/#/subPackageMycenter/pages/infoEdit?type=nickName')
  await phone.waitForURL('**/#/pages/login/login')
  await phone.goBack()
  await phone.getByRole('button', { name: '去登录' }).waitFor()
  // the first tap may be ignored: a page opens only once within half a second
  await insist(() => phone.getByRole('button', { name: '去登录' }).tap(), phone.waitForURL('**/pages/login/login'))
  await signIn(phone, '13911116666')
  await phone.getByRole('textbox', { name: '昵称' }).fill('新车主')
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.waitForURL('**/#/pages/index/index')
  const users = await phone.desk<{ 手机号: string; 昵称: string }[]>('users')
  // Filtering all users by the new name shows that it was given to this driver and to nobody else.
  expect(users.filter(({ 昵称 }) => 昵称 === '新车主').map(({ 手机号 }) => 手机号)).toEqual(['13911116666'])
})

test('a guest who logs in for a tab comes back to it', async () => {
  const phone = await openPhone('/')
  await phone.getByText('订单', { exact: true }).tap()
  await signIn(phone, '13800000001')
  await phone.getByRole('tab', { name: '好礼券/卡' }).waitFor()
})

test('a machine that the app could not ask for without a login opens once the late login is there', async () => {
  const phone = await openPhone('/', { userId: 20001, ownClock: true, ...atMachine })
  // The stored token is no longer accepted, so the app needs a new login, which the route below
  // holds back.
  await phone.turn('sessions', 'expire')
  let answer = () => {}
  const isLate = new Promise<void>(resolve => {
    answer = resolve
  })
  await phone.route('**/getInfoByUUID?*', async route => {
    await isLate
    await route.continue()
  })
  // The added query makes this a new document; a change of the hash alone would keep the running
  // app and its login.
  await phone.goto('/?again#/subPackageAutowash/pages/washA0/index?deviceNo=3001')
  const retry = phone.getByRole('button', { name: '重试' })
  // The phone's clock is moved on again and again until the app gives up waiting and offers
  // another try.
  await insist(() => phone.pass(4), retry.waitFor())
  // Nobody taps 重试 after this, so the machine's page has to open by itself when the login arrives.
  answer()
  await phone.getByRole('button', { name: '支付 ¥25' }).waitFor()
})

test('a log-out stays, although a second tab had begun to log the driver in', async () => {
  const phone = await openPhone('/#/pages/login/login')
  await signIn(phone, '13800000001')
  await phone.waitForURL('**/#/pages/index/index')
  let answer = () => {}
  const isOut = new Promise<void>(resolve => {
    answer = resolve
  })
  // Pages of one context share their storage, so both tabs use the same token and user.
  const second = await phone.context().newPage()
  // The login is fetched before the log-out and delivered after it. `times: 1` lets any further
  // login of the second tab pass normally.
  const hold = async (route: Route) => {
    const response = await route.fetch()
    await isOut
    await route.fulfill({ response })
  }
  await second.route('**/getInfoByUUID?*', hold, { times: 1 })
  const asked = second.waitForRequest('**/getInfoByUUID?*')
  await second.goto('/#/subPackageMycenter/pages/infoEdit?type=nickName')
  // The log-out may begin only when the second tab has asked, or there would be no race.
  await asked

  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: '林小满' }).tap()
  await phone.getByRole('button', { name: '退出登录' }).tap()
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.getByText('Hello！').waitFor()
  answer()
  await second.waitForURL('**/#/pages/login/login')
  // The late answer must not put the driver's token back; the phone stays with the user it got at
  // the log-out.
  expect(await caller(phone)).toBe('13000000000')
})

test('a second tab serves whoever has signed in on the first one, which stays as it is', async () => {
  const phone = await openPhone('/#/pages/login/login')
  await signIn(phone, '13800000001')
  await phone.waitForURL('**/#/pages/index/index')
  const second = await phone.context().newPage()
  await second.goto('/#/subPackageAutowash/pages/washA0/index?deviceNo=3001')
  await second.getByRole('button', { name: '支付 ¥25' }).waitFor()

  // Counting starts after the first tab's own loads, so any load from here on is one it should not
  // have made.
  let loads = 0
  phone.on('load', () => loads++)
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: '林小满' }).tap()
  await phone.getByRole('button', { name: '退出登录' }).tap()
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.getByText('Hello！').waitFor()
  await phone.getByRole('button', { name: '订单' }).tap()
  await signIn(phone, '13800000002')
  await phone.getByRole('tab', { name: '好礼券/卡' }).waitFor()

  // The price changes from ¥25 to ¥30, which shows that the second tab now serves the other
  // driver.
  await second.getByRole('button', { name: '支付 ¥30' }).waitFor()
  // Imitates a return to each tab, a moment at which the app may compare its driver with the
  // stored one. The first tab made the change itself and so has no reason to reload.
  for (const tab of [phone, second]) await tab.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await phone.waitForLoadState('networkidle')
  expect(loads).toBe(0)
})
