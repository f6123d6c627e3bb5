/*
 * Checks the renting of a self-wash bay: paying, washing, pausing, handing over and sending the
 * arm home. The arm can be told things through the service or over Bluetooth, and the page hears
 * of it by requests, by the broker's messages and by the link; the tests cut these ways one by one
 * and expect the pause to stay within reach. scan starts before the rent, beInBay in a running
 * order, and washArea with an arm that already moves. bay and commands read back what the
 * simulated bay did, to set against what the page shows.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { insist, type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

const openPhone = preparePhones()

/**
 * What the tests read of a bay. As they use it, workStatus is '2' while the arm washes, '4' when
 * it is paused, '3' after an emergency stop and '1' when it is ready again.
 */
interface Bay {
  orderId: string
  workStatus: string
  driver: string
}

interface Panel {
  bays: Bay[]
  commands: string[]
}

const position = { geolocation: { latitude: 30.2092, longitude: 120.2121 }, permissions: ['geolocation'] }
const set = (option: string, value: unknown) => openPhone.turn('bays', 'set', { stationId: 3501, option, value })
const bay = async () => (await openPhone.desk<Panel>('bays')).bays[0]
/**
 * Heartbeats are left out because they go on by themselves and would upset comparisons. The tests
 * read the list with the newest command first: entry 0 is the latest.
 */
const commands = async () => (await openPhone.desk<Panel>('bays')).commands.filter(line => !/heartbeat/.test(line))
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()

/**
 * Two drivers at one bay need different userIds; the second one is passed in by the test in which
 * the bay changes hands.
 */
const scan = (stationId = '3501', userId = 20001) =>
  openPhone(`/#/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=${stationId}`, { userId, ...position })

/**
 * The film is offered to a driver who washes here for the first time and lies over the page, so it
 * has to go before 下一步 can be tapped.
 */
const skipFilm = (phone: Phone) =>
  phone.getByRole('dialog', { name: '第一次自助洗车' }).getByRole('button', { name: '关闭' }).tap()

/**
 * Walks through the three steps of the guide and waits until it has left the page, so that it
 * can't catch the next tap.
 */
async function endGuide(phone: Phone) {
  const guide = phone.getByRole('dialog', { name: '自助洗车使用引导' })
  for (const name of [/下一步/, /下一步/, /知道了/]) await guide.getByRole('button', { name }).tap()
  await guide.waitFor({ state: 'detached' })
}

/**
 * Puts the driver into a running order and returns once the page is ready for news. timezoneId
 * sets the phone's time zone and may be left out. Guides are reported as already seen, so tests
 * that are about guides take that route away again.
 */
async function beInBay(timezoneId?: string) {
  const phone = await openPhone('/', { userId: 20001, timezoneId, ...position })
  const seen = { clientOperateGuide: 1, localFlushingGuide: 'true' }
  // The route has to stand before the wash page opens, because that page may ask for the guide at
  // once.
  await phone.route('**/getClientGuideShow', route => route.fulfill({ json: { code: '200', data: seen } }))
  // The order comes into being here, and its id is needed for the address.
  await set('driver', 'me')
  const { orderId } = await bay()
  await phone.evaluate(address => {
    location.hash = address
  }, `/subPackageKestro/pages/selfWash/selfWash?stationId=3501&orderId=${orderId}`)
  // Just under half an hour is left, so the countdown shows that the page has read the order.
  await phone.getByText(/^00:29:/).waitFor()
  const followed = async () => (await phone.desk<{ 连接: string[][] }>('broker')).连接.flat()
  // Messages that are sent before the phone has subscribed would be lost, so tests may change the
  // bay only after this.
  await expect.poll(followed).toContain('RX_POINT_CHANGE/3501')
  return phone
}

test('a driver who tries again sees that the bay is being read, however long that takes', async () => {
  const phone = await openPhone('/', { userId: 20001, ...position })
  await phone.route('**/getStationInfoClient?*', route => route.abort())
  await phone.goto('/#/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501')
  const retry = phone.getByRole('button', { name: '重试' })
  await retry.waitFor()
  // Playwright tries the route that was added last first. This one never answers, so the retry
  // stays under way, and the button has to show that by being disabled.
  await phone.route('**/getStationInfoClient?*', () => {})
  await retry.tap()
  await phone.getByRole('button', { name: '重试', disabled: true }).waitFor()
})

