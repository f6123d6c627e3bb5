/*
 * Plays orders at machine 3401 in a browser, from guiding the car in to the order page, including
 * failed starts, refunds, points and the exit gate. A test sets the sandbox's switches with `set`,
 * opens the page with `driveIn` and then acts as the driver. Where the wallet pays, `goOnToOrder`
 * has to come before `payByWallet`, because it chooses the wallet that the latter relies on.
 */
import { beforeEach, expect, test } from 'vitest'
import { atMachine, insist, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
const OTHER_DRIVER = 20002
const ORDER = /subPackageOrder\/pages\/index\?service=true&orderId=\d+$/

const set = (option: string, value: unknown) => openPhone.turn('machines', 'set', { deviceNo: '3401', option, value })

// Starts each test with a parked car; a test that needs another position sets it before opening
// the page.
beforeEach(async () => {
  await openPhone.turn('clock', 'speed', { speed: 10 })
  await set('conveyor', 'parked')
})

const driveIn = (userId?: number) =>
  openPhone('/#/subPackageAutowash/pages/index?factoryId=3401', { userId, ...atMachine })

/**
 * Matches the beginning only, so that whatever follows in the button's name doesn't matter.
 */
const startButton = (phone: Phone) => phone.getByRole('button', { name: /^立即启动/ })

async function chooseWallet(phone: Phone) {
  await phone.getByRole('button', { name: /^支付方式/ }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
}

async function goOnToOrder(phone: Phone) {
  await phone.getByRole('button', { name: '下一步' }).tap()
  await chooseWallet(phone)
}

async function payByWallet(phone: Phone) {
  await startButton(phone).tap()
  await phone.getByRole('button', { name: '确认支付' }).tap()
}

const orders = (phone: Phone) => phone.desk<{ state: string }[]>('payments')

test('the machine guides the car in, its plate makes the wash cheaper, and a paid wash starts', async () => {
  await set('conveyor', 'ahead')
  await set('plateOffer', 'cheaper')
  const phone = await driveIn(DRIVER)
  await phone.getByText('车辆超前，请缓慢后退').waitFor()
  // While the car is too far ahead nobody gets on to the order; the button is tapped only after
  // the conveyor reports it as parked.
  expect(await phone.getByRole('button', { name: '下一步' }).isDisabled()).toBe(true)
  await set('conveyor', 'parked')
  await goOnToOrder(phone)
  await payByWallet(phone)
  await phone.waitForURL(ORDER)
  // it costs 60 % of 38 yuan, minus a coupon for 8 yuan and points for 10 yuan
  expect(await phone.desk('payments')).toMatchObject([{ amount: 4.8 }])
})

test('a machine that does not start is restarted, also after the page was loaded anew; nobody pays twice', async () => {
  await set('start', 1)
  const phone = await driveIn(DRIVER)
  await goOnToOrder(phone)
  // This phone gets its order ready before the first one pays, so its page can't know of that
  // payment when it is tapped later.
  const waiting = await driveIn(DRIVER)
  await goOnToOrder(waiting)
  // Counts what is there already, so that the final check sees only what this test adds: one
  // payment for three pages, a failed start and a restart.
  const before = (await orders(phone)).length
  await payByWallet(phone)
  await phone.getByRole('heading', { name: '启动失败' }).waitFor()
  const second = await driveIn(DRIVER)
  await second.getByRole('heading', { name: '启动失败' }).waitFor()
  // the order of the waiting phone was ready before; it takes over the paid one
  await startButton(waiting).tap()
  await waiting.getByRole('heading', { name: '启动失败' }).waitFor()
  // After loading anew, the page must offer the restart from what is stored, not from what it held
  // in memory.
  await phone.reload()
  await phone.getByRole('button', { name: '重新启动' }).tap()
  await phone.waitForURL(ORDER)
  expect(await orders(phone)).toHaveLength(before + 1)
})

test('a driver who is too far away does not get past the question', async () => {
  await set('phone', 8000)
  const phone = await driveIn(DRIVER)
  // Waits until the app has noted a position, so that the tap is judged by the distance and not by
  // a position still to come.
  await phone.waitForFunction(() => localStorage.getItem('w_userlat'))
  const next = phone.getByRole('button', { name: '下一步' })
  await next.tap()
  await phone.getByText('您的定位与洗车机距离过远').waitFor()
  await phone.getByRole('button', { name: '联系客服' }).tap()
  // Calling for help must not count as consent: the same tap leads to locating again instead of to
  // the order.
  await next.tap()
  await phone.says('正在获取定位信息')
})

test('an order that never starts is paid back, and the next tap buys a new one', async () => {
  await set('start', 99)
  const phone = await driveIn(DRIVER)
  await goOnToOrder(phone)
  await payByWallet(phone)
  await phone.getByRole('heading', { name: '启动失败' }).waitFor()
  // Moves the sandbox's clock on by eight minutes instead of waiting for the service to give the
  // order up.
  await phone.turn('clock', 'forward', { seconds: 480 })
  await phone.getByText('洗车费用已退还至您的账户').waitFor()
  expect((await orders(phone))[0].state).toBe('已退款')
  await phone.getByRole('button', { name: '确定' }).tap()
  await set('start', 0)
  // for a moment after a purchase has ended, taps buy nothing
  const confirm = phone.getByRole('button', { name: '确认支付' })
  // Repeating this tap costs nothing, because money only moves with 确认支付, which is tapped once
  // below.
  await insist(() => startButton(phone).tap(), confirm.waitFor())
  await confirm.tap()
  await phone.waitForURL(ORDER)
})

test('who has paid nothing reads of no refund when the machine never starts', async () => {
  await set('price', 'free')
  await set('start', 99)
  const phone = await driveIn(DRIVER)
  await phone.getByRole('button', { name: '下一步' }).tap()
  await startButton(phone).tap()
  await phone.getByRole('heading', { name: '启动失败' }).waitFor()
  await phone.getByText('您可以选择重新启动。').waitFor()
  // Covers both 退款 and 退还 anywhere on the page, since a free wash has nothing to give back.
  expect(await phone.locator('body').innerText()).not.toMatch(/退[款还]/)
  await phone.turn('clock', 'forward', { seconds: 480 })
  await phone.getByText('洗车机启动失败，请重新扫码尝试。').waitFor()
  await phone.getByRole('button', { name: '确定' }).tap()
  // Coming from another address makes the app load afresh, so the order's text below can't be left
  // over from the page that saw the failure.
  await phone.goto('/404')
  await phone.goto('/')
  await phone.getByRole('button', { name: '订单', exact: true }).tap()
  await phone.getByText('已取消').first().tap()
  await phone.getByText('洗车机启动失败，请重新扫码尝试。').waitFor()
  expect(await phone.locator('body').innerText()).not.toMatch(/退[款还]/)
})

test('points of the fuel company pay with their password only, and giving up cancels the order', async () => {
  await openPhone.turn('partnerPoints', 'set', { userId: OTHER_DRIVER, points: 450, password: '123456' })
  const phone = await driveIn(OTHER_DRIVER)
  await phone.getByRole('button', { name: '下一步' }).tap()
  await phone.getByText('200积分一次').waitFor()
  await startButton(phone).tap()
  // Giving up at the password must take no points. The second attempt then costs 200, which leaves
  // 450 - 200 = 250; had both been charged, 50 would be left.
  await phone.getByRole('dialog', { name: '易捷积分支付密码' }).getByRole('button', { name: '取消' }).tap()
  await startButton(phone).tap()
  await phone.getByLabel('密码', { exact: true }).fill('123456')
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.waitForURL(ORDER)
  expect(await phone.desk('partnerPoints')).toMatchObject([{ 积分: 250 }])
})

test('a driver who does not want to wash leaves through the exit gate, or closes it and stays', async () => {
  // The gate moves by the sandbox's clock, so the tests for 开闸中 and 关闸中 come before this call and
  // those for the result after it.
  const moveGate = () => openPhone.turn('clock', 'forward', { seconds: 4 })
  // Opening still works in this state, but closing fails, which the driver is told after trying.
  await set('gate', 'blocked')
  const phone = await driveIn(DRIVER)
  await phone.getByRole('button', { name: /易损车辆/ }).tap()
  await phone.getByRole('button', { name: '不洗了' }).tap()
  await phone.getByRole('button', { name: '开闸' }).tap()
  await phone.getByText('开闸中…').waitFor()
  await moveGate()
  await phone.getByText('已开闸，请向前驶离').waitFor()
  await phone.getByRole('button', { name: '关闸，继续洗' }).tap()
  await phone.getByText('无法关闸').waitFor()
  await phone.getByRole('button', { name: '知道了' }).tap()
  await set('gate', 'fine')
  // Only a request that starts after the gate was mended counts, so the page has its new state.
  // Two drawn frames then let it show that before the next tap.
  await phone.nextAnswer('listLatestValuesByDeviceId')
  await phone.drawn()
  await phone.getByRole('button', { name: '关闸，继续洗' }).tap()
  await phone.getByText('关闸中…').waitFor()
  await moveGate()
  await phone.waitForURL(/pages\/index\?factoryId=3401/)
})

test('the speaker button plays a prompt that the phone has held back, and mutes it at the next tap', async () => {
  const phone = await driveIn(DRIVER)
  // questions that the test asks the page would count as touches and allow sound
  await phone.addInitScript(() => Object.defineProperty(navigator, 'userActivation', { value: undefined }))
  // An init script takes effect with the next load, so the page that is already open has to be
  // loaded again.
  await phone.reload()
  const speaker = phone.getByRole('button', { name: '语音提示' })
  await speaker.tap()
  expect(await speaker.getAttribute('aria-pressed')).toBe('true')
  await speaker.tap()
  expect(await speaker.getAttribute('aria-pressed')).toBe('false')
})
