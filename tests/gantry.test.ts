/*
 * Drives the app in a browser against a simulated machine, from parking to payment and the start
 * of the wash. Each test first sets the machine, the car or the driver's rights through `set`,
 * then opens a phone and acts as the driver would. Most flows end by waiting for the address of
 * the order page. Where the screen alone proves too little, the recorded payments and analytics
 * calls are read as well.
 */
import type { Route } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { confirm, order, payByWallet } from './support/gantryOrder'
import { atMachine, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
/**
 * Tied to the end of the address, so the page counts as reached only with a numeric order id.
 */
const ORDER = /subPackageOrder\/pages\/index\?service=true&orderId=\d+$/

/**
 * The device number is the one used as `factoryId` in the addresses below, so a setting acts on
 * the machine the phone has opened.
 */
const set = (option: string, value: unknown) => openPhone.turn('machines', 'set', { deviceNo: '3301', option, value })

// The car stands correctly at the start of each test; a test that needs another position sets it
// itself afterwards.
beforeEach(async () => {
  await openPhone.turn('clock', 'speed', { speed: 10 })
  await set('parking', 'parked')
})

/**
 * With a string, `exact` demands the whole name, so '确定' does not also hit a longer label. For a
 * regular expression it has no effect.
 */
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name, exact: true }).tap()

/**
 * Goes straight to the order page and skips the notes and the guiding in.
 */
const park = (userId = DRIVER) =>
  openPhone('/#/subPackageNormalWash/pages/washSure/index?factoryId=3301&modeId=329', { userId, ...atMachine })

const payments = (phone: Phone) => phone.desk<{ state: string }[]>('payments')

/**
 * Polls, because the report may arrive after the screen has changed. `objectContaining` allows
 * further fields in the event, so only the values that matter are named.
 */
const hasReported = async (phone: Phone, event: string, values: object) =>
  expect
    .poll(async () => (await phone.desk<{ values: unknown[] }[]>('analytics')).map(call => call.values))
    .toContainEqual([event, expect.objectContaining(values)])

test('a driver reads the notes, parks, chooses, pays, and the machine washes', async () => {
  // Replaces the 'parked' of the shared setup before the page opens, so that the driver is first
  // told to drive on.
  await set('parking', 'short')
  const phone = await openPhone('/#/subPackageNormalWash/pages/startService?factoryId=3301', {
    userId: DRIVER,
    ...atMachine,
  })
  await tap(phone, '我可以洗')
  await phone.getByText('请缓慢前进', { exact: true }).waitFor()
  // The door is opened before the car is parked, so the warning about the door is what comes up
  // next.
  await set('doors', 'left')
  await set('parking', 'parked')
  await phone.getByText('请关闭车门，检测到左侧车门未关').waitFor()
  await set('doors', 'closed')
  await phone.getByRole('button', { name: /标准洗/ }).tap()
  await tap(phone, '下一步')
  await phone.getByText('确认完成以下操作').waitFor()
  await tap(phone, '下一步')
  await order(phone)
  await confirm(phone)
  await phone.waitForURL(ORDER)
})

// Checks that the page may show the station early but does not sell until the fresh answer is
// there. After that the machine's state changes, and the same button leads to the webview page
// instead of to an order.
test('the order is drawn from what was known of the station, and is sold as the station is now', async () => {
  await set('camera', 'blind')
  const phone = await openPhone('/#/subPackageNormalWash/pages/startService?factoryId=3301', {
    userId: DRIVER,
    ownClock: true,
    ...atMachine,
  })
  await tap(phone, '我可以洗')
  await phone.getByRole('button', { name: '下一步', disabled: false }).tap()
  await phone.getByText('确认完成以下操作').waitFor()
  // Moves the phone's own clock on, which is possible because it was opened with `ownClock`.
  await phone.pass(90)

  let answer = () => {}
  // Keeps the request waiting and leaves its release to `answer`, so the test decides when the
  // station's reply comes. With `times: 1` only the first such request is held.
  const hold = (route: Route) => {
    answer = () => void route.continue()
  }
  await phone.route('**/getByDeviceNo?*', hold, { times: 1 })
  // Begins to listen before the tap; otherwise a quick answer could be missed.
  const priced = phone.nextAnswer('listUserEquitiesToCV2')
  await tap(phone, '下一步')
  await phone.getByRole('heading', { name: '庆春广场站' }).waitFor()
  await priced
  await phone.drawn()
  // The rights have been answered and the page is drawn by now, so the button is checked while the
  // station's answer is the one still held.
  expect(await phone.getByRole('button', { name: /^支付/ }).isDisabled()).toBe(true)
  answer()
  await phone.getByRole('button', { name: /^支付 ¥/, disabled: false }).waitFor()

  await phone.goBack()
  await phone.pass(1)
  // Changed after going back, so the next tap meets a machine in another state than the one drawn
  // before.
  await set('machine', 2050)
  await tap(phone, '下一步')
  await phone.waitForURL('**/#/pages/webview/index*')
})

test('a paid order whose machine does not start is restarted; nobody is led away from it or pays twice', async () => {
  // Makes the start fail after the payment, which brings up the failure screen.
  await set('start', 1)
  const phone = await park()
  await payByWallet(phone)
  await phone.getByRole('heading', { name: '启动失败' }).waitFor()
  await hasReported(phone, 'pay_handler', { status: 'success', vdl_type: 'normal' })
  // Counted before the restart; the same length at the end shows that starting again took no
  // second payment.
  const before = (await payments(phone)).length
  // A car out of place brings a message on this screen, and the restart button must still be there
  // once it is parked again.
  await set('parking', 'short')
  await phone.getByText('请听从洗车机引导正确停车！').waitFor()
  await set('parking', 'parked')
  await tap(phone, '重新启动')
  await phone.waitForURL(ORDER)
  expect(await payments(phone)).toHaveLength(before)
})

