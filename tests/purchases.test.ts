/*
 * Follows purchases whose money, machine start or answer comes late, and checks that the driver is
 * told wherever they are by then and isn't charged twice. A test usually delays the payment with
 * LATE, pays, lets the page give up waiting, and then releases the money with moneyArrives. Two
 * clocks are involved: turn('clock', …) moves the time of the service, while pass moves the page
 * of a phone opened with ownClock. Many tests need both, first to make something happen and then
 * to let the page find out.
 */
import { expect, test } from 'vitest'
import { atMachine, type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

const openPhone = preparePhones()

/**
 * One value serves as the delay of the notice and as the jump of the clock, so moneyArrives always
 * goes far enough for a payment made before it.
 */
const LATE = { seconds: 300 }
const moneyArrives = () => openPhone.turn('clock', 'forward', LATE)
const states = async (phone: Phone) => (await phone.desk('payments')).map(({ state }) => state)
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()
/**
 * Matches the whole name, unlike tap, which also accepts a button that merely contains the text.
 */
const tab = (phone: Phone, name: string) => phone.getByRole('button', { name, exact: true }).tap()
/**
 * Moves by hash, so the app isn't loaded again and keeps whatever it is following in memory.
 */
const go = (phone: Phone, address: string) =>
  phone.evaluate(hash => {
    location.hash = hash
  }, address)

/**
 * Returns right after the confirmation without waiting for a result, as payAtRobot does. The
 * callers decide what happens next.
 */
async function payAtTunnel(phone: Phone) {
  await tap(phone, '下一步')
  await tap(phone, /^支付方式/)
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, /^立即启动/)
  await tap(phone, '确认支付')
}

async function payAtRobot(phone: Phone) {
  await tap(phone, /^支付 ¥/)
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, '确认支付')
}

test.each([
  {
    machine: 'tunnel',
    page: '/subPackageAutowash/pages/index?factoryId=3401',
    pay: payAtTunnel,
    shows: { page: '**/subPackageOrder/pages/index?**', button: '紧急停止' },
  },
  {
    machine: 'robot',
    page: '/subPackageAutowash/pages/washA0/index?deviceNo=3001',
    pay: payAtRobot,
    shows: { page: '**/washA0Serve3/index?**', button: '暂停' },
  },
])('a $machine that starts long after the payment says so wherever its driver is', async ({ page, pay, shows }) => {
  // Device 3401 is the tunnel's. The row for the robot uses 3001 and runs through this line
  // without needing it.
  await openPhone.turn('machines', 'set', { deviceNo: '3401', option: 'conveyor', value: 'parked' })
  const phone = await openPhone(`/#${page}`, { userId: 20001, ownClock: true, ...atMachine })
  await phone.turn('payments', 'late', LATE)
  await pay(phone)
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.pass(48)
  await phone.getByText('支付结果确认中').waitFor()
  await tap(phone, '查看订单')
  // The factory list has nothing to do with the order, so the news has to find the driver there.
  await go(phone, '/subPackageFactory/pages/factoryList/index')
  await moneyArrives()
  await phone.getByText('洗车机已启动，正在为您洗车。').waitFor()
  await tap(phone, '查看洗车')
  await phone.waitForURL(shows.page)
  // Counts paid entries wherever they stand in the list; a second charge would make it two.
  expect((await states(phone)).filter(state => state === '已支付')).toHaveLength(1)
})

test('money that a bay hears of after the wallet’s error is neither lost nor asked for at once again', async () => {
  const phone = await openPhone('/#/subPackageKestro/pages/selfWashConfirm/selfWashConfirm?stationId=3501', {
    userId: 20001,
    ownClock: true,
    ...atMachine,
  })
  await tap(phone, '同意《服务协议》')
  await phone.turn('payments', 'late', LATE)
  // Together the two settings make a wallet that reports an error although its money is still on
  // the way.
  await phone.turn('payments', 'error')
  await tap(phone, '开始使用')
  await tap(phone, '确认支付')
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.pass(20)
  // isVisible answers at once without waiting. After 20 the page must still be in doubt, and the
  // 28 that follow bring the total to 48, where the failure is shown.
  expect(await phone.getByText('支付失败').isVisible()).toBe(false)
  await phone.pass(28)
  await phone.getByText('支付失败，请稍后再试').waitFor()
  await go(phone, '/subPackageFactory/pages/factoryList/index')
  await moneyArrives()
  await phone.pass(12)
  await phone.getByText('付款已到账，您的自助洗车已经开始计时。').waitFor()
  await phone.getByRole('button', { name: '去洗车' }).waitFor()
  await tap(phone, '知道了')
  // The earlier failure message must not be waiting underneath once the good news is closed.
  expect(await phone.getByText('支付失败').isVisible()).toBe(false)
  await go(phone, '/pages/index/index')
  await tap(phone, '查看')
  await phone.waitForURL('**/selfWash/selfWash?**')
})

