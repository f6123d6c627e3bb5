/*
 * Follows a wash from the main page to its order, evaluation and refund pages, with emergency
 * stops, alarms and failing requests on the way. Through turn the tests put a driver at a machine,
 * raise alarms, settle washes and move a clock; routes on the phone refuse, delay or drop single
 * requests. Machines are set after the page has opened, so a test must reload or navigate before
 * it can expect the wash to show. A route with times: 1 spoils one request and lets the next
 * through, which is how the tests prove that the app tries again.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
/**
 * Goes through openPhone rather than a phone, so it needs no open page. The option 'driver' begins
 * a wash with 'me' and ends it with 'nobody'; the robot test passes 3001 in place of the default
 * machine.
 */
const set = (option: string, value: string, deviceNo = '3301') =>
  openPhone.turn('machines', 'set', { deviceNo, option, value })

/**
 * The way the wash ends is chosen before it begins. The reload comes last, so that the main page
 * loads with the wash already running.
 */
async function startWash(ends = 'complete') {
  await openPhone.turn('runningWashes', 'ends', { ends })
  const phone = await openPhone('/', { userId: DRIVER })
  await set('driver', 'me')
  await phone.reload()
  return phone
}

const bar = (phone: Phone) => phone.getByRole('complementary', { name: '正在洗车' })

/**
 * Taps the stop and then its confirmation, on whichever page shows them. It doesn't wait for the
 * outcome, so callers check that themselves.
 */
async function stop(phone: Phone) {
  await phone.getByRole('button', { name: '紧急停止' }).tap()
  await phone.getByRole('button', { name: '结束洗车' }).tap()
}

test('a running wash floats over the main page, can be stopped there, and leaves with its driver', async () => {
  const phone = await startWash()
  await bar(phone).waitFor()
  await stop(phone)
  await phone.getByText('请联系客服归位').waitFor()
  await phone.getByRole('button', { name: '取消' }).tap()
  // toMatchObject ignores further fields but compares the length of the array, so exactly one wash
  // must be listed.
  expect(await phone.desk('runningWashes')).toMatchObject([{ 状态: '紧急停止' }])

  const uuid = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  // The binding changes before the session expires, so a sign-in that follows finds user 20002.
  await phone.turn('users', 'bind', { uuid, userId: 20002 })
  await phone.turn('sessions', 'expire')
  await phone.getByRole('button', { name: '我的', exact: true }).tap()
  await bar(phone).waitFor({ state: 'detached' })
})

test('what greets a driver on the main page waits until no wash can be stopped there', async () => {
  const phone = await startWash()
  await phone.turn('campaign', 'start')
  // Listening starts before the navigation, since an answer that came during loading would
  // otherwise be missed.
  const greeting = phone.nextAnswer('getPopup')
  // The added query makes this a full load; a change of the hash alone would keep the running
  // page.
  await phone.goto('/?anew#/pages/index/index?rightToken=1')
  await greeting
  await stop(phone)
  await phone.getByText('请联系客服归位').waitFor()
  await phone.getByRole('button', { name: '取消' }).tap()
  // The greeting's answer has arrived and the stop's dialog is closed, so a count of zero means
  // that the greeting is being held back.
  expect(await phone.getByRole('dialog').count()).toBe(0)
  await phone.turn('runningWashes', 'settle')
  await phone.getByRole('dialog', { name: '收到一份专属会员权益！' }).getByRole('button', { name: '关闭' }).tap()
  await phone.getByRole('dialog', { name: '洗车礼包' }).waitFor()
})

test('an emergency stop that the network swallows can be sent again after five seconds', async () => {
  const phone = await openPhone('/', { userId: DRIVER, ownClock: true })
  await set('driver', 'me')
  await phone.reload()
  // A handler that does nothing leaves the request pending, neither answered nor failed. With
  // times: 1 the second stop gets through.
  await phone.route('**/washCar/stop', () => {}, { times: 1 })
  await stop(phone)
  const waiting = phone.getByRole('dialog', { name: '正在关闭洗车机...' })
  await waiting.waitFor()
  // Six seconds go one beyond the five after which the waiting dialog must be gone.
  await phone.pass(6)
  expect(await waiting.count()).toBe(0)
  await stop(phone)
  await phone.getByText('请联系客服归位').waitFor()
  expect(await phone.desk('runningWashes')).toMatchObject([{ 状态: '紧急停止' }])
})

