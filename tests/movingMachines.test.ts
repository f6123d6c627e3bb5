/*
 * Plays through washes at machines that move around or under the car, a gantry (3301) and a tunnel
 * (3401), while the service, the driver's phones and the machine disagree for a time. Each test
 * starts from a parked car, sets the machine's state through the service, and delays, drops or
 * rewrites single answers to bring about one certain order of events. The aim throughout is that
 * the driver lands on the order that was really paid, and that no dialog lies over the button they
 * need. Some phones run on a clock of their own, so there the service's time and the phone's time
 * are moved separately.
 */
import type { Route } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { confirm, openWallet, order, payByWallet } from './support/gantryOrder'
import { atMachine, leaveAndReturn, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
/**
 * Ends with the digits of the order, so it matches only the page of one definite order that is in
 * service.
 */
const ORDER = /subPackageOrder\/pages\/index\?service=true&orderId=\d+$/
const GANTRY = '/#/subPackageNormalWash/pages/startService?factoryId=3301'
/**
 * Goes straight to the order page and so skips the checks of the start page. The page must
 * therefore make its own.
 */
const GANTRY_ORDER = '/#/subPackageNormalWash/pages/washSure/index?factoryId=3301&modeId=329'
const TUNNEL = '/#/subPackageAutowash/pages/index?factoryId=3401'

const set = (deviceNo: string, option: string, value: unknown) =>
  openPhone.turn('machines', 'set', { deviceNo, option, value })

// Runs before every test, so a test that needs another speed or a car not yet parked has to set it
// afterwards.
beforeEach(async () => {
  await openPhone.turn('clock', 'speed', { speed: 10 })
  await set('3301', 'parking', 'parked')
  await set('3401', 'conveyor', 'parked')
})

const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()
const payments = async () => (await openPhone.desk('payments')).length

/**
 * Stops before 确认支付, because some tests expect a refusal at this point; those that go on tap it
 * themselves.
 */
async function payAtTunnel(phone: Phone) {
  await tap(phone, /^支付方式/)
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, /^立即启动/)
}

test('the order page leads nobody back under a gantry that is at work, and sees a door that was opened', async () => {
  const phone = await openPhone(GANTRY_ORDER, { userId: DRIVER, ownClock: true, ...atMachine })
  await phone.getByRole('button', { name: /^支付 ¥/ }).waitFor()
  await set('3301', 'gantry', 'washing')
  await phone.getByText('洗车机正在服务中，请等待').waitFor()
  // Read once, which is sound only because the message about the running machine has already been
  // waited for.
  expect(await phone.getByText('重新停车').count()).toBe(0)
  await set('3301', 'gantry', 'standby')
  await set('3301', 'doors', 'left')
  await phone.getByText('请关闭车门，检测到左侧车门未关').waitFor()
  expect(await phone.getByRole('button', { name: /^支付/ }).isDisabled()).toBe(true)
  // the driver's other phone has started the machine, and this phone's first question about that gets no answer
  await phone.route('**/washorder/last', route => route.abort(), { times: 1 })
  // Set up before the driver's wash begins, so that the one dropped question is surely noticed.
  // Only after it has failed does the phone's clock go on, which makes the page ask a second time,
  // and that question gets through.
  const missed = phone.waitForEvent('requestfailed')
  await set('3301', 'driver', 'me')
  await missed
  await phone.pass(12)
  await phone.waitForURL(ORDER)
})

test('an order page opened by its address sells nothing to a driver who is far away', async () => {
  await set('3301', 'phone', 8000)
  const phone = await openPhone(GANTRY_ORDER, { userId: DRIVER, ...atMachine })
  // Compared with the later count instead of zero, so the check doesn't depend on earlier
  // payments.
  const before = await payments()
  await order(phone)
  await phone.getByText('您的定位与洗车机距离过远').waitFor()
  expect(await payments()).toBe(before)
})

test('a driver without a position vouches for it once, and is not asked again before the order', async () => {
  // Opened without a position, so the driver has to confirm by hand; the order afterwards must go
  // through without the same question.
  const phone = await openPhone(GANTRY, { userId: DRIVER })
  await tap(phone, '我可以洗')
  await tap(phone, '确认洗车')
  await tap(phone, '下一步')
  await phone.getByText('确认完成以下操作').waitFor()
  await tap(phone, '下一步')
  await order(phone)
  await confirm(phone)
  await phone.waitForURL(ORDER)
})