test('a driver at the robot isn’t held while time that they paid for is on its way', async () => {
  const robot = '/subPackageAutowash/pages/washA0/index?deviceNo=3001'
  const phone = await openPhone('/', { userId: 20001, ownClock: true })
  await phone.turn('machines', 'set', { deviceNo: '3001', option: 'driver', value: 'me' })
  await go(phone, robot)
  await tap(phone, '延长时间')
  await phone.turn('clock', 'forward', { seconds: 1180 })
  // The notice is due about 300 seconds after this payment, but the clock moves just 30 and then
  // 130 further, 160 in all. The order therefore ends while the money is still on its way.
  await phone.turn('payments', 'late', LATE)
  await payAtRobot(phone)
  await phone.turn('clock', 'forward', { seconds: 30 })
  await phone.getByText('00:00:00').waitFor()

  await tap(phone, '不用了')
  await phone.getByRole('dialog', { name: '延长时间' }).waitFor({ state: 'hidden' })
  // Opening the question and cancelling it proves that the driver can reach the end button in
  // spite of the open payment.
  await tap(phone, '结束订单')
  await tap(phone, '取消')
  await phone.turn('clock', 'forward', { seconds: 130 })
  await phone.pass(12)
  await phone.waitForURL('**/subPackageOrder/pages/complete/index?**')
  await phone.getByText('订单已结束，无法再延长时间').waitFor()
})

test('the driver’s other phone shows the way to a machine that starts, with no news over it', async () => {
  const buyer = await openPhone('/#/subPackageAutowash/pages/washA0/index?deviceNo=3001', { userId: 20001 })
  await buyer.turn('payments', 'late', LATE)
  await payAtRobot(buyer)
  await buyer.getByText('正在确认支付结果').waitFor()
  const other = await openPhone('/', { userId: 20001, ownClock: true })
  // The wait is set up before the reload and awaited after it, since an answer that came in
  // between would otherwise be missed. It makes sure that this phone has asked about the order
  // before the money arrives.
  const followed = other.nextAnswer('detail')
  await other.reload()
  await followed
  await moneyArrives()
  await buyer.waitForURL('**/washA0Serve3/index?**')
  await other.pass(24)
  await other.getByText('您有一笔进行中订单').waitFor()
  // A count of zero would mean little too early, so it is taken after the notice about the running
  // order has appeared.
  expect(await other.getByText('洗车机已启动，正在为您洗车。').count()).toBe(0)
  await tap(other, '查看')
})

test('the driver’s other phone at the same machine leaves a payment alone that is on its way', async () => {
  const robot = '/#/subPackageAutowash/pages/washA0/index?deviceNo=3001'
  const buyer = await openPhone(robot, { userId: 20001 })
  await buyer.turn('payments', 'late', LATE)
  await payAtRobot(buyer)
  await buyer.getByText('正在确认支付结果').waitFor()
  const other = await openPhone(robot, { userId: 20001 })
  // The pay button shows that the second page has finished opening. If opening it cancelled the
  // payment on its way, the buyer would not reach the wash below.
  await other.getByRole('button', { name: /^支付 ¥/ }).waitFor()
  await moneyArrives()
  await buyer.waitForURL('**/washA0Serve3/index?**')
  expect((await states(buyer))[0]).toBe('已支付')
})

test('of two open wallets at a robot the second one still pays for a wash when the money of the first came back', async () => {
  const robot = '/#/subPackageAutowash/pages/washA0/index?deviceNo=3001'
  const phones = [await openPhone(robot, { userId: 20001 }), await openPhone(robot, { userId: 20001 })]
  // Both wallets are open before either is confirmed, so two orders compete for the robot.
  for (const phone of phones) {
    await tap(phone, /^支付 ¥/)
    await phone.getByRole('radio', { name: '微信支付' }).tap()
    await phone.getByRole('button', { name: '确认支付' }).waitFor()
  }
  const [first, second] = phones
  await tap(first, '确认支付')
  await first.getByText('洗车费用已退还至您的账户').waitFor()
  await tap(first, '确定')
  await first.getByRole('button', { name: /^支付 ¥/ }).waitFor()
  await tap(second, '确认支付')
  await second.waitForURL('**/washA0Serve3/index?**')
  // The second payment was made last and stands first; the refunded one of the first phone
  // follows.
  expect(await states(second)).toEqual(['已支付', '已退款'])
})

