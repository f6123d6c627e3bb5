/*
 * Checks how a driver sends a stopped machine home and stops it on its way, by tapping through the
 * app and turning the simulated world around it. The usual path is standBeside, which walks the
 * phone up to the last question; the test then bends the network or the machine, taps the start
 * and waits for what the page says. Routes decide what the page hears: a request that is fetched
 * and then aborted has reached the service, while its answer is lost. The simulated machine and
 * its clock lie outside the page, so they go on through reloads and navigation.
 */
import { beforeEach, expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

/**
 * openPhone is called to open a page and also carries turn, so the world can be arranged before
 * any phone is open.
 */
const openPhone = preparePhones()

const DRIVER = 20001
const allowed = { geolocation: { latitude: 30, longitude: 120 }, permissions: ['geolocation'] }

/**
 * This changes machine 3301 alone; a test that needs another machine has to call turn with its own
 * deviceNo.
 */
const set = (option: string, value: string) => openPhone.turn('machines', 'set', { deviceNo: '3301', option, value })

/**
 * The name has to match exactly, because 会碰到 is also the end of 不会碰到; a looser match would find
 * both buttons, and Playwright refuses to tap when a locator matches two.
 */
const tap = (phone: Phone, name: string) => phone.getByRole('button', { name, exact: true }).tap()

// machines move so slowly that none arrives before a busy computer has walked the test
beforeEach(() => openPhone.turn('clock', 'speed', { speed: 0.1 }))

/**
 * Brings the phone to the point where one more tap starts the reset. The machine and the distance
 * are set before the page opens, so its first reading already finds them. No command is sent here,
 * which leaves tests the time to install their routes before they tap 立即复位. Options in clock are
 * spread last and go to openPhone with the driver's own.
 */
async function standBeside(clock = {}) {
  await set('gantry', 'stopped')
  await set('phone', '0')
  const driver = { userId: DRIVER, ...allowed, ...clock }
  const phone = await openPhone('/#/subPackageReset/pages/resetTip/index?deviceNo=3301', driver)
  await tap(phone, '去恢复')
  await tap(phone, '确认完成')
  await tap(phone, '不会碰到')
  await tap(phone, '马上恢复')
  await phone.getByRole('button', { name: '我已阅读并同意' }).tap()
  return phone
}

test('a stopped machine goes home and may be scanned again', async () => {
  const phone = await standBeside()
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '洗车机复位中' }).waitFor()
  // The clock is moved only after the dialog has shown that the trip began, so the 8 seconds count
  // for the trip and not for the time before it.
  await phone.turn('clock', 'forward', { seconds: 8 })
  await phone.getByRole('heading', { name: '洗车机已恢复' }).waitFor()
  await phone.getByRole('button', { name: '重新扫码洗车' }).waitFor()
})

test('a machine that moves although the answer was lost can be stopped, also while nobody says anything of it', async () => {
  const phone = await standBeside()
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  await phone.route('**/ordinaryAutoResetV2?*', async route => {
    // The fetch lets the command reach the service, so the machine really moves; the abort then
    // shows the page nothing but a network error.
    await route.fetch()
    await route.abort()
  })
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '复位失败' }).waitFor()
  await tap(phone, '紧急情况，停止复位')
  await phone.getByRole('heading', { name: '复位已停止' }).waitFor()
  // Routes outlive a reload, so the machine still can't be read here. The page has to offer 重新复位
  // without an answer about the machine's state.
  await phone.reload()
  await tap(phone, '重新复位')
  await phone.getByRole('heading', { name: '请完成以下操作后再进行复位' }).waitFor()
})

test('a machine on its way home has its stop button after a lost command was given up, a reload and another scan', async () => {
  const phone = await standBeside()
  await phone.route('**/ordinaryAutoResetV2?*', async route => {
    await route.fetch()
    await route.abort()
  })
  // the dialog closes by itself once the machine is seen to move
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '复位失败' }).getByRole('button', { name: '取消' }).tap()
  // From here on the page can read the moving machine again, and has to show the stop button
  // although the driver has dismissed the failed command.
  await phone.unroute('**/getLatestValueByDeviceId?*')
  await phone.getByRole('button', { name: '紧急情况，停止复位' }).waitFor()
  await phone.reload()
  await phone.getByRole('button', { name: '紧急情况，停止复位' }).waitFor()
  // Two addresses that differ only after the # share one document, and going from one to the other
  // loads nothing anew. The detour over another path makes the app start afresh, as after a new
  // scan.
  await phone.goto('/404')
  await phone.goto('/#/subPackageNormalWash/pages/startService?factoryId=3301')
  await tap(phone, '紧急情况，停止复位')
  await phone.getByRole('heading', { name: '复位已停止' }).waitFor()
})

