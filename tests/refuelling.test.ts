/*
 * Checks the way of a driver through refuelling by robot: being guided in, ordering, watching,
 * stopping and paying. Tests arrange the simulated lane with set, act on the phone, and read the
 * lane's last order back, so that they compare what the page says with what the lane really got.
 * scan enters as from a code at the lane, refuel enters in the middle of a running order. Time is
 * slowed before each test and moved on by forward, so a step of the robot ends when the test wants
 * it to.
 */
import type { Route } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { insist, type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

const openPhone = preparePhones()

/**
 * The part of the simulated lane that the tests read. oilAmount is a string in hundredths of a
 * yuan: 19.99 typed on the page is kept as '1999', and the 100元 button as '10000'.
 */
interface Lane {
  lastOrder: { oilStatus: string; id: string; oilAmount: string }
}

/**
 * One test expects a station at 0.5km from here, so moving this point changes what that test sees.
 */
const position = { geolocation: { latitude: 30.2081, longitude: 120.2148 }, permissions: ['geolocation'] }
const set = (option: string, value: unknown) => openPhone.turn('fuel', 'set', { option, value })
const order = async () => (await openPhone.desk<Lane>('fuel')).lastOrder
/**
 * A string matches any part of a button's name here, and a pattern may be given as well. The name
 * must still fit just one button, because Playwright refuses to tap when there are several.
 */
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()
/**
 * Looks inside the dialog only, because buttons with the same words also stand on the order pages.
 */
const payNow = (phone: Phone) => phone.getByRole('dialog').getByRole('button', { name: '去支付' }).tap()
const forward = (seconds: number) => openPhone.turn('clock', 'forward', { seconds })

// the robot works so slowly that none of its steps is over before a busy computer has walked the test
beforeEach(() => openPhone.turn('clock', 'speed', { speed: 0.1 }))

const scan = (stationId = '3601') =>
  openPhone(`/#/subPackageHalvo/pages/hvGuide/hvGuide?stationId=${stationId}`, { userId: 20001, ...position })

/**
 * Opens the page of an order whose robot is already at work. The order has to exist first, since
 * its id is part of the address. Waiting for 开盖中 means that tests start in a known step, in which
 * the slowed clock then holds the robot.
 */
async function refuel() {
  await set('site', '1')
  await set('order', 'me')
  const { id } = await order()
  const phone = await openPhone(`/#/subPackageHalvo/pages/hvRefuel/hvRefuel?stationId=3601&orderId=${id}`, {
    userId: 20001,
    ...position,
  })
  await phone.getByText('开盖中').waitFor()
  return phone
}

test('a driver is guided in, orders once, watches the pump, pays and gets the receipt', async () => {
  await set('site', '0')
  const phone = await scan()
  await phone.getByRole('heading', { name: '请将汽车驶入加油岛' }).waitFor()
  // The page stays open while the car moves, so each new hint has to appear without a reload.
  await set('site', '6')
  await phone.getByRole('heading', { name: '请向右靠' }).waitFor()
  await set('site', '1')
  await phone.getByText('请熄火').waitFor()
  await tap(phone, '下一步')

  const start = phone.getByRole('button', { name: '开始加油' })
  // Tapped before a fuel is chosen: the page has to ask for it and let the driver go on.
  await start.tap()
  await phone.says('请先选择油品号')
  await tap(phone, '95#')
  await phone.getByRole('textbox', { name: '其他金额' }).fill('19.99')
  // A second click follows before the first can have been answered; it must not disturb the order
  // that the first one places.
  await start.dblclick()
  await phone.getByText('开盖中').waitFor()
  expect((await order()).oilAmount).toBe('1999')
  // a driver who goes back to the order is led to the robot that is already working
  await phone.goBack()
  // the app opens the same page again only after half a second
  await insist(() => start.tap(), phone.getByText('开盖中').waitFor())

  await forward(60)
  await phone.getByText('本次加油 19.99 元').waitFor()
  await payNow(phone)
  // A payment that was cancelled has to leave the bill open, so that the same dialog can be used
  // again.
  await tap(phone, '取消支付')
  await payNow(phone)
  await tap(phone, '确认支付')
  await phone.getByText('感谢您使用机器人无人加油').waitFor()
})

test('a stop that doesn’t arrive says so and stays at hand', async () => {
  const phone = await refuel()
  await tap(phone, '紧急停止')
  // The lane stops taking commands only after the first tap has opened the choice, so it is 结束加油
  // itself that gets no answer.
  await set('commands', 'false')
  // the fault is over, but the robot still hasn't answered the driver's command to stop
  await set('fault', '0')
  await tap(phone, '结束加油')
  await phone.getByRole('alert').filter({ hasText: '未能停止：设备无响应，请重试' }).waitFor()
  await set('commands', 'true')
  await tap(phone, '结束加油')
  await phone.getByText('已自动扣款').waitFor()
  // The lane's own record shows that the stop got there, beyond what the page claims.
  expect((await order()).oilStatus).toBe('3')
})

test('whoever has left a robot at work finds the way back to its stop', async () => {
  const phone = await refuel()
  await phone.goto('/#/pages/index/index')
  await tap(phone, '查看')
  await tap(phone, '紧急停止')
  await tap(phone, '结束加油')
  await phone.getByText('已自动扣款').waitFor()
  // The main page was left with its notice showing. On the way back it has to read the order
  // again, or the notice would stay.
  await phone.goBack()
  await phone.getByText('您有一笔进行中订单').waitFor({ state: 'detached' })
})

test('a person in the way keeps the driver waiting no longer than it lasts, even when the news of it gets lost', async () => {
  const phone = await refuel()
  await set('fault', '107-1002')
  const notice = phone.getByRole('dialog', { name: '人员入侵' })
  await notice.waitFor()
  // The broker is stopped before the fault ends, so no message can tell the page about it. The
  // notice has to go by some other way of reading the lane.
  await openPhone.turn('broker', 'stop')
  await set('fault', '0')
  await notice.waitFor({ state: 'detached' })
  await openPhone.turn('broker', 'start')
  await tap(phone, '紧急停止')
  // Cancelling leaves the robot at work; the two taps only show that the stop is free again once
  // the notice has gone.
  await tap(phone, '取消')
})

test('after their order a driver sees and stops nothing of the next one, and still hears of a tank that they have to close', async () => {
  const phone = await refuel()
  await forward(60)
  await phone.getByText(/^本次加油/).waitFor()
  // The fuelling is over, but this fault still concerns the driver's own tank, so the page may not
  // have stopped listening.
  await set('fault', '106-5040')
  await phone.getByRole('dialog', { name: '请自己关盖' }).waitFor()
  await set('fault', '0')
  await phone.getByRole('dialog', { name: '加油已完成' }).waitFor()

  // The wait begins before the change that it waits for. The order in the arrow is the data of the
  // answer and hides the function of the same name; it lets the wait end once somebody else's
  // order is reported.
  const taken = phone.answerThat('getOrderOtherUserInfo', order => order)
  await set('order', 'next')
  await taken
  for (const code of ['107-1002', '106-5040']) {
    await set('fault', code)
    // An answer that was read after the fault has to come first, because count() takes the page as
    // it is and would find nothing too early.
    await phone.nextAnswer('getOrderInfo')
    expect(await phone.getByText(/人员入侵|请自己关盖/).count()).toBe(0)
  }
  expect(await phone.getByRole('button', { name: '紧急停止' }).count()).toBe(0)
  await payNow(phone)
  await tap(phone, '确认支付')
  await phone.getByText('感谢您使用机器人无人加油').waitFor()
})

test('an order in a state that nobody knows can be stopped, and its driver isn’t sent off before the bill comes', async () => {
  const phone = await refuel()
  const known = await order()
  // The route below reads this variable at each request, so a new value changes the next answer
  // without a new route.
  let oilStatus = '1'
  await phone.route('**/getOrderInfo?*', route =>
    route.fulfill({ json: { code: '200', data: { ...known, oilStatus, coverMode: '1' } } }),
  )
  // The odd state has to be received and drawn before the stop is tried, or the tap would only
  // test the page as it was before.
  await phone.nextAnswer('getOrderInfo')
  await phone.drawn()
  await tap(phone, '紧急停止')
  await tap(phone, '取消')
  oilStatus = '2'
  // The lane moves on by a minute while getOrderInfo still reports '2', so the page has to keep
  // the driver there until the bill can be shown.
  await forward(60)
  await phone.getByText('请支付，并确认油箱盖已关好再离开').waitFor()
})

test('an unpaid order comes first, and is gone when it was paid elsewhere', async () => {
  await set('order', 'unpaid')
  await set('site', '1')
  const phone = await scan()
  await phone.getByText('您有一笔未支付的订单').waitFor()
  await set('order', 'nobody')
  // Asking for disabled: false waits until the button can be used; the same button while disabled
  // doesn't match.
  await phone.getByRole('button', { name: '下一步', disabled: false }).waitFor()
})

test('an unpaid order among the driver’s orders can be paid there', async () => {
  await set('order', 'unpaid')
  const phone = await openPhone('/#/pages/index/index', { userId: 20001, ...position })
  // The exact match is needed because longer texts, such as the notice of a running order, contain
  // 订单 too.
  await phone.getByText('订单', { exact: true }).tap()
  await phone.getByRole('tab', { name: /加油/ }).tap()
  await phone.getByRole('button', { name: /未付款/ }).tap()
  await tap(phone, '去支付')
  await tap(phone, '确认支付')
  await phone.getByText('感谢您使用机器人无人加油').waitFor()
  // The list has to drop its pay button by itself after the payment, without being opened anew.
  await phone.getByRole('button', { name: '去支付' }).waitFor({ state: 'detached' })
  expect((await order()).oilStatus).toBe('6')
})

test('fuel that was paid for on another phone isn’t paid for again', async () => {
  const phone = await openPhone('/', { userId: 20001, ...position })
  await set('order', 'unpaid')
  await phone.goto(`/#/subPackageHalvo/pages/hvOrderDetail/hvOrderDetail?orderId=${(await order()).id}`)
  await phone.getByRole('button', { name: '去支付' }).waitFor()
  // The order is settled after the button has appeared, so the page is out of date at the tap and
  // has to ask again before it offers a way to pay.
  await set('order', 'nobody')
  await tap(phone, '去支付')
  await phone.getByText('感谢您使用机器人无人加油').waitFor()
  expect(await phone.getByRole('button', { name: '确认支付' }).count()).toBe(0)
})

// Each give handles the request that places the order. In all the cases the request reaches the
// service, by fetch or by continue, so an order does exist; what differs is when the page hears of
// it, and whether it does at all.
test.each<{ answer: string; give: (route: Route) => Promise<unknown> }>([
  {
    answer: 'doesn’t name it',
    async give(route) {
      await route.fetch()
      await route.fulfill({ json: { code: '200', data: null } })
    },
  },
  {
    answer: 'calls it a failure',
    async give(route) {
      await route.fetch()
      await route.fulfill({ status: 500, json: { code: 500, message: '系统繁忙' } })
    },
  },
  { answer: 'gets lost', give: route => route.fetch() },
  {
    answer: 'gets lost because the page is loaded anew',
    async give(route) {
      await route.fetch()
      // A give gets only the route, so it finds its page through the frame that sent the request.
      await route.request().frame().page().reload()
    },
  },
  {
    answer: 'comes while the order is looked for',
    async give(route) {
      const page = route.request().frame().page()
      const search = async (lookup: Route) => {
        // The lookup is answered by the service before the order is let through, so its answer
        // knows nothing of the order. The page gets it only after the answer to saveOrder, and
        // this outdated news must not undo the newer.
        const response = await lookup.fetch()
        const answered = page.waitForResponse('**/saveOrder')
        await route.continue()
        await (await answered).finished()
        await lookup.fulfill({ response })
      }
      // Only the first lookup is held like this; later ones go to the service as usual.
      await page.route('**/getOrderCurrentUserInfo*', search, { times: 1 })
    },
  },
  {
    answer: 'comes while nothing else is answered',
    async give(route) {
      const page = route.request().frame().page()
      const asked = page.waitForRequest('**/getOrderCurrentUserInfo*')
      // Lookups are never answered from here on, so the answer to saveOrder is the only news left.
      // It is let go once a lookup has been asked.
      await page.route('**/getOrderCurrentUserInfo*', () => {})
      await asked
      await route.continue()
    },
  },
  {
    answer: 'comes after the driver was told to try again',
    async give(route) {
      await route.request().frame().page().getByText('网络异常，请重试').waitFor()
      await route.continue()
    },
  },
  {
    answer: 'comes after the driver has gone to the main page',
    async give(route) {
      const page = route.request().frame().page()
      await page.getByRole('button', { name: '确定' }).tap()
      const looked = page.waitForResponse('**/getOrderCurrentUserInfo*')
      // The address changes only after the #, so the document stays loaded and the held request
      // stays alive.
      await page.goto('/#/pages/index/index')
      await (await looked).finished()
      // The order is let through only when the main page has looked in vain and the stored entry
      // is gone, so the 查看 below can't rest on that entry.
      await page.waitForFunction(() => !localStorage.Q_CWApp_Refuelling)
      await route.continue()
      await page.getByRole('button', { name: '查看' }).tap()
    },
  },
])('an order that was placed leads to the robot’s stop button, also when the answer $answer', async ({ give }) => {
  await set('site', '1')
  const phone = await openPhone('/#/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect?stationId=3601', {
    userId: 20001,
    ...position,
  })
  await phone.route('**/saveOrder', give)
  // The taps have to follow one another, since the last one sends what the others have chosen.
  for (const name of ['95#', '加满', '开始加油']) await tap(phone, name)
  // The wait is long because some cases let the page run into its own time limit before the order
  // is found.
  await phone.getByRole('button', { name: '紧急停止' }).waitFor({ timeout: 30_000 })
  expect(await phone.getByText('网络异常，请重试').count()).toBe(0)
  expect((await order()).oilAmount).toBe('100000')
})

test('a driver whose car the lane hasn’t recognised can order all the same', async () => {
  await set('site', '1')
  // The app is opened elsewhere first, so that the route is in place before the order page asks
  // for the car.
  const phone = await openPhone('/', { userId: 20001, ...position })
  await phone.route('**/getStationVehicleTypeInfo**', route => route.fulfill({ json: { code: '200', data: null } }))
  await phone.goto('/#/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect?stationId=3601')
  await phone.getByText('请设置车型车牌').waitFor()
  await phone.getByRole('button', { name: '开始加油', disabled: false }).waitFor()
})

test('a code that names other lanes’ topics, and a lane that doesn’t exist, are refused', async () => {
  // The first code decodes to 3601/#. In an MQTT topic the slash parts the levels and # stands for
  // all that lie below, so it must not be taken as a station's number.
  for (const code of ['3601%2F%23', '9999']) {
    const phone = await scan(code)
    await phone.getByText('二维码有误').waitFor()
  }
})

test('a driver finds a store by its fuel, and the way to it', async () => {
  const phone = await openPhone('/#/pages/index/index', { userId: 20001, ...position })
  const nearest = phone.getByRole('button', { name: /滨江江晖路加油站/ })
  // This runs at each later load before the page's own scripts, so the reload starts without a
  // remembered latitude.
  await phone.addInitScript(() => localStorage.removeItem('w_userlat'))
  const listed = phone.nextAnswer('getStoreInfoPage')
  // The position is held back until the list of stations has been answered. The list therefore
  // comes first, and the distance has to be added to it afterwards.
  await phone.route('**/phone/position?*', async route => {
    await listed
    await route.continue()
  })
  await phone.reload()
  // After two failures the route is used up, so 重试 reaches the service.
  await phone.route('**/getSysDictItemList?*oil_product_type*', route => route.abort(), { times: 2 })
  await phone.getByText('智能加油').tap()
  await phone.getByText('钱江世纪城加油站').waitFor()
  await nearest.getByText('0.5km').waitFor()
  await tap(phone, '筛选')
  await phone.getByText('油品号加载失败').waitFor()
  await tap(phone, '重试')
  await tap(phone, '98#')
  await tap(phone, '确认')
  await phone.getByText('钱江世纪城加油站').waitFor({ state: 'detached' })
  await nearest.tap()
  await phone.getByText('约0.5km').waitFor()
  await phone.getByText('园区内指引').waitFor()
  await tap(phone, '导航')
  await phone.getByText('用哪个地图导航？').waitFor()
})

test('a car that was taken for another is put right, and its driver’s habits come with the plate', async () => {
  await set('site', '1')
  await set('habits', 'card')
  const phone = await openPhone('/#/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect?stationId=3601', {
    userId: 20001,
    ...position,
  })
  const chosen = (name: string) => phone.getByRole('button', { name, pressed: true })
  // 92# is chosen without a tap, from the habits that were set. At the end it has to be gone,
  // because they don't belong to the corrected plate.
  await chosen('92#').waitFor()
  await tap(phone, /若识别有误/)
  await tap(phone, /品牌车型/)
  await tap(phone, '丰田')
  await tap(phone, '凯美瑞')
  // Only the seventh character is replaced. With 8 in that place the plate reads 浙A36K78, as
  // expected below.
  await tap(phone, /车牌第7位/)
  const keyboard = phone.getByRole('dialog', { name: '车牌键盘' })
  // The search stays inside the keyboard, since the page has its own 完成, which is tapped further
  // down.
  for (const name of ['8', '完成']) await keyboard.getByRole('button', { name, exact: true }).tap()

  // The first attempt to save is refused. The driver's entries have to survive it, as the second
  // 完成 follows without typing anything again.
  await phone.route('**/updateStationVehicleType', route =>
    route.fulfill({ json: { code: '500', message: '车型保存失败' } }),
  )
  await tap(phone, '完成')
  await phone.says('车型保存失败')
  await phone.unroute('**/updateStationVehicleType')
  await tap(phone, '完成')
  await phone.getByRole('button', { name: /丰田-凯美瑞.*浙A36K78/ }).waitFor()
  await chosen('92#').waitFor({ state: 'detached' })
})

test('a guest’s order goes on from the login, with what is left to do by hand', async () => {
  await set('site', '1')
  // No userId is given, so this is a guest, who meets the login only at the end of the order.
  const phone = await openPhone('/#/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect?stationId=3601', position)
  for (const name of [/^自己开/, '95#', '100元', '开始加油']) await tap(phone, name)
  await signIn(phone, '13800000001')
  await phone.getByRole('dialog', { name: '请确认以下操作是否已完成' }).getByText('打开油箱盖').waitFor()
  await tap(phone, '我已完成')
  await phone.getByText('开盖中').waitFor()
  // 100 yuan in hundredths make '10000', so the choice made before the login wasn't lost on the
  // way.
  expect((await order()).oilAmount).toBe('10000')
})