test('a driver whose emergency stop is answered late is led to the staff all the same', async () => {
  const phone = await openPhone('/', { userId: DRIVER, ownClock: true })
  await set('driver', 'me')
  await phone.reload()
  // Stays empty until the route catches the stop request and stores the function that releases it.
  // It is called after the error message has shown, when the request has surely been caught.
  let answer = () => {}
  await phone.route('**/washCar/stop', route => {
    answer = () => void route.continue()
  })
  await stop(phone)
  await phone.pass(6)
  await phone.says('网络异常，请重试')
  answer()
  await phone.getByText('请联系客服归位').waitFor()
})

test('a robot wash that began after the main page was opened leads back to its screen', async () => {
  const phone = await openPhone('/', { userId: DRIVER })
  await phone.getByRole('button', { name: '订单', exact: true }).tap()
  await phone.getByText('去开票').first().waitFor()
  // The wash begins only once the orders are on screen, and no reload follows, so the main page
  // can't have known of it when it loaded.
  await set('driver', 'me', '3001')
  await phone.evaluate(() => {
    location.hash = '#/subPackageOrder/pages/washAttention'
  })
  await phone.getByText('查看更多帮助').waitFor()
  await phone.goBack()
  // Names match by substring unless exact is set, and this one is also part of longer button names
  // such as 查看洗车进度.
  await phone.getByRole('button', { name: '查看', exact: true }).tap()
  await phone.waitForURL(/washA0Serve3/)
})

test('a driver who writes an evaluation keeps the page when the wash ends, and comes back to the receipt', async () => {
  const phone = await startWash()
  await phone.getByRole('button', { name: '查看洗车进度' }).tap()
  await phone.getByRole('button', { name: /给个评价吧/ }).tap()
  const grades = phone.getByRole('radio', { name: '非常好' })
  await grades.first().waitFor()
  await set('driver', 'nobody')
  await phone.getByText('】洗车已完成').waitFor()
  // all() takes the matches present at that moment without waiting, hence the wait for the first
  // grade above.
  for (const grade of await grades.all()) await grade.tap()
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.waitForURL(/complete\/index/)
  await phone.getByText('服务评价').waitFor()
})

test('an alarm is told with its reasons, and the money comes back', async () => {
  const phone = await startWash('refund')
  await phone.getByRole('button', { name: '查看洗车进度' }).tap()
  await phone.getByText('泡沫预洗').waitFor()
  await phone.turn('runningWashes', 'alarm', { recovers: 'staff' })
  const alarm = phone.getByRole('dialog', { name: '洗车机碰撞报警' })
  await phone.turn('clock', 'forward', { seconds: 6 })
  await alarm.getByText('车辆在洗车过程中移动').waitFor()
  await alarm.getByRole('button', { name: '知道了' }).tap()
  // Settling comes before the clock moves again. The clock goes forward 6 seconds for the reasons
  // and 15 more for the refund, 21 in all.
  await phone.turn('runningWashes', 'settle')
  await phone.turn('clock', 'forward', { seconds: 15 })
  await phone.getByText('服务已结束').waitFor()
  await phone.getByText('（已退款）20元').waitFor()
})

test('an order that waits for its refund has it when its driver comes back', async () => {
  const phone = await startWash('refund')
  const [wash] = await phone.desk('runningWashes')
  // fulfill answers with HTTP status 200 by default, so the refusal is only in the code of the
  // body.
  const refuse = (route: Route) => route.fulfill({ json: { code: 500, msg: '系统繁忙' } })
  await phone.route('**/washorder/detail?*', refuse, { times: 1 })
  await phone.turn('runningWashes', 'alarm', { recovers: 'staff' })
  await phone.turn('runningWashes', 'settle')
  // The function runs in the browser and can't see variables of the test, so the order's id is
  // handed over as an argument.
  await phone.evaluate(orderId => {
    location.hash = `/subPackageOrder/pages/cancel/index?orderId=${orderId}`
  }, wash?.orderId)
  await phone.getByText('退款正在处理').waitFor()
  await phone.getByRole('button', { name: '庆春广场站' }).tap()
  await phone.waitForURL(/factoryDetail/)
  // The time passes while another page is open, so the refund must be noticed on coming back.
  await phone.turn('clock', 'forward', { seconds: 15 })
  await phone.goBack()
  await phone.getByText('费用已原路退回您的账户').waitFor()
})