test('a scan of a stopped gantry leads to its recovery, or to the staff, but not to the old receipt', async () => {
  const phone = await openPhone('/', { userId: DRIVER, ...atMachine })
  await set('3301', 'driver', 'me')
  await phone.turn('runningWashes', 'alarm', { recovers: 'staff' })
  // The wash is already settled, so its receipt exists, and yet the scan must lead to the staff
  // because the machine isn't well.
  await phone.turn('runningWashes', 'settle')
  await phone.goto(GANTRY)
  await phone.getByText('洗车机状态异常，请联系客服').first().waitFor()
  await phone.getByRole('button', { name: '联系客服' }).waitFor()
  await set('3301', 'gantry', 'stopped')
  const question = phone.getByText('洗车机停止中，请先前往恢复')
  await leaveAndReturn(phone, question)
  await tap(phone, '确定')
  await phone.getByText('洗车已暂停').waitFor()
})

test('a scan while a paid order starts shows the wash that was paid, and no dialog stays over its stop button', async () => {
  // With 1 the first start fails and the restart goes through.
  await set('3301', 'start', 1)
  const phone = await openPhone(GANTRY_ORDER, { userId: DRIVER, ...atMachine })
  await order(phone)
  await confirm(phone)
  await phone.getByRole('heading', { name: '启动失败' }).waitFor()
  const second = await openPhone(GANTRY, { userId: DRIVER, ...atMachine })
  await second.getByRole('heading', { name: '启动失败' }).waitFor()
  // The service does restart the machine, but the phone is told 400. The page first reports a
  // failure and must then find out by itself that the wash is running.
  await second.route('**/washorder/restart?*', async route => {
    await route.fetch()
    await route.fulfill({ json: { code: 400, msg: '设备正在启动' } })
  })
  await tap(second, '重新启动')
  await second.getByText('洗车机启动失败，请重新尝试。').waitFor()
  await second.waitForURL(ORDER)
  // The tap is itself a check: Playwright waits until the button can receive it, so a dialog left
  // lying over it would let the test time out.
  await tap(second, '紧急停止')
  await second.getByRole('heading', { name: '标准洗' }).waitFor()
})

test('a driver who pays on two phones gets one wash, and what is said of the other money covers no stop button', async () => {
  // Back to normal speed, so that the start is still under way when the other phone pays.
  await openPhone.turn('clock', 'speed', { speed: 1 })
  const phones = [await openPhone(GANTRY_ORDER, { userId: DRIVER, ownClock: true, ...atMachine })]
  phones.push(await openPhone(GANTRY_ORDER, { userId: DRIVER, ...atMachine }))
  // Both wallets are open before either pays, so neither page can learn in time of the other's
  // order.
  for (const phone of phones) {
    await openWallet(phone)
    await phone.getByRole('button', { name: '确认支付' }).waitFor()
  }
  const [first, second] = phones
  // The phone opened last pays first and gets the wash; the money of the other is returned.
  await tap(second, '确认支付')
  await second.getByText('洗车机启动中').waitFor()
  await tap(first, '确认支付')
  await first.getByText('费用已退还').waitFor()
  await openPhone.turn('clock', 'forward', { seconds: 20 })
  await first.pass(12)
  await first.waitForURL(ORDER)
  await tap(first, '紧急停止')
  expect((await openPhone.desk('payments')).map(({ state }) => state)).toEqual(['已支付', '已退款'])
})

test('whoever comes back while the machine starts finds its stop button, and no news lies over it', async () => {
  const phone = await openPhone(GANTRY_ORDER, { userId: DRIVER, ...atMachine })
  await payByWallet(phone)
  await phone.getByText('洗车机启动中').waitFor()
  // Leaves the app altogether, and the machine finishes starting while no page is watching.
  await phone.goto('about:blank')
  await phone.turn('clock', 'forward', { seconds: 20 })
  // Holds back the answer about the last order until the news of the start is on the screen, or
  // the page has moved on already. This brings about the moment in which the news could cover the
  // stop button.
  const hear = async (route: Route) => {
    await Promise.race([phone.getByText('洗车机已启动，正在为您洗车。').waitFor(), phone.waitForURL(ORDER)])
    await route.continue()
  }
  await phone.route('**/washorder/last', hear, { times: 1 })
  await phone.goto(GANTRY_ORDER)
  await phone.waitForURL(ORDER)
  await tap(phone, '紧急停止')
})