test('a driver rents a bay, washes, buys more time, ends and rates it', async () => {
  const phone = await scan()
  await skipFilm(phone)
  await tap(phone, '下一步')
  await phone.getByText('含30分钟').waitFor()
  // The payment is confirmed two seconds late, which leaves time to see the page waiting for it.
  await phone.turn('payments', 'late', { seconds: 2 })
  await tap(phone, '开始使用')
  await phone.getByRole('dialog', { name: '服务协议' }).getByRole('button', { name: '同意' }).tap()
  await tap(phone, '确认支付')
  await phone.getByText('正在确认支付结果').waitFor()
  // The guide does come here, since this test hasn't reported it as seen.
  await endGuide(phone)

  await tap(phone, '标准洗')
  await tap(phone, '暂停')
  await tap(phone, '继续')
  await tap(phone, '延长时间')
  await tap(phone, '立即支付')
  await phone.getByRole('radio', { name: '支付宝支付' }).tap()
  await tap(phone, '确认支付')
  // 30 minutes were included and 15 were bought, 45 in all, so somewhat more than 40 have to be
  // left. The same sum is expected in the text below.
  await phone.getByText(/^00:4\d:/).waitFor()
  // One payment for the rent and one for the extension; the late confirmation must not have led to
  // a third.
  expect(await phone.desk('payments')).toHaveLength(2)

  await set('time', '10')
  await phone.getByText('45分钟时长，已用完').waitFor()
  await tap(phone, '结束洗车')
  await phone.getByText('微信15元、支付宝8元').waitFor()
  await tap(phone, /服务评价/)
  for (const name of ['洗车价格', '冲洗水压', '泡沫效果'])
    await phone.getByRole('radiogroup', { name }).getByRole('radio').last().tap()
  // The rating is saved, but its answer gets lost. The page has to find out that it was saved and
  // may not report a failure.
  await phone.route('**/saveOrderEvaluation', async route => {
    await route.fetch()
    await route.abort()
  })
  await tap(phone, '确认')
  await phone.says('评价成功')
  await phone.getByRole('heading', { name: '订单信息' }).waitFor()
  expect(await phone.getByText('待评价').count()).toBe(0)
})

test.each(['Asia/Shanghai', 'America/New_York'])('half an hour is half an hour on a phone in %s', async timezoneId => {
  // The test's own process runs in UTC while the phone is in another zone. An end time read in the
  // wrong zone would shift the countdown by hours, and 00:29 would not appear.
  vi.stubEnv('TZ', 'UTC')
  // Registered at once, so the variable is restored even when the test fails halfway.
  onTestFinished(() => void vi.unstubAllEnvs())
  const phone = await beInBay(timezoneId)
  expect(await phone.getByText(/^00:29:/).count()).toBe(1)
})

test('no time is sold at a bay that was locked, or that the driver has left, after the page was opened', async () => {
  const phone = await scan()
  await skipFilm(phone)
  await phone.getByRole('button', { name: '下一步', disabled: false }).waitFor()
  // The driver moves away after the button could already be used, so the place has to be looked at
  // again at the tap.
  await set('near', 'false')
  await tap(phone, '下一步')
  await phone.getByText('定位距离过远').waitFor()
  await tap(phone, '知道了')
  await set('near', 'true')
  await set('locked', 'true')
  // Nothing is tapped after the bay was locked; the open page has to notice it by itself.
  await phone.getByText('设备已锁定').waitFor()
  await set('locked', 'false')
  await phone.getByRole('dialog').getByRole('button', { name: '返回' }).tap()
  await phone.getByRole('navigation').waitFor()
})

test('a code that names other topics is refused', async () => {
  const phone = await scan('3501%2F%23')
  await phone.getByText('二维码有误').waitFor()
})