test('more time at a bay that its wallet has denied isn’t sold twice, and late money for it is told', async () => {
  await openPhone.turn('bays', 'set', { stationId: 3501, option: 'driver', value: 'me' })
  // The order is created by the line above, so its id has to be read from the desk before the
  // address can be built.
  const { bays } = await openPhone.desk<{ bays: { orderId: string }[] }>('bays')
  const phone = await openPhone(
    `/#/subPackageKestro/pages/selfWash/selfWash?stationId=3501&orderId=${bays[0].orderId}`,
    { userId: 20001, ownClock: true, ...atMachine },
  )
  await phone.turn('payments', 'late', LATE)
  await phone.turn('payments', 'error')
  const guide = phone.getByRole('dialog', { name: '自助洗车使用引导' })
  // The guide lies over the page and takes two steps forward and one closing tap before the
  // buttons beneath can be used.
  for (const name of [/下一步/, /下一步/, /知道了/]) await guide.getByRole('button', { name }).tap()
  await tap(phone, '延长时间')
  await tap(phone, '立即支付')
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, '确认支付')
  await phone.getByRole('button', { name: '正在确认支付结果', disabled: true }).waitFor()
  await phone.pass(20)
  expect(await phone.getByText('支付失败').isVisible()).toBe(false)
  await phone.pass(28)
  // an arm may be moving on this page, so the message must not cover its buttons
  await phone.says('支付失败，请稍后再试')
  // A trial tap checks that the button can be hit without pressing it. It fails if the message
  // lies on top, and it sells no further time.
  await phone.getByRole('button', { name: '立即支付' }).tap({ trial: true })
  await moneyArrives()
  await phone.pass(12)
  await phone.says('付款已到账，洗车时间已延长。')
})

test('a machine that starts after its driver has left the page for failed starts says so', async () => {
  const phone = await openPhone('/#/subPackageAutowash/pages/washA0/index?deviceNo=3001', {
    userId: 20001,
    ownClock: true,
  })
  await phone.turn('machines', 'set', { deviceNo: '3001', option: 'start', value: 1 })
  await payAtRobot(phone)
  await phone.getByText('设备启动中').waitFor()
  // The service's clock goes first, so that the start has had its time when the page asks during
  // the 16 that follow.
  await phone.turn('clock', 'forward', { seconds: 10 })
  await phone.pass(16)
  await tap(phone, /^重新启动/)
  await phone.getByText('正在重新启动').waitFor()
  // The driver leaves during the restart, so its success has to be reported on another page.
  await go(phone, '/subPackageFactory/pages/factoryList/index')
  await phone.turn('clock', 'forward', { seconds: 10 })
  await phone.pass(12)
  await phone.getByText('洗车机已启动，正在为您洗车。').waitFor()
  await tap(phone, '查看洗车')
  await phone.waitForURL('**/washA0Serve3/index?**')
})

test('a service that falls silent after the payment holds nobody, and is asked on', async () => {
  await openPhone.turn('machines', 'set', { deviceNo: '3401', option: 'conveyor', value: 'parked' })
  const phone = await openPhone('/#/subPackageAutowash/pages/index?factoryId=3401', {
    userId: 20001,
    ownClock: true,
    ...atMachine,
  })
  // Broken before the payment, so the page can't learn from this call that the machine runs.
  await phone.turn('calls', 'trouble', { call: 'washorder/detail', trouble: 'broken' })
  // the order is paid from the driver's account as soon as it is created
  await tap(phone, '下一步')
  await tap(phone, /^立即启动/)
  await phone.getByRole('dialog', { name: '洗车机启动中' }).waitFor()
  await phone.pass(100)
  // The dialog has to offer this way out even though no answer has come.
  await tap(phone, '查看订单')
  await phone.turn('calls', 'fine')
  await phone.turn('clock', 'forward', { seconds: 60 })
  await phone.pass(12)
  // The stop button can be tapped once the page has learned of the running wash, so this also
  // proves that it kept asking.
  await tap(phone, '紧急停止')
})

