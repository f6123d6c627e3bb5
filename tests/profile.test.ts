/*
 * Changes a driver's name, birthday and phone number through the edit pages, and logs drivers out
 * when the service and the app disagree about who they are. The edit helper jumps to a form,
 * confirm submits it and atHome waits for the return to the start page. Results are checked in the
 * desk's records as well as on the page, partly after a reload, so that a value kept merely in the
 * page's memory doesn't pass.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

/**
 * The function runs inside the page and can't see variables of the test, so the type is handed
 * over as an argument.
 */
const edit = (phone: Phone, type: string) =>
  phone.evaluate(field => {
    location.hash = `#/subPackageMycenter/pages/infoEdit?type=${field}`
  }, type)
/**
 * Without exact the name would also match buttons that merely contain 确认.
 */
const confirm = (phone: Phone) => phone.getByRole('button', { name: '确认', exact: true }).tap()
const atHome = (phone: Phone) => phone.waitForURL('**/#/pages/index/index')

/** The service makes the change all the same. */
const loseAnswers = (phone: Phone, path: string) =>
  phone.route(path, async route => {
    // The request goes through before the page is given a network error. Aborting first would
    // leave the change unmade, and the test expects the app to notice that it was made.
    await route.fetch()
    await route.abort()
  })

async function chooseInWheel(phone: Phone, name: string) {
  await phone.getByRole('option', { name, exact: true }).tap()
  // Waiting for the selected state keeps the next wheel from being touched before this choice has
  // taken effect.
  await phone.getByRole('option', { name, exact: true, selected: true }).waitFor()
}

test('name, birthday and phone number are changed, and stand in the next start', async () => {
  const phone = await openPhone()
  // The phone starts as user 15949. Its w_openid is read once that start is through, then bound to
  // 20001, and the reload makes the app take up the new user.
  await phone.waitForFunction(() => localStorage.w_userid === '15949')
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.w_openid))
  await phone.turn('users', 'bind', { uuid, userId: 20001 })
  await phone.reload()
  await phone.waitForFunction(() => localStorage.w_userid === '20001')

  await loseAnswers(phone, '**/updateUserByCurrentLoginUser')
  await edit(phone, 'nickName')
  await phone.getByRole('textbox', { name: '昵称' }).fill('  ')
  await confirm(phone)
  await phone.says('昵称不能为空')
  // The blanks around the name are there on purpose: the desk must show 小满 without them at the
  // end.
  await phone.getByRole('textbox', { name: '昵称' }).fill(' 小满 ')
  await confirm(phone)
  await atHome(phone)

  await edit(phone, 'birthDate')
  await phone.getByRole('button', { name: '年/月/日' }).tap()
  await chooseInWheel(phone, '2000年')
  await chooseInWheel(phone, '1月')
  await chooseInWheel(phone, '31日')
  // February has no 31st, so the wheel moves to its last day
  await chooseInWheel(phone, '2月')
  await phone.getByRole('button', { name: '确定' }).tap()
  await confirm(phone)
  await phone.getByRole('button', { name: '确定' }).tap()
  await atHome(phone)

  const mobile = '13922223333'
  await edit(phone, 'phone')
  await phone.getByText('13800000001').waitFor()
  await phone.getByRole('textbox', { name: '新手机号' }).fill(mobile)
  await phone.getByRole('button', { name: '点击获取' }).tap()
  // Two digits and an s are the countdown on the button, a sign that the request for a code went
  // out.
  await phone.getByRole('button', { name: /^\d\ds$/ }).waitFor()
  await phone.getByRole('textbox', { name: '验证码' }).fill('000000')
  await confirm(phone)
  await phone.says('验证码错误，请重新输入')
  const sent = (await phone.desk('codes')).find(({ 手机号 }) => 手机号 === mobile)
  await phone.getByRole('textbox', { name: '验证码' }).fill(String(sent?.短信验证码))
  // Set after the wrong code was tried, because the refusal of that code has to reach the page.
  await loseAnswers(phone, '**/update/mobile')
  await confirm(phone)
  await atHome(phone)

  await phone.reload()
  expect(await phone.desk('users')).toContainEqual(expect.objectContaining({ id: 20001, 昵称: '小满', 手机号: mobile }))
  await edit(phone, 'phone')
  await phone.getByText(mobile).waitFor()
  await edit(phone, 'birthDate')
  const form = phone.getByRole('region', { name: '生日' })
  // The wheels stood at 31 January 2000 when the month went to February. As 2000 is a leap year,
  // the day became 29.
  await form.getByText('2000-02-29').waitFor()
  // Once a birthday is stored, the form offers no button to change it again.
  expect(await form.getByRole('button', { name: '确认' }).count()).toBe(0)
})

test.each([320, 412, 414, 430])(
  'on a phone %i wide the birthday is the one in the middle of the wheels',
  async width => {
    const phone = await openPhone('/', { userId: 20002, viewport: { width, height: 720 } })
    await edit(phone, 'birthDate')
    await phone.getByRole('button', { name: '年/月/日' }).tap()
    // The taps go by name, but the button below shows what the wheels settled on, so a wheel that
    // stops one row off at some width gives another date.
    for (const part of ['1962年', '6月', '15日']) await chooseInWheel(phone, part)
    await phone.getByRole('button', { name: '确定' }).tap()
    await phone.getByRole('button', { name: '1962-06-15' }).waitFor()
  },
)

const logOut = async (phone: Phone) => {
  await phone.getByRole('button', { name: '退出登录' }).tap()
  await phone.getByRole('button', { name: '确定' }).tap()
}

test('a driver whose number was changed on another phone can log out at the second try', async () => {
  const mobile = '13922224444'
  const phone = await openPhone('/', { userId: 20001 })
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: /^林小满/ }).tap()
  // Posts from inside the page with its own access token but past the app's code, so the app still
  // holds the old number afterwards, as if another phone had made the change.
  const send = (path: string, data: object) =>
    phone.evaluate(
      async ([path, body]) => {
        const headers = { 'content-type': 'application/json', accesstoken: JSON.parse(localStorage.accessToken) }
        await fetch(path, { method: 'POST', headers, body })
      },
      [path, JSON.stringify(data)],
    )
  await send('/auth/verificationCode/getMsgCodeWithoutImageCode', { mobile })
  const sent = (await phone.desk('codes')).find(({ 手机号 }) => 手机号 === mobile)
  await send('/auth/update/mobile', { newMobile: mobile, msgCode: sent?.短信验证码 })

  await logOut(phone)
  await phone.says('退出登录失败，请重试')
  // The new number on the page shows that the failed try made the app fetch its user again, which
  // is what lets the second try succeed.
  await phone.getByRole('button', { name: `手机号 ${mobile}` }).waitFor()
  await logOut(phone)
  await phone.getByText('Hello！').waitFor()
})

test('a driver whose phone the service no longer knows can still log out', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: /^林小满/ }).tap()
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.w_openid))
  // The refusal is in the body: fulfill answers with HTTP status 200 unless told otherwise, so the
  // app has to read code 500 from the JSON.
  await phone.route(`**/getInfoByUUID?uuid=${uuid}`, route =>
    route.fulfill({ json: { code: 500, msg: '该设备未绑定用户', data: null } }),
  )
  // The session expires after the route is in place, so an attempt to recognise the phone again
  // meets the refusal.
  await phone.turn('sessions', 'expire')
  await logOut(phone)
  await phone.getByText('Hello！').waitFor()
})