test('who has washed may rent the bay again, also after a payment that nobody saw the end of', async () => {
  const phone = await beInBay()
  const { orderId } = await bay()
  // A record as the app would leave it when a payment was begun and its end never seen. Its
  // orderId belongs to the order that is ended in the next step.
  const paid = { orderId, kind: 'bay', facts: { stationId: '3501' }, soldAt: '/', money: 'sent', since: Date.now() }
  await set('driver', 'nobody')
  // The key is made up of the kind, the station and the user; with another user in it the record
  // would not be the one of this driver.
  await phone.evaluate(order => localStorage.setItem('Q_CWApp_PaidOrder bay 3501 20001', order), JSON.stringify(paid))
  await phone.reload()
  await tap(phone, '返回首页')
  await phone.evaluate(() => {
    location.hash = '/subPackageKestro/pages/selfWashConfirm/selfWashConfirm?stationId=3501'
  })
  const kept = () => phone.evaluate(() => localStorage.getItem('Q_CWApp_PaidOrder bay 3501 20001'))
  // The record has to be dropped once its order turns out to be over, or it would go on standing
  // in the way of a new rent.
  await expect.poll(kept).toBeNull()
  await phone.getByRole('button', { name: '开始使用', disabled: false }).waitFor()
  // The address shows that the driver stayed on the page for renting and wasn't led off to the old
  // order.
  expect(phone.url()).toContain('selfWashConfirm')
})

test('a bay in use changes hands only after a word about it, and its driver is told', async () => {
  const phone = await beInBay()
  // A second phone with another user, while the first stays open on its running order.
  const other = await scan('3501', 20002)
  await skipFilm(other)
  await tap(other, '下一步')
  await tap(other, '同意《服务协议》')
  await tap(other, '开始使用')
  await other.getByText('确认没人在洗车').waitFor()
  await tap(other, '确认')
  await tap(other, '确认支付')
  // The first phone is told without a tap on it, while its wash page is still open.
  await phone.getByText('其他用户已接管洗车设备').waitFor()
  await tap(phone, '知道了')
  await phone.getByRole('heading', { name: '订单信息' }).waitFor()
  expect((await bay()).driver).toBe('other')
})

test('after an emergency stop the machine is reset, and a fault gives the money back', async () => {
  const phone = await beInBay()
  await set('fault', '1007')
  const stopped = phone.getByRole('dialog', { name: '已急停' })
  // The first reset doesn't reach the service. The dialog has to stay, because the second tap uses
  // the same button.
  await phone.route('**/updateClientDeviceStatus', route => route.abort())
  await stopped.getByRole('button', { name: '复位' }).tap()
  await phone.says('网络异常，请重试')
  await phone.unroute('**/updateClientDeviceStatus')
  await stopped.getByRole('button', { name: '复位' }).tap()
  await stopped.waitFor({ state: 'detached' })
  // Ten seconds are enough for the arm to get home; only then does the bay report that it is
  // ready.
  await phone.turn('clock', 'forward', { seconds: 10 })
  await expect.poll(async () => (await bay()).workStatus).toBe('1')

  await set('fault', '1024')
  // This fault offers no way to go on, just the end of the wash, after which the money is
  // returned.
  await tap(phone, '复位并结束洗车')
  await phone.getByText('已退款').waitFor()
})

test('the notice of an obstacle leaves the pause button once the driver’s other phone has gone on', async () => {
  const phone = await beInBay()
  await tap(phone, '标准洗')
  await phone.getByRole('button', { name: '暂停' }).waitFor()
  await set('fault', '1001')
  const notice = phone.getByRole('dialog', { name: '检测到障碍' })
  await notice.waitFor()
  const other = await openPhone(phone.url(), { userId: 20001, ...position })
  // The route that reports the guides as seen belongs to the first phone alone, so the second one
  // has to walk through them.
  await endGuide(other)
  await tap(other, '继续')
  // The wash was continued on the other phone, so this one has to take its notice away by itself.
  await notice.waitFor({ state: 'detached' })
})

test('time that runs out while its driver pays for more of it ends nothing', async () => {
  const phone = await beInBay()
  await set('time', 'soon')
  await tap(phone, '延长时间')
  await tap(phone, '立即支付')
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  const pay = phone.getByRole('button', { name: '确认支付' })
  // The payment has to be open before the time runs out; the test is about just this overlap.
  await pay.waitFor()
  await phone.getByText('00:00:00').waitFor()
  // The notice that the time is used up must not cover a payment that is about to add more.
  expect(await phone.getByText('洗车时长已用完').count()).toBe(0)
  await pay.tap()
  await phone.says('时间已延长')
  await expect.poll(() => phone.getByRole('dialog').count()).toBe(0)
})