test('the main page leads back to a machine on its way home, although nobody answers, until it says that it has stopped', async () => {
  const phone = await standBeside()
  let isSent = () => {}
  // The executor of a Promise runs at once, so isSent already holds the real resolver when the
  // route below can first be called.
  const sent = new Promise<void>(resolve => {
    isSent = resolve
  })
  // The handler neither fulfils nor aborts, so the page waits for its answer in vain. isSent is
  // called after the fetch, when the service has already dealt with the command.
  await phone.route('**/ordinaryAutoResetV2?*', async route => {
    await route.fetch()
    isSent()
  })
  await tap(phone, '立即复位')
  // Without this wait the navigation below could drop the request before the service has got it.
  await sent
  // Both reads of the machine fail from here on, so the notice on the main page can't rest on
  // either of them.
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  await phone.route('**/getByDeviceNo*', route => route.abort())
  await phone.goto('/404')
  await phone.goto('/')
  await phone.getByText('洗车机复位中').waitFor()
  await tap(phone, '查看')
  await tap(phone, '紧急情况，停止复位')
  await phone.getByRole('heading', { name: '复位已停止' }).waitFor()
  // Only now can the machine be read as stopped, and only then may the notice go.
  await phone.unroute('**/getLatestValueByDeviceId?*')
  await tap(phone, '返回首页')
  await phone.getByText('洗车机复位中').waitFor({ state: 'detached' })
})

test('a machine that is offline can’t be sent home, but locks nobody out', async () => {
  const phone = await standBeside()
  // The machine goes offline after the questions were answered, so it is the command itself that
  // fails.
  await set('network', 'offline')
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '复位失败' }).getByRole('button', { name: '取消' }).tap()
  await phone.goto('/404')
  await phone.goto('/')
  // count() doesn't wait. This button shows that the main page has been drawn; without it the zero
  // below could just mean that nothing was there yet.
  await phone.getByRole('button', { name: '目的地洗车' }).waitFor()
  expect(await phone.getByText('洗车机复位中').count()).toBe(0)
  await phone.goto('/#/subPackageReset/pages/reset?factoryId=3301')
  await tap(phone, '马上归位')
  await phone.getByRole('dialog', { name: '开始归位' }).getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('dialog', { name: '归位失败' }).getByRole('button', { name: '取消' }).tap()
  // After the failed attempt and a reload the same button has to open its question again, so the
  // failure leaves nothing behind that blocks a new try.
  await phone.reload()
  await tap(phone, '马上归位')
  await phone.getByRole('dialog', { name: '开始归位' }).waitFor()
})

test('a machine that moves although the service has refused to send it home keeps its stop button', async () => {
  const phone = await standBeside()
  await phone.route('**/ordinaryAutoResetV2?*', async route => {
    await route.fetch()
    // fulfill answers with HTTP status 200 unless told otherwise, so the refusal stands only in
    // the body, while the fetch above has already set the machine in motion.
    await route.fulfill({ json: { code: 500, msg: '设备响应超时' } })
  })
  await tap(phone, '立即复位')
  await phone.says('设备响应超时')
  // A trial tap checks that the button can be tapped, with nothing lying over it, but doesn't tap.
  // The machine therefore keeps moving for the steps that follow.
  await phone.getByRole('button', { name: '紧急情况，停止复位' }).tap({ trial: true })
  await phone.goto('/404')
  await phone.goto('/')
  await tap(phone, '查看')
  await tap(phone, '紧急情况，停止复位')
  await phone.getByRole('heading', { name: '复位已停止' }).waitFor()
})