test('a pickup is recognised although it parks after its driver went on, and the camera is slow', async () => {
  await set('3401', 'conveyor', 'short')
  await set('3401', 'car', 'pickup')
  const phone = await openPhone(TUNNEL, { userId: DRIVER, ownClock: true })
  let looks = 0
  // Replaced by the route below once a picture is asked for. The request then hangs until the test
  // calls it, which stands for a slow camera.
  let answer = () => {}
  await phone.route('**/captureAndRecognitionSyn', route => {
    looks++
    answer = () => void route.continue()
  })
  await tap(phone, '确认洗车')
  await phone.getByText('请继续前行').waitFor()
  // The car hasn't gone far enough yet, and a picture taken now could miss what it is.
  expect(looks).toBe(0)
  await set('3401', 'conveyor', 'parked')
  await phone.pass(6)
  await expect.poll(() => looks).toBe(1)
  await phone.pass(9)
  // The button becomes usable while the camera still hasn't answered, so the driver isn't held up
  // by it.
  await phone.getByRole('button', { name: /^立即启动/, disabled: false }).waitFor()
  // Waiting begins before the answer is let go, and payment only after it has arrived, so the
  // refusal rests on the recognised type.
  const seen = phone.waitForResponse('**/captureAndRecognitionSyn')
  answer()
  await seen
  await payAtTunnel(phone)
  await phone.getByText('您的车型为皮卡货车类，不支持清洗').waitFor()
})

test('a tunnel that washes another car says so to whoever waits', async () => {
  await set('3401', 'tunnel', 'washing')
  const phone = await openPhone(TUNNEL, { userId: DRIVER, ...atMachine })
  await phone.getByText('洗车机正在服务中，请等待').waitFor()
  expect(await phone.getByRole('button', { name: '下一步' }).isEnabled()).toBe(true)
})

test('an ordinary start isn’t called a failed one when the phone has counted down first', async () => {
  await openPhone.turn('clock', 'speed', { speed: 2 })
  const phone = await openPhone(TUNNEL, { userId: DRIVER, ...atMachine })
  let isEarly = false
  await phone.route('**/washorder/detail?*', async route => {
    const json = await (await route.fetch()).json()
    // Shortens the countdown once. If the service says 20, the phone gets 1 and counts to its end
    // while the machine is still starting; the next answer passes unchanged.
    if (!isEarly && json.data?.timeLeft > 0) json.data.timeLeft = 1
    isEarly ||= json.data?.timeLeft === 1
    await route.fulfill({ json })
  })
  await tap(phone, '下一步')
  await payAtTunnel(phone)
  await tap(phone, '确认支付')
  const hasFailed = phone
    .getByText('启动失败')
    .waitFor()
    .then(() => 'failed')
  // Whichever comes first decides. The catch keeps the losing wait from ending as an unhandled
  // rejection once the test is over.
  expect(await Promise.race([hasFailed.catch(() => ''), phone.waitForURL(ORDER).then(() => 'started')])).toBe('started')
  // An answer may still be in the handler when the test ends; its error then no longer matters.
  await phone.unrouteAll({ behavior: 'ignoreErrors' })
})

test('a restart whose answer is lost gives the button back after ten seconds', async () => {
  // Unlike the 1 used elsewhere, this keeps the machine failing, so no start can end the wait.
  await set('3401', 'start', 99)
  const phone = await openPhone(TUNNEL, { userId: DRIVER, ownClock: true, ...atMachine })
  await phone.route('**/washorder/restart?*', () => {})
  await tap(phone, '下一步')
  await payAtTunnel(phone)
  await tap(phone, '确认支付')
  await phone.pass(12)
  await phone.getByRole('heading', { name: '启动失败' }).waitFor()
  await tap(phone, '重新启动')
  await phone.getByText('洗车机启动中').waitFor()
  // Just past the ten seconds after which the page gives up on an answer that never comes.
  await phone.pass(11)
  await phone.getByText('洗车机启动失败，请重新尝试。').waitFor()
  await phone.getByText('洗车机启动中').waitFor({ state: 'detached' })
  expect(await phone.getByRole('button', { name: '重新启动' }).isEnabled()).toBe(true)
})

test('a machine that fails to start while the phone has no network is restarted from an open screen', async () => {
  await set('3401', 'start', 1)
  const phone = await openPhone(TUNNEL, { userId: DRIVER, ownClock: true, ...atMachine })
  await tap(phone, '下一步')
  await payAtTunnel(phone)
  await tap(phone, '确认支付')
  await phone.getByText('洗车机启动中').waitFor()
  await phone.context().setOffline(true)
  // Long enough for the countdown to run out offline. The page can't know how the start went, so
  // it may only say that the result is being confirmed.
  await phone.pass(70)
  await phone.getByText('支付结果确认中').waitFor()
  await phone.context().setOffline(false)
  await phone.pass(12)
  // Reachable only if the waiting dialog has gone by itself after the network came back.
  await tap(phone, '重新启动')
  await phone.pass(12)
  await phone.waitForURL(ORDER)
})