test('an order that can’t be extended any more leads to its page, with nothing over it', async () => {
  const phone = await beInBay()
  // The service refuses the extension with this code and gives no order to pay for.
  await phone.route('**/saveUserOrderInfo', route => route.fulfill({ json: { code: '106179' } }))
  await tap(phone, '延长时间')
  await tap(phone, '立即支付')
  await phone.getByRole('radio', { name: '支付宝支付' }).tap()
  await phone.says('订单不存在或已过期')
  await phone.getByRole('heading', { name: '订单信息' }).waitFor()
  // The payment's dialogs belonged to the page that was left, so none may lie over the order's
  // page.
  expect(await phone.getByRole('dialog').count()).toBe(0)
  await set('driver', 'nobody')
})

test.each(['局部清洗', '冲水'])(
  'long after the paid time, %s leads to the order that still counts as running',
  async name => {
    const phone = await beInBay()
    // 冲水 stands on the page for single areas, so that page has to be opened first.
    if (name === '冲水') await tap(phone, '局部清洗')
    await phone.getByRole('button', { name }).waitFor()
    // toISOString gives UTC; adding 8 * 60 minutes makes it the wall clock of Shanghai, and taking
    // off 31 puts the end 31 minutes into the past. At 04:00:00 UTC this gives 11:29:00, where the
    // clock in Shanghai shows 12:00:00. The slice drops the milliseconds and the Z, so the text
    // carries no zone.
    const serviceEndTime = new Date(Date.now() + (8 * 60 - 31) * 60_000).toISOString().slice(0, 19).replace('T', ' ')
    await phone.route('**/getUserOrderDetail?*', async route => {
      const { data } = await (await route.fetch()).json()
      // Only the end time is changed. The rest of the answer is real, so the order still counts as
      // running.
      await route.fulfill({ json: { code: '200', data: { ...data, serviceEndTime } } })
    })
    // the machine reports something, and the page reads the order
    await set('near', 'true')
    await tap(phone, '继续使用')
    await tap(phone, '关闭')
    await tap(phone, name)
    await phone.says('洗车服务已结束')
    await phone.getByRole('heading', { name: '订单信息' }).waitFor()
  },
)

test('single areas are washed over Bluetooth: what the buttons show is what the machine was told', async () => {
  const phone = await beInBay()
  await tap(phone, '局部清洗')
  await phone.getByText('已连接', { exact: true }).waitFor()

  await tap(phone, '车身右前')
  await tap(phone, '车身左后')
  // The next command over Bluetooth gets lost, so the button may not show water that the arm was
  // never told to give.
  await set('bluetooth', 'lost')
  await tap(phone, '冲水')
  await phone.says('指令发送失败，请重试')
  // The bay is still ready and not washing, which bears out what the page has just said.
  expect((await bay()).workStatus).toBe('1')
  await tap(phone, '冲水')
  const water = phone.getByRole('button', { name: '冲水', pressed: true })
  await water.waitFor()
  await set('time', '10')
  await phone.getByRole('region', { name: '可用时长' }).getByText('00:00:00').waitFor()
  // The paid time is over, but water that is running must still be possible to turn off.
  await water.tap()
  await water.waitFor({ state: 'detached' })
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
  await phone.getByText('洗车时长已用完').waitFor()
  await tap(phone, '继续使用')
  await tap(phone, '关闭')

  await set('bluetooth', 'silent')
  await phone.getByRole('button', { name: '未连接' }).waitFor()
  await tap(phone, '泡沫')
  // Without time left, a new start has to be turned down for that reason, even though the link is
  // gone as well.
  await phone.says('请先延长使用时间')
  await set('bluetooth', 'linked')
  await set('driver', 'nobody')
  await phone.getByRole('heading', { name: '订单信息' }).waitFor()
})

/**
 * Leaves the phone on the page for single areas with the arm in motion. It waits for the link
 * before it chooses areas, and returns only when the bay itself reports '2', so tests don't start
 * from the mere look of a button.
 */
async function washArea() {
  const phone = await beInBay()
  await tap(phone, '局部清洗')
  await phone.getByText('已连接', { exact: true }).waitFor()
  for (const name of ['车头中间', '车身右前', '车身右后', '冲水']) await tap(phone, name)
  await expect.poll(async () => (await bay()).workStatus).toBe('2')
  return phone
}