test('a machine on its way home and a wash both have their way to a stop on the main page', async () => {
  const phone = await standBeside()
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '洗车机复位中' }).waitFor()
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  await phone.goto('/404')
  // The wash begins while the app isn't loaded, so the main page finds both matters at once when
  // it starts.
  await set('driver', 'me')
  await phone.goto('/')
  await tap(phone, '紧急停止')
  // The wash's stop is only opened and cancelled, to show that it is within reach beside the
  // notice of the machine.
  await phone.getByRole('dialog').getByRole('button', { name: '取消' }).tap()
  await tap(phone, '查看')
  await phone.getByRole('button', { name: '紧急情况，停止复位' }).waitFor()
})

test('a machine arrives although the phone’s clock was put back by an hour on its way', async () => {
  const phone = await standBeside({ minutesAhead: 60 })
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '洗车机复位中' }).waitFor()
  // The phone started 60 minutes ahead and is now set to the real time. If the start was noted as
  // 13:00, the phone now reads 12:00, and a plain difference would give minus 60 minutes; the
  // arrival has to be noticed all the same.
  await phone.clock.setSystemTime(Date.now())
  await phone.turn('clock', 'forward', { seconds: 8 })
  await phone.pass(12)
  await phone.getByRole('heading', { name: '洗车机已恢复' }).waitFor()
})

test('nobody is kept waiting for ever by a machine that says nothing any more', async () => {
  const phone = await standBeside({ ownClock: true })
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '洗车机复位中' }).waitFor()
  // 6 * 60_000 milliseconds are six minutes on the phone's own clock, so the test doesn't have to
  // sit through them.
  await phone.clock.fastForward(6 * 60_000)
  await phone.pass(12)
  await phone.getByRole('dialog', { name: '复位失败' }).getByRole('button', { name: '取消' }).tap()
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
})

test('a machine whose box falls silent on its way keeps its stop button', async () => {
  const phone = await standBeside()
  const last = await (await phone.waitForResponse('**/getLatestValueByDeviceId?*')).json()
  // A real answer is copied with ONLINE alone changed. Each later read gets this same copy, so the
  // page also sees none of the machine's progress.
  const json = { ...last, data: { ...last.data, ONLINE: 0 } }
  await phone.route('**/getLatestValueByDeviceId?*', route => route.fulfill({ json }))
  await tap(phone, '立即复位')
  await phone.getByRole('dialog', { name: '洗车机复位中' }).waitFor()
  // An offline answer has to arrive and be drawn before the tap; otherwise the tap could hit a
  // button that was about to vanish.
  await phone.nextAnswer('getLatestValueByDeviceId')
  await phone.drawn()
  await tap(phone, '紧急情况，停止复位')
  await phone.getByRole('heading', { name: '复位已停止' }).waitFor()
})

test('a bay whose sensors can’t be read any more isn’t free', async () => {
  await set('gantry', 'stopped')
  await set('phone', '0')
  await set('parking', 'none')
  const phone = await openPhone('/#/subPackageReset/pages/resetSpecial?factoryId=3301&from=wash', {
    userId: DRIVER,
    ...allowed,
  })
  await tap(phone, '马上恢复')
  // The first try gets as far as the safety question, which shows that the bay counted as free
  // while it could still be read.
  await phone.getByRole('dialog', { name: '安全提醒' }).getByRole('button', { name: '取消' }).tap()
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  // Waits until a read has really failed, so that the second tap meets a page that has lost its
  // sensors.
  await phone.waitForEvent('requestfailed')
  await tap(phone, '马上恢复')
  await phone.says('请先退出洗车区域')
})

// Each row gives the end of the title, the machine at which the driver gets an order, and the
// dialog that has to follow. The phone is far away in all three; only an order at 3301 itself
// leads on to the safety question.
test.each([
  ['without an order', undefined, '定位过远'],
  ['with an order at another machine', '3001', '定位过远'],
  ['but with an order that was just made there', '3301', '安全提醒'],
])('nobody moves a machine from afar, %s', async (_, deviceNo, dialog) => {
  await set('phone', '300')
  const phone = await openPhone('/', { userId: DRIVER, ...allowed })
  if (deviceNo) await phone.turn('machines', 'set', { deviceNo, option: 'driver', value: 'me' })
  const machines = await phone.desk<{ deviceNo: string; orderId?: number }[]>('machines')
  // Without a deviceNo no machine matches, and the address ends in an empty orderId.
  const orderId = machines.find(machine => machine.deviceNo === deviceNo)?.orderId ?? ''
  await set('gantry', 'stopped')
  // Changing the hash moves the app on without loading it anew. The address is passed as an
  // argument because this function runs in the browser, where the test's variables don't exist.
  await phone.evaluate(address => {
    location.hash = address
  }, `/subPackageReset/pages/resetSpecial?factoryId=3301&orderId=${orderId}`)
  await tap(phone, '不会碰到')
  await tap(phone, '马上恢复')
  await phone.getByRole('dialog', { name: dialog }).waitFor()
})