test('goods that are paid while their driver watches a wash cover neither its stop button nor its alarm', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/mail/productDetail/index?productCode=PACK9101', {
    userId: 20001,
    ownClock: true,
    ...atMachine,
  })
  await phone.turn('payments', 'late', { seconds: 60 })
  await tap(phone, '立即购买')
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, '确认支付')
  // The page gives up waiting here, well before the money is released, and the driver goes on to
  // watch a wash.
  await phone.pass(48)
  await tap(phone, '确定')
  await phone.turn('machines', 'set', { deviceNo: '3301', option: 'driver', value: 'me' })
  await phone.goBack()
  await tap(phone, '查看洗车进度')
  await phone.getByText('泡沫预洗').waitFor()
  await phone.turn('clock', 'forward', { seconds: 60 })
  await phone.pass(12)
  // The money is due by now, yet the stop button must stay free. The trial tap tests that without
  // stopping the wash.
  await phone.getByRole('button', { name: '紧急停止' }).tap({ trial: true })
  await phone.turn('runningWashes', 'alarm', { recovers: 'staff' })
  await phone.pass(12)
  // Looked up inside the alarm's dialog, because a notice about the payment has a button of the
  // same name.
  await phone.getByRole('dialog', { name: '洗车机碰撞报警' }).getByRole('button', { name: '知道了' }).tap()
  await phone.goBack()
  await phone.getByRole('button', { name: '紧急停止' }).tap({ trial: true })
  // With the wash over, the news that was held back has to appear: it was postponed, not dropped.
  await phone.turn('runningWashes', 'settle')
  await phone.pass(12)
  await phone.getByText('付款已到账，购买成功。').waitFor()
  await tap(phone, '去查看')
  await phone.waitForURL('**/subPackageOrder/pages/cardCoupon/index?**')
})

/**
 * The button for the profile starts with the driver's name, so the caller passes a pattern for it.
 * The greeting at the end confirms that nobody is signed in.
 */
async function logOut(phone: Phone, name: RegExp) {
  await tap(phone, name)
  await tap(phone, '退出登录')
  await tap(phone, '确定')
  await phone.waitForURL('**/#/pages/index/index')
  await tab(phone, '我的')
  await phone.getByText('Hello！').waitFor()
}

test('a driver who signs in again hears what became of a payment, and nobody else does', async () => {
  const phone = await openPhone('/#/subPackageMall/pages/mail/productDetail/index?productCode=PACK9101', {
    userId: 20001,
    ownClock: true,
    ...atMachine,
  })
  await phone.turn('payments', 'late', LATE)
  await tap(phone, '立即购买')
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, '确认支付')
  await phone.pass(48)
  await tap(phone, '确定')
  await go(phone, '/pages/index/index')
  await tab(phone, '我的')
  await logOut(phone, /^林小满/)

  // Collected from the moment the first driver is gone, to show that neither the signed-out phone
  // nor the second driver asks about the first one's order.
  const asked: string[] = []
  phone.on('request', request => asked.push(request.url()))
  await moneyArrives()
  await phone.pass(12)
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.w_openid))
  await phone.turn('users', 'bind', { uuid, userId: 20002 })
  // Leaving the tab and coming back makes the app look up its user again, which brings in the
  // newly bound driver.
  await tab(phone, '主页')
  await tab(phone, '我的')
  await phone.getByRole('button', { name: /^周明/ }).waitFor()
  await phone.pass(12)
  expect(asked.filter(url => url.includes('/pointOrder/get?'))).toEqual([])
  expect(await phone.getByText('付款已到账').isVisible()).toBe(false)

  await logOut(phone, /^周明/)
  // each reload gives this phone the id of its first driver again
  await phone.reload()
  await phone.getByText('付款已到账，购买成功。').waitFor()
})

test('a driver who signs in again at a machine buys the next wash, and isn’t led to the last one', async () => {
  const tunnel = '/subPackageAutowash/pages/index?factoryId=3401'
  const park = () => openPhone.turn('machines', 'set', { deviceNo: '3401', option: 'conveyor', value: 'parked' })
  await park()
  const phone = await openPhone(`/#${tunnel}`, { userId: 20001, ownClock: true, ...atMachine })
  await phone.turn('payments', 'late', LATE)
  await payAtTunnel(phone)
  await phone.pass(48)
  await tap(phone, '查看订单')
  await tab(phone, '我的')
  await logOut(phone, /^林小满/)
  // 1300 seconds are far more than the 300 of LATE, so the first payment has been reported by the
  // time the driver comes back.
  await phone.turn('clock', 'forward', { seconds: 1300 })

  await park()
  await go(phone, tunnel)
  await tap(phone, '下一步')
  await tap(phone, /登录后下单$/)
  await signIn(phone, '13800000001')
  // Gives the app time in which the old order could lead the driver away. The start button must
  // still be there afterwards.
  await phone.pass(12)
  await tap(phone, /^立即启动/)
  await phone.getByRole('dialog', { name: '洗车机启动中' }).waitFor()
})