test('whoever has left a bay whose arm moves finds the way back, and no guide lies over the pause', async () => {
  const phone = await beInBay()
  await tap(phone, '标准洗')
  await phone.getByRole('button', { name: '暂停' }).waitFor()
  // The service's own answer about guides counts again, so a guide could come up when the page is
  // opened the next time.
  await phone.unroute('**/getClientGuideShow')
  await phone.goto('/#/pages/index/index')
  await phone.getByText('您有一笔进行中订单').waitFor()
  const busy = { status: 500, json: { code: '500', message: '系统繁忙' } }
  // The first two reads of the order fail, and the driver still has to get to the pause of a
  // moving arm.
  await phone.route('**/getUserOrderDetail?*', route => route.fulfill(busy), { times: 2 })
  await tap(phone, '查看')
  await tap(phone, '暂停')
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
  // the page also has to show the pause when the order can't be read
  await phone.route('**/getUserOrderDetail?*', route => route.abort())
  await phone.reload()
  await phone.getByRole('button', { name: '继续' }).waitFor()
  await set('online', 'false')
  await phone.getByText('设备网络不佳').waitFor()
})

test.for(['the link', 'the service'])('whoever leaves the area wash ends it, also without %s', async missing => {
  const phone = await washArea()
  // Just one of the two ways is cut in each run, so the pause has to find the other: the service
  // without the link, or the link without the service.
  if (missing === 'the link') {
    await set('bluetooth', 'silent')
    await phone.getByRole('button', { name: '未连接' }).waitFor()
  } else await phone.route('**/ks/ext/client/**', route => route.abort())
  await phone.goBack()
  // Leaving asks first; the arm is expected to halt once the driver has agreed.
  await phone.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
})

test('an arm that only the service can’t reach is paused over the air', async () => {
  const phone = await washArea()
  const told = phone.answerThat('getDeviceInfoClient', data => data?.workStatus === '0')
  await set('online', 'false')
  // The page must have heard and drawn that the service can't reach the bay before the tap.
  // Otherwise it might still try the service, and the test would show nothing about the link.
  await told
  await phone.drawn()
  await tap(phone, '冲水')
  await expect.poll(async () => (await commands())[0]).toContain('pause')
})

test('a pause that reaches nobody isn’t taken for done, and the staff can be called', async () => {
  const phone = await washArea()
  await set('online', 'false')
  await set('bluetooth', 'silent')
  await phone.getByRole('button', { name: '未连接' }).waitFor()
  // The service answers with a code of success but no data. That is no proof of a pause, so the
  // page has to say that it failed.
  await phone.route('**/updateClientDeviceStatus', route => route.fulfill({ json: { code: '200', data: null } }))
  await tap(phone, '冲水')
  await phone.getByRole('dialog', { name: '暂停失败' }).getByRole('button', { name: '知道了' }).tap()
  // The button stays pressed because the arm may still be moving, and the driver needs it to try
  // again.
  await phone.getByRole('button', { name: '冲水', pressed: true }).waitFor()
  // after a reload the page can't know whether the arm is moving
  await phone.reload()
  await phone
    .getByRole('dialog', { name: /站点维护中/ })
    .getByRole('button', { name: '联系客服' })
    .waitFor()
})

test('the arm goes home once the order has ended', async () => {
  const phone = await washArea()
  await set('driver', 'nobody')
  await phone.getByRole('heading', { name: '订单信息' }).waitFor()
  // the arm may be enabled once more meanwhile, which moves nothing
  const last = (await commands()).filter(line => !line.endsWith(' enable'))
  // With the newest first, this means that the arm was sent home and then disabled, and that
  // nothing came after it.
  expect(last.slice(0, 2)).toEqual(['kestro keyarea disable', 'kestro keyarea reset'])
})

test('the arm stays as it is for the next driver', async () => {
  const phone = await washArea()
  await set('driver', 'other')
  await phone.getByText('其他用户已接管洗车设备').waitFor()
  // Taken after the handover, so whatever the first phone still sent to the bay would show up as a
  // difference.
  const before = await commands()
  // Stopping and starting the broker makes the phone connect anew, and that must not bring it to
  // send commands again.
  await phone.turn('broker', 'stop')
  await phone.turn('broker', 'start')
  await phone.getByText('未连接').waitFor()
  // a fault that the next driver has must not appear on this phone
  await set('fault', '1007')
  await tap(phone, '知道了')
  await phone.getByRole('heading', { name: '订单信息' }).waitFor()
  expect(await commands()).toEqual(before)
  // The fault has stopped the arm for the next driver, and the first phone has neither reset nor
  // continued it.
  expect((await bay()).workStatus).toBe('3')
})