test('the older page, which messages lead to, sends a machine home as well, and not from afar either', async () => {
  await set('phone', '0')
  await set('gantry', 'stopped')
  const phone = await openPhone('/#/subPackageReset/pages/reset?factoryId=3301', { userId: DRIVER, ...allowed })
  await tap(phone, '马上归位')
  await phone.getByRole('dialog', { name: '开始归位' }).getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('button', { name: '洗车机归位中...' }).waitFor()
  await tap(phone, '紧急情况，停止归位')
  // The next autoReset loses its answer, so the page has to offer the stop without being told that
  // the machine moves.
  await phone.turn('calls', 'trouble', { call: 'autoReset', trouble: 'lost' })
  await tap(phone, '马上归位')
  await phone.getByRole('dialog', { name: '开始归位' }).getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('button', { name: '紧急情况，停止归位' }).tap({ trial: true })
  await phone.turn('clock', 'forward', { seconds: 8 })
  await phone.getByRole('heading', { name: '归位成功' }).waitFor()

  await set('phone', '300')
  await set('gantry', 'stopped')
  await phone.reload()
  await tap(phone, '马上归位')
  await phone.getByRole('dialog', { name: '定位过远' }).waitFor()
})

test('the older page keeps its stop button while nobody says whether the machine moves', async () => {
  await set('phone', '0')
  await set('gantry', 'stopped')
  const address = '/#/subPackageReset/pages/reset?factoryId=3301'
  const phone = await openPhone(address, { userId: DRIVER, ownClock: true, ...allowed })
  // The request is passed on but never answered, which leaves the page waiting, unlike an abort,
  // which would fail at once.
  await phone.route('**/autoReset?*', route => void route.fetch())
  await tap(phone, '马上归位')
  await phone.getByRole('dialog', { name: '开始归位' }).getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('button', { name: '紧急情况，停止归位' }).waitFor()
  await phone.route('**/getLatestValueByDeviceId?*', route => route.abort())
  await phone.pass(32)
  await phone.says('网络异常，请重试')
  await tap(phone, '紧急情况，停止归位')
  // The return of 马上归位 shows that the stop was accepted, although the machine still can't be read.
  await phone.getByRole('button', { name: '马上归位' }).waitFor()
})

test('who answers anew while the phone looks for its position moves nothing', async () => {
  await set('gantry', 'stopped')
  await set('phone', '0')
  const phone = await openPhone('/#/subPackageReset/pages/resetSpecial?factoryId=3301', { userId: DRIVER, ...allowed })
  // Holds the position request until the test calls answer(), so that the driver can change their
  // reply in between.
  let answer = () => {}
  await phone.route('**/phone/position?*', route => {
    answer = () => void route.continue()
  })
  await tap(phone, '不会碰到')
  // The wait is set up before the tap that causes the request, because a request that has already
  // gone by would not be seen.
  const asked = phone.waitForRequest('**/phone/position?*')
  await tap(phone, '马上恢复')
  await asked
  await tap(phone, '会碰到')
  const located = phone.waitForResponse('**/phone/position?*')
  answer()
  // The position has to arrive and the page has to be drawn before the count, or a late dialog
  // would be missed.
  await (await located).finished()
  await phone.drawn()
  expect(await phone.getByRole('dialog', { name: '安全提醒' }).count()).toBe(0)
})

test('an alarm is reported without a position when the phone gives none', async () => {
  // This phone is opened without the permission that the others get, so it gives no position.
  const phone = await openPhone('/#/subPackageReset/pages/safe/zone1?factoryId=104', { userId: DRIVER })
  await tap(phone, '安全事故报警')
  await tap(phone, '确认报警')
  // The report may arrive a little after the tap, hence the poll. Comparing the whole list shows
  // that there is exactly one report and that it carries no position.
  await expect.poll(() => phone.desk('accidents')).toEqual([{ factoryId: '104', mobile: '13800000001' }])
})
