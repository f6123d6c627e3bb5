/*
 * Walks a driver through ordering a wash, from the price at a machine to the service screen, and
 * through failures of the machine, the payment or the network on the way. The tests change the
 * state of machines, calls and clock with turn, some before a page opens and some while it is
 * already showing older data. standAt opens the order screen and pay takes it as far as the
 * starting machine. Results are read from the screen and the address, and from desk where the
 * service's own records matter.
 */
import { expect, test } from 'vitest'
import { leaveAndReturn, type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

const openPhone = preparePhones()

const DRIVER = 20001
/**
 * The pattern is tied to the end of the address, so it fits when deviceNo and modeId follow
 * orderId in this order and nothing comes after them.
 */
const SERVICE = /washA0Serve3\/index\?orderId=\d+&deviceNo=\d+&modeId=\d+$/

/**
 * Goes through openPhone rather than a phone, so a machine can be prepared before a page exists.
 */
const set = (deviceNo: string, option: string, value: unknown) =>
  openPhone.turn('machines', 'set', { deviceNo, option, value })

/**
 * The clock is sped up before the page opens, so its first requests already meet the faster time.
 * Without a userId the visitor is a guest. ownClock goes with phone.pass, by which a test moves
 * the page's time itself.
 */
async function standAt(deviceNo: string, userId?: number, ownClock = false) {
  await openPhone.turn('clock', 'speed', { speed: 10 })
  return openPhone(`/#/subPackageAutowash/pages/washA0/index?deviceNo=${deviceNo}`, { userId, ownClock })
}

/**
 * Needs a digit after the sign, so waiting for this button also means waiting until a price has
 * been worked out. ¥0 fits as well.
 */
const payButton = (phone: Phone) => phone.getByRole('button', { name: /^支付 ¥\d/ })

/**
 * Suits orders that cost something: at ¥0 the service screen follows without a choice of payment.
 * It returns while the machine is still starting, so the caller decides how the start turns out.
 */
async function pay(phone: Phone) {
  await payButton(phone).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.getByText('设备启动中...').waitFor()
}

test('a machine that does not start is restarted, also after the order screen was loaded anew', async () => {
  await set('3001', 'start', 1)
  const phone = await standAt('3001', DRIVER)
  await pay(phone)
  // Drops what the page held in memory; the failed start has to be found again after loading.
  await phone.reload()
  await phone.getByRole('heading', { name: '启动失败' }).waitFor({ timeout: 25_000 })
  // Neither the failed start nor the reload may have led to a second payment.
  expect(await phone.desk('payments')).toHaveLength(1)
  // The page reports a network error for the restart, yet reaches the service screen without
  // another tap on the restart button.
  await phone.turn('calls', 'trouble', { call: 'washorder/restart', trouble: 'lost' })
  await phone.getByRole('button', { name: /重新启动/ }).tap()
  await phone.getByText('网络异常，请重试').waitFor()
  await phone.waitForURL(SERVICE)
  // A trial tap checks that the button is there and can be tapped, but doesn't press it.
  await phone.getByRole('button', { name: '启动全智能洗车' }).tap({ trial: true })
})

test('an order whose machine never starts is paid back', async () => {
  await set('3001', 'start', 99)
  // This test moves the page's time by hand, as it needs steps of the page and of the service in a
  // fixed order.
  const phone = await standAt('3001', DRIVER, true)
  await pay(phone)
  await phone.pass(16)
  await phone.getByText('请重试启动').waitFor()
  // Moved between two passes of the page's time: the page has already shown that the start may be
  // tried again, and must now find the refund by itself.
  await phone.turn('clock', 'forward', { seconds: 90 })
  await phone.pass(4)
  await phone.getByText('洗车费用已退还至您的账户').waitFor()
  await phone.getByText('返回', { exact: true }).tap()
  await payButton(phone).waitFor()
})

test('a closed station leads back to the main page', async () => {
  await set('3002', 'station', 9)
  const phone = await standAt('3002', DRIVER)
  await phone.getByText('门店已关闭').waitFor()
  // Opened again before the tap, so a button that merely read the machine anew would end at the
  // order screen and not at the main page.
  await set('3002', 'station', 0)
  await phone.getByRole('button', { name: '知道了' }).tap()
  await phone.getByRole('navigation').waitFor()
})

test('nobody pays while another driver washes, also when the screen was open before', async () => {
  const phone = await standAt('3002', DRIVER)
  await payButton(phone).waitFor()
  // Changed after the price is on screen, so the tap has to find out about the other driver
  // although the page was loaded while the machine was free.
  await set('3002', 'driver', 'washing')
  await payButton(phone).tap()
  await phone.getByText('设备服务中').waitFor()
  await set('3002', 'driver', 'nobody')
  await phone.getByRole('button', { name: '重试' }).tap()
  await payButton(phone).waitFor()
})

test('nothing is sold at a machine whose state can’t be read', async () => {
  await openPhone.turn('calls', 'trouble', { call: 'factory/zeroFactoryInfo/getMaintenanceStatus', trouble: 'broken' })
  const phone = await standAt('3001', DRIVER)
  const retry = phone.getByRole('button', { name: '设备状态获取失败，点击重试' })
  await retry.waitFor()
  // Ends the trouble before the retry. The payment choice at the end shows that the machine can be
  // sold again without a reload.
  await phone.turn('calls', 'fine')
  await retry.tap()
  await payButton(phone).tap()
  await phone.getByRole('radio', { name: '微信支付' }).waitFor()
})

test('nobody pays for a machine that is offline', async () => {
  const phone = await standAt('3001', DRIVER)
  await payButton(phone).waitFor()
  // Unlike with the busy machine, the tap on the price still opens the payment choice here; the
  // refusal comes once a method is picked.
  await set('3001', 'network', 'offline')
  await payButton(phone).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByText('设备离线，暂时无法下单').waitFor()
  await set('3001', 'network', 'online')
  await phone.getByRole('button', { name: '确定' }).tap()
  await payButton(phone).waitFor()
})

test('an order that another driver left running can be ended', async () => {
  await set('3002', 'driver', 'left')
  const phone = await standAt('3002', DRIVER)
  // A locator looks for its text at the time of use, so it can be handed over before the question
  // is on screen.
  const question = phone.getByText('请确认上一位用户已离开洗车区域')
  await leaveAndReturn(phone, question)
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.getByRole('navigation').waitFor()
  // Reaching the main page doesn't prove that the order ended, so the machine's own record is read
  // too.
  expect((await phone.desk('machines')).find(({ deviceNo }) => deviceNo === '3002')?.driver).toBe('nobody')
})

test('a driver whose own wash runs comes back to it, also from a gantry', async () => {
  const phone = await standAt('3002', DRIVER)
  await payButton(phone).waitFor()
  await set('3002', 'driver', 'me')
  await phone.reload()
  await phone.waitForURL(SERVICE)
  await phone.evaluate(() => {
    location.hash = '#/subPackageNormalWash/pages/startService?factoryId=3301'
  })
  // The page comes from the service screen, so this stop shows that the start page was reached
  // before the driver is sent back.
  await phone.waitForURL(/startService/)
  await phone.waitForURL(SERVICE)
})

test('a guest sees the price, and the discounts after the login', async () => {
  const phone = await standAt('3001')
  await phone.getByText('合计 ¥30').waitFor()
  await phone.getByRole('button', { name: '登录后进行下一步' }).tap()
  await signIn(phone, '13800000001')
  await phone.getByRole('button', { name: /优惠券 -¥/ }).waitFor()
  await payButton(phone).waitFor()
})

test('a right without a plate gets one before money is taken, and then pays the whole wash', async () => {
  const phone = await standAt('3002', DRIVER)
  await payButton(phone).tap()
  // Typing starts at the third place: the six characters fill places 3 to 8, and the first two
  // stay as they were.
  await phone.getByRole('button', { name: '车牌第3位' }).tap()
  const keyboard = phone.getByRole('dialog', { name: '车牌键盘' })
  for (const name of 'D52816') await keyboard.getByRole('button', { name, exact: true }).tap()
  await keyboard.getByRole('button', { name: '完成' }).tap()
  await phone.getByRole('button', { name: '确认绑定' }).tap()
  await phone.getByRole('button', { name: '权益抵扣 -¥25' }).waitFor()
  // The right takes off the whole ¥25, so the tap leads to the service screen without a payment
  // method.
  await phone.getByRole('button', { name: '支付 ¥0' }).tap()
  await phone.waitForURL(SERVICE)
})

test('a photo tells the plate that the camera could not read', async () => {
  await set('3001', 'camera', 'blind')
  const phone = await standAt('3001', DRIVER)
  await phone.getByText('非年卡车牌').waitFor()
  await phone.getByRole('button', { name: '校准车牌' }).tap()
  // Waiting begins before the tap that opens the chooser; an event fired earlier would be missed.
  const picker = phone.waitForEvent('filechooser')
  await phone.getByRole('button', { name: '我已知晓' }).tap()
  await (await picker).setFiles({ name: 'plate.png', mimeType: 'image/png', buffer: await phone.screenshot() })
  await phone.getByText('浙A36K7M').waitFor()
})

test('an unknown machine is told, with a way back', async () => {
  const phone = await standAt('9')
  await phone.getByText('数据获取异常，请重新扫码尝试').waitFor()
  await phone.getByRole('button', { name: '返回首页' }).tap()
  await phone.getByRole('navigation').waitFor()
})

test('a machine that could not be read without a network is there once that is back', async () => {
  // Starts on the main page so that the blocked call is in place before the order screen first
  // asks for the machine.
  const phone = await openPhone('/', { userId: DRIVER })
  await phone.route('**/getByDeviceNo?*', route => route.abort())
  await phone.evaluate(() => {
    location.hash = '/subPackageAutowash/pages/washA0/index?deviceNo=3001'
  })
  await phone.getByText('数据获取异常，请重新扫码尝试').waitFor()
  await phone.unroute('**/getByDeviceNo?*')
  // The call is already unblocked. Going offline and back makes the browser announce a network,
  // which is what the page has to react to, as nobody taps a retry.
  await phone.context().setOffline(true)
  await phone.context().setOffline(false)
  await phone.getByRole('button', { name: /^支付 ¥/ }).waitFor()
})

/** The service carries the call out, but its answer gets lost. */
const loseAnswer = (phone: Phone, call: string) =>
  phone.route(
    `**/${call}`,
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

test('a wash that is free runs although the answer to its order was lost', async () => {
  await set('3001', 'price', 'free')
  const phone = await standAt('3001', DRIVER)
  await loseAnswer(phone, 'washorder/create')
  await phone.getByRole('button', { name: '支付 ¥0' }).tap()
  // The page gets no order from the lost answer and has to learn of it in another way, hence the
  // longer wait.
  await phone.waitForURL(SERVICE, { timeout: 20_000 })
})

test('an order that nobody paid gives its coupon back to the next one', async () => {
  const phone = await standAt('3001', DRIVER)
  const price = String(await payButton(phone).textContent())
  await loseAnswer(phone, 'washorder/create')
  await payButton(phone).tap()
  // The tap can finish before the order is sent, so the request is awaited as well; otherwise the
  // reload might come first and leave no order behind.
  await Promise.all([phone.waitForRequest('**/washorder/create'), phone.getByRole('radio', { name: '微信支付' }).tap()])
  await phone.reload()
  // The same price as before means that the coupon is counted again and not held by the unpaid
  // order.
  await phone.getByRole('button', { name: price }).waitFor()
})

test('a lost answer makes no wash dearer; what stays lost lowers the price once the network is back', async () => {
  const phone = await openPhone('/', { userId: DRIVER })
  const lose = (call: string, times: number) => phone.route(`**/${call}*`, route => route.abort(), { times })
  await lose('pointUsageRules', 1)
  // One loss should go unnoticed, while two outlast the page's further try: the price settles at
  // ¥20 without the tickets and falls by ¥5 when they can be read.
  await lose('getAllUsableTicket', 2)
  await phone.evaluate(() => {
    location.hash = '/subPackageAutowash/pages/washA0Sure/index?deviceNo=3001'
  })
  await phone.getByRole('button', { name: '支付 ¥20' }).waitFor()
  await phone.context().setOffline(true)
  await phone.context().setOffline(false)
  await phone.getByRole('button', { name: '支付 ¥15' }).waitFor()
})

test('each order screen keeps its own price and goods, also under another one', async () => {
  const phone = await standAt('3001', DRIVER)
  const price = String(await payButton(phone).textContent())
  await phone.evaluate(() => {
    // Changing the hash opens the second order screen on top of the first within the same
    // document, so both share whatever the program keeps in memory.
    location.hash = '#/subPackageAutowash/pages/washA0/index?deviceNo=3003'
  })
  await phone.getByText('合计 ¥24').waitFor()
  await phone.goBack()
  await phone.getByRole('button', { name: price }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  // Waits until the payment is under way, as desk reads the records just once.
  await phone.getByRole('button', { name: '取消支付' }).waitFor()
  const [{ amount }] = await phone.desk('payments')
  expect(`支付 ¥${amount}`).toBe(price)
})

test('what the order page needs to know is asked for once, from the login to the price', async () => {
  const phone = await standAt('3001', DRIVER)
  await payButton(phone).waitFor()
  const asked = await phone.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(entry => (entry as PerformanceResourceTiming).initiatorType === 'fetch')
      .map(({ name }) => new URL(name).pathname),
  )
  // An empty list would pass the comparison below, so one expected call is looked for first. Query
  // strings are cut off, so one path asked with two different queries counts as a repeat.
  expect(asked).toContain('/auth/app/getInfoByUUID')
  expect(asked).toEqual([...new Set(asked)])
})