test('who opens the page anew while the arm moves can halt it, also where no link comes about', async () => {
  const phone = await washArea()
  // The first read of the station and of the order fails after the reload, so the page has to get
  // over both before it can show the arm.
  for (const call of ['getStationInfoClient', 'getUserOrderDetail'])
    await phone.route(`**/${call}?*`, route => route.abort(), { times: 1 })
  await phone.reload()
  // evaluateAll does nothing when no button matches, whereas tap would wait for one. So the
  // attempt can be repeated even if the link has come up meanwhile.
  const connect = () =>
    phone
      .getByRole('button', { name: '未连接' })
      .evaluateAll((buttons: HTMLElement[]) => buttons.forEach(button => void button.click()))
  await insist(connect, phone.getByText('已连接', { exact: true }).waitFor())
  const running = phone.getByRole('button', { pressed: true }).and(phone.getByText(/冲水|泡沫/))
  // Only water was started, yet both buttons have to show as running after the reload, so that
  // either of them can halt the arm.
  await expect.poll(() => running.count()).toBe(2)
  // the arm sends the areas that it washes over Bluetooth
  await expect.poll(() => phone.getByRole('button', { pressed: true }).count()).toBeGreaterThan(2)
  await tap(phone, '车尾中间')
  await phone.says('当前区域冲洗完成后，可再次选择')
  // 泡沫 wasn't what started the arm, but it has to pause it as well.
  await tap(phone, '泡沫')
  await expect.poll(async () => (await bay()).workStatus).toBe('4')

  await running.first().waitFor({ state: 'detached' })
  await tap(phone, '冲水')
  await expect.poll(async () => (await bay()).workStatus).toBe('2')
  await set('bluetooth', 'silent')
  await phone.getByRole('button', { name: '未连接' }).waitFor()
  // With the link silent and this call failing, neither way is left, and the driver has to be told
  // whom to turn to.
  await phone.route('**/updateClientDeviceStatus', route => route.abort())
  await tap(phone, '冲水')
  await phone.getByText(/如遇危险，请立即联系客服/).waitFor()
  await tap(phone, '知道了')
  await phone.unroute('**/updateClientDeviceStatus')
  // The failed attempt must not have changed the button: the same tap now pauses through the
  // service.
  await tap(phone, '冲水')
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
})

test('an arm that nobody says anything of can be paused', async () => {
  const phone = await beInBay()
  // Kept in a constant because unroute removes a route only when it is given the same pattern.
  const silence = '**/getDeviceInfoClient?*'
  // The status can't be read from before the start, so the page has nothing but its own command to
  // go by when it offers the pause.
  await phone.route(silence, route => route.abort())
  await tap(phone, '标准洗')
  await tap(phone, '暂停')
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
  await phone.unroute(silence)
  await tap(phone, '继续')
  await expect.poll(async () => (await bay()).workStatus).toBe('2')

  await phone.route(silence, route => route.abort())
  const { orderId } = await bay()
  await phone.goto(`/#/subPackageKestro/pages/selfWashPart/selfWashPart?stationId=3501&orderId=${orderId}`)
  // Nobody can tell this page whether the arm moves, so it has to assume that it does and show a
  // button that pauses.
  await phone.getByRole('button', { name: '冲水', pressed: true }).tap()
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
})

test('the driver’s other phone takes no pause away', async () => {
  const phone = await beInBay()
  await tap(phone, '标准洗')
  await expect.poll(async () => (await bay()).workStatus).toBe('2')
  // The token is taken while the arm moves, and the tap on the pause still has to reach the bay
  // without a new login.
  await phone.turn('bayTokens', 'take')
  await tap(phone, '暂停')
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
  await phone.goBack()
  // Taken once more while the page is left, so coming back has to cope with it before the page has
  // shown anything.
  await phone.turn('bayTokens', 'take')
  await phone.goForward()
  await tap(phone, '重新打开')
  await phone.getByRole('button', { name: '继续' }).waitFor()
})

test('an arm whose answer over Bluetooth got lost can be paused, also while the service says nothing of it', async () => {
  const phone = await beInBay()
  await tap(phone, '局部清洗')
  await phone.getByText('已连接', { exact: true }).waitFor()
  await tap(phone, '车头中间')
  await phone.route('**/getDeviceInfoClient?*', route => route.abort())
  await phone.route('**/phone/bluetooth/*/write', async route => {
    // Each write reaches the arm. Only the answer to a start is lost, so the page believes that it
    // failed while the arm begins to move. Other writes are confirmed, so a pause can succeed.
    await route.fetch()
    if (route.request().postData()?.includes('start')) await route.abort()
    else await route.fulfill({ status: 204 })
  })
  await tap(phone, '冲水')
  await phone.says('指令发送失败，请重试')
  expect((await bay()).workStatus).toBe('2')
  // The button has to be pressed in spite of the failure just reported; it is the way to pause an
  // arm that moves after all.
  await phone.getByRole('button', { name: '冲水', pressed: true }).tap()
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
})