test('an order whose answer got lost is given up, and frees its coupon', async () => {
  const phone = await park()
  await phone.route('**/washorder/create', async route => {
    // The request does reach the server, so the order exists there, but the reload throws the
    // answer away before the phone learns of it.
    await route.fetch()
    await phone.reload()
  })
  await order(phone)
  // Set up before the next attempt, since the cancelling request may be sent at any step of it.
  const givenUp = phone.waitForRequest('**/washorder/cancel?*')
  await phone.getByRole('radio', { name: /微信支付/ }).tap()
  await confirm(phone)
  await givenUp
})

test('a lost answer to the driver’s consent lays no dialog over the stop button', async () => {
  const phone = await park()
  let lose = () => {}
  // Holds the request that saves the consent, and `lose` later breaks it off.
  await phone.route('**/userKeyValue/saveOrUpdate', route => {
    lose = () => void route.abort()
  })
  await order(phone)
  await confirm(phone)
  await phone.waitForURL(ORDER)
  const failed = phone.waitForEvent('requestfailed', request => request.url().endsWith('/userKeyValue/saveOrUpdate'))
  // Called only after the order page is open, so the failure comes while the stop button is in
  // use. A dialog over that button would make the tap below time out, as Playwright taps only what
  // is not covered.
  lose()
  await failed
  await phone.drawn()
  await tap(phone, '紧急停止')
  await phone.getByRole('dialog').getByRole('button', { name: '结束洗车' }).waitFor()
})

test('a car that has moved is guided in again', async () => {
  const phone = await park()
  // Waits until the order could be paid, so the car moves on a page that is ready and not during
  // loading.
  await phone.getByRole('button', { name: /^支付 ¥/ }).waitFor()
  await set('parking', 'ahead')
  const guided = phone.waitForURL(/startService\?factoryId=3301$/)
  await tap(phone, '重新停车')
  await guided
})

test('a pickup is refused; an old car is washed at its driver’s own risk', async () => {
  // The car is set before the page opens, and the second half opens a new phone for the old car.
  // The pickup ends in a message and a failed order report, while the old car gets a question that
  // can be accepted.
  await set('car', 'pickup')
  const refused = await park()
  await order(refused)
  await refused.getByRole('radio', { name: /免密支付/ }).tap()
  await confirm(refused)
  await refused.getByText('您的车型为皮卡货车类，不支持清洗').waitFor()
  await hasReported(refused, 'save_order', { status: 'fail', reason: 'old_or_pickup' })

  await set('car', 'old')
  const phone = await park()
  await order(phone)
  await confirm(phone)
  await tap(phone, '继续洗')
  await phone.waitForURL(ORDER)
})

test('an unlimited right gets its plate before money is taken, and then pays the wash', async () => {
  await set('right', 'unbound')
  const phone = await park()
  await order(phone)
  // Starts at the third place, so the five characters typed next fill places three to seven of the
  // plate.
  await phone.getByRole('button', { name: '车牌第3位' }).tap()
  const keyboard = phone.getByRole('dialog', { name: '车牌键盘' })
  for (const name of '36K7M') await keyboard.getByRole('button', { name, exact: true }).tap()
  await keyboard.getByRole('button', { name: '完成' }).tap()
  await tap(phone, '确认绑定')
  // The first `order` led to the binding of the plate, so a second one is needed; now the right
  // covers the whole price.
  await order(phone, /^支付 ¥0/)
  await phone.waitForURL(ORDER)
})

test('a coupon pays what a right leaves, unless the driver wants none, also with the next right', async () => {
  await set('right', 'share')
  const phone = await park()
  // The pattern checks only the beginning of the amount, so ¥2.50 would match as well as ¥2.
  await phone.getByRole('button', { name: /^支付 ¥2/ }).waitFor()
  await phone.getByRole('button', { name: /优惠券/ }).tap()
  await tap(phone, '不使用优惠券')
  // Both rounds tap the same right, and the expected amount goes from 15 to 5. A coupon that came
  // back on its own after a change of right would lower these amounts and fail the test.
  for (const amount of [/^支付 ¥15/, /^支付 ¥5/]) {
    await phone.getByRole('button', { name: /权益抵扣/ }).tap()
    await phone.getByRole('checkbox', { name: /龙门会员/ }).tap()
    await tap(phone, '确定')
    await phone.getByRole('button', { name: amount }).waitFor()
  }
  await payByWallet(phone)
  await phone.waitForURL(ORDER)
  // The array must match in length too, so this also proves that there was just one payment.
  expect(await payments(phone)).toMatchObject([{ amount: 5 }])
})

test('the bank pays for whoever has no coupon, once it knows the driver, also after a refusal', async () => {
  const phone = await park(20002)
  // Set after the first visit, and the reload then lets the page find the card for a driver it has
  // already met.
  await set('bankCard', 'yes')
  await phone.reload()
  await order(phone, /^支付 ¥0/)
  // The check runs in a frame of its own, so its buttons have to be looked up inside it. It is
  // refused once, and the order is then placed again from the start.
  await phone.frameLocator('iframe').getByRole('button', { name: '验证失败' }).tap()
  await phone.getByText('洗车权益校验失败，请重新扫码！').waitFor()
  await tap(phone, '确定')
  await order(phone, /^支付 ¥0/)
  await phone.frameLocator('iframe').getByRole('button', { name: '确认使用' }).tap()
  await phone.waitForURL(ORDER, { timeout: 20_000 })
})