test('a driver who may send the machine home is led there from the order', async () => {
  const phone = await startWash()
  await phone.getByRole('button', { name: '查看洗车进度' }).tap()
  await phone.getByText('泡沫预洗').waitFor()
  await phone.turn('runningWashes', 'alarm', { recovers: 'driver' })
  await phone.getByText('洗车已暂停').waitFor()
})

test.each([
  ['an order’s page', 'index'],
  ['its evaluation', 'microEvaluate'],
])('the emergency stop comes to %s although the order is refused at first, and the rest for good', async (_, page) => {
  const phone = await startWash()
  await phone.turn('runningWashes', 'alarm', { recovers: 'staff' })
  // These requests stay pending for good and those for the machine are refused for good, while the
  // order is refused just once.
  await phone.route('**/washAlarm/getByUser?*', () => {})
  const refuse = (route: Route) => route.fulfill({ json: { code: 500, msg: '系统繁忙' } })
  await phone.route('**/getByDeviceNo*', refuse)
  await phone.route('**/washorder/detail?*', refuse, { times: 1 })
  const [wash] = await phone.desk('runningWashes')
  await phone.goto(`/#/subPackageOrder/pages/${page}?orderId=${wash?.orderId}`)
  await phone.says('数据获取异常，请重新扫码尝试')
  // tap waits for its button, so this passes only if the emergency stop appears despite the
  // failures.
  await stop(phone)
})

test('a refused answer takes neither the progress, the evaluation nor the emergency stop away', async () => {
  const phone = await startWash()
  await phone.route('**/evaluation/evaluation/query?*', route => route.abort(), { times: 2 })
  await phone.route('**/washorder/detail?*', route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }), {
    times: 1,
  })
  await phone.getByRole('button', { name: '查看洗车进度' }).tap()
  await phone.getByText('系统繁忙').waitFor()
  await phone.getByRole('button', { name: /给个评价吧/ }).waitFor()
  await stop(phone)
  const question = phone.getByRole('dialog', { name: '遇到问题或需重新扫码洗车' })
  await question.waitFor()
  // the reasons of the alarm wait until the driver has answered the question
  const told = phone.answerThat('alarmInfoAndCategory', alarm => alarm?.washAlarmCategoryId)
  await phone.turn('clock', 'forward', { seconds: 6 })
  await told
  // The alarm's reasons have reached the page by now, so one dialog means that they wait behind
  // the question.
  expect(await phone.getByRole('dialog').count()).toBe(1)
  await question.getByRole('button', { name: '取消' }).tap()
  await phone.getByRole('dialog', { name: '洗车机已紧急停止' }).waitFor()
})

test('a service that is down isn’t told of at each try', async () => {
  const phone = await openPhone('/', { userId: DRIVER, ownClock: true })
  await set('driver', 'me')
  const [wash] = await phone.desk('runningWashes')
  const refuse = (route: Route) => route.fulfill({ json: { code: 500, msg: '系统繁忙' } })
  await phone.route('**/washorder/detail?*', refuse, { times: 1 })
  await phone.evaluate(orderId => {
    location.hash = `/subPackageOrder/pages/index?orderId=${orderId}`
  }, wash?.orderId)
  await phone.getByText('泡沫预洗').waitFor()
  const failure = { status: 500, json: { code: 500, msg: '服务器繁忙' } }
  // Set up only after the progress is visible. Unlike the refusal above, these answers fail by
  // HTTP status as well, and they go on failing.
  await phone.route(/washorder\/|\/device\//, route => route.fulfill(failure))
  // Eight steps of one second with a check after each would catch a message that comes and goes,
  // which a single look at the end could miss.
  for (let round = 0; round < 8; round++) {
    await phone.pass(1)
    expect(await phone.getByText('服务器繁忙').count()).toBe(0)
  }
})