test.for([
  { bluetooth: 'refused', question: '蓝牙未授权' },
  { bluetooth: 'off', question: '提示' },
])('neither a guide nor a question lies over the pause of an arm: $bluetooth', async ({ bluetooth, question }) => {
  const phone = await washArea()
  await phone.unroute('**/getClientGuideShow')
  // This is set before the reload, so the page meets a phone without usable Bluetooth as it opens.
  await phone.turn('bays', 'phone', { value: bluetooth })
  await phone.reload()
  // A tap waits until nothing covers the button, so a dialog lying over it would make this step
  // fail. The question may come only after the arm has paused.
  await phone.getByRole('button', { name: '冲水', pressed: true }).tap()
  await expect.poll(async () => (await bay()).workStatus).toBe('4')
  await phone.getByRole('dialog', { name: question }).waitFor()
})

test('a small phone shows the whole hint, and after a reset nothing of maintenance', async () => {
  const phone = await beInBay()
  await phone.unroute('**/getClientGuideShow')
  await tap(phone, '局部清洗')
  await phone.setViewportSize({ width: 360, height: 568 })
  const guide = phone.getByRole('dialog', { name: '局部清洗使用引导' })
  // The box is null when the hint isn't visible; the first check below then fails, as undefined
  // isn't greater than zero.
  const hint = await guide.getByText('在图上点选').boundingBox()
  expect(hint?.y).toBeGreaterThan(0)
  // The lower edge has to lie within the height of 568. A hint at 500 that is 60 high ends at 560
  // and fits; one that is 80 high doesn't.
  expect((hint?.y ?? 0) + (hint?.height ?? 0)).toBeLessThan(568)
  for (const name of [/下一步/, /知道了/]) await guide.getByRole('button', { name }).tap()

  const stopped = phone.answerThat('getDeviceInfoClient', data => data?.workStatus === '3')
  await set('fault', '1007')
  await stopped
  // No status arrives after the stop was reported, so the page's last reading stays outdated while
  // the reset succeeds. It must not take that reading for a bay under maintenance.
  await phone.route('**/getDeviceInfoClient?*', () => {})
  await tap(phone, '复位')
  await phone.turn('clock', 'forward', { seconds: 10 })
  await phone.says('复位成功')
  await phone.drawn()
  expect(await phone.getByText('站点维护中').count()).toBe(0)
})

test('the arm is sent home by somebody who stands there, and over another driver only after a word about it', async () => {
  await set('driver', 'other')
  await set('place', 'away')
  // This phone has no user, so the reset has to be possible for somebody who isn't signed in.
  const phone = await openPhone('/#/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501', position)
  // the page asks by itself where the driver is
  const located = phone.nextAnswer('position')
  await phone.reload()
  await located
  await phone.getByText('确认安全后复位').waitFor()
  await set('near', 'false')
  await tap(phone, '立即复位')
  await phone.getByText('定位距离过远').waitFor()
  await tap(phone, '知道了')
  await set('near', 'true')
  await tap(phone, '请复位')
  const question = phone.getByRole('dialog', { name: '现在开始吗？' })
  await question.getByText('确认没人在洗车').waitFor()
  await phone.turn('clock', 'forward', { seconds: 10 })
  // The same ten seconds bring the arm home further down. That the bay still reports '3' here
  // shows that nothing moved before the question was answered.
  expect((await bay()).workStatus).toBe('3')
  await question.getByRole('button', { name: '确认' }).tap()
  await phone.getByText('复位中').waitFor()
  await phone.turn('clock', 'forward', { seconds: 10 })
  await expect.poll(async () => (await bay()).workStatus).toBe('1')
})

test('a guest at a bay goes on from the login', async () => {
  const phone = await openPhone('/#/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501', position)
  await tap(phone, '下一步')
  await signIn(phone, '13800000001')
  // The included time is shown without a second tap on 下一步, so the login has taken up the step
  // that it interrupted.
  await phone.getByText('含30分钟').waitFor()
})
