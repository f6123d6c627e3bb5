// @vitest-environment node
import { afterEach, expect, test } from 'vitest'
import type { Ticket } from '../coupons/ticket'
import { createSandbox } from '../createSandbox'

/**
 * `payInfo.prepayid` is what an order for a wash hands out for paying. Answers of other calls
 * carry different data, so the tests cast those or turn them into strings.
 */
type Answer = { code: number | string; msg: string; data: Record<string, unknown> & { payInfo: { prepayid: string } } }
/**
 * Sandboxes still to be closed. `openStation` adds to this set, and clearing it after a test keeps
 * a sandbox from being closed twice.
 */
const open = new Set<ReturnType<typeof createSandbox>>()
afterEach(() => {
  for (const sandbox of open) sandbox.close()
  open.clear()
})

/**
 * Gives a test its own sandbox with a phone already signed in. The helpers it returns close over
 * the same `headers` and sandbox, so state such as points, coupons and time carries from one call
 * to the next within a test, but not into another test.
 */
async function openStation(userId = 20001) {
  const sandbox = createSandbox()
  open.add(sandbox)
  // Starts empty and is filled once the token is known. `ask` and `send` read this same object on
  // each call, so they begin to send the token without being rebuilt.
  const headers: Record<string, string> = {}
  const ask = async (path: string): Promise<Answer> => (await sandbox.request(path, { headers })).json()
  const send = async (path: string, body: object = {}): Promise<Answer> => {
    const answer = await sandbox.request(path, { method: 'POST', headers, body: JSON.stringify(body) })
    // Only a bad HTTP status throws. A refused order arrives with an ok status and code 500 in its
    // body, so tests can look at it as an ordinary answer.
    if (!answer.ok) throw new Error(await answer.text())
    return answer.json()
  }
  // The user has to be bound to the phone first, because the next line asks for the token by that
  // same uuid.
  await send('/sandbox/users/bind', { uuid: 'phone', userId: String(userId) })
  headers.accesstoken = String((await ask('/auth/app/getInfoByUUID?uuid=phone')).data.accessToken)

  const set = (option: string, value: string, deviceNo = '3001') =>
    send('/sandbox/machines/set', { deviceNo, option, value })
  const pass = (seconds: number) => send('/sandbox/clock/forward', { seconds: String(seconds) })
  const order = (changes: object = {}) => send('/washorder/create', { ...wash, ...changes })
  const pay = ({ data }: Answer) => send(`/phone/payments/${data.payInfo.prepayid}/pay`)
  const detail = async ({ data }: Answer) => (await ask(`/washorder/detail?orderId=${data.orderId}`)).data
  const points = async () => (await ask('/point/pointLevel/vipInfo')).data.currentPoint
  const [coupons] = (await ask('/ticket/app/getAllUsableTicket?factoryId=101&platformType=1')).data as unknown as {
    coupon?: Ticket[]
  }[]
  const fiveOff = coupons.coupon?.find(({ ticketName }) => ticketName === '5 元自助洗车券')
  // The coupon part of an order. Its price of 5 has to go together with a cash part of 25 to reach
  // the wash's price of 30.
  const coupon = { ticketPayCommand: { price: 5, type: 2008, ticketCode: fiveOff?.ticketId } }
  return { ask, send, set, pass, order, pay, detail, points, coupon, withCoupon: { ...afterCoupon, ...coupon } }
}

const wash = {
  deviceNo: '3001',
  orderTitle: '全智能洗车',
  orderContent: JSON.stringify([{ skuId: 505, count: 20, modeId: 559 }]),
  mode: 'XN000500',
  price: 30,
  payPrice: '30',
  activityPayCommandList: [],
  cashPayCommand: { price: '30', type: 1020 },
}
/**
 * The cash part once 5 has been taken off 30. Without a coupon beside it the sum is 5 short, which
 * the refusal test uses on purpose.
 */
const afterCoupon = { payPrice: '25', cashPayCommand: { price: '25', type: 1020 } }

test('a paid wash starts, lets the robot work, takes more time and adds up to its receipt', async () => {
  const { ask, send, pass, order, pay, detail, points, withCoupon } = await openStation()
  const had = Number(await points())
  const created = await order(withCoupon)
  const { orderId } = created.data
  expect(await detail(created)).toMatchObject({ orderStatus: 1000 })
  await pay(created)
  expect(await detail(created)).toMatchObject({ orderStatus: 2000 })
  await pass(6)
  expect(await detail(created)).toMatchObject({ orderStatus: 2001 })

  const operate = (event: number) =>
    ask(`/washorder/washCarA0/updateDeviceStatus?orderId=${orderId}&modeId=559&thirdDeviceOperatorEvent=${event}`)
  const robot = async () => (await ask('/washorder/washCarA0/selfDeviceRunningInfo?deviceNo=3001')).data
  expect(await robot()).toMatchObject({ workStatus: '1', stepStatus: '7' })
  // The robot refuses event 3 while it still waits. Event 1 below is accepted and takes it to work
  // status 2.
  expect(await operate(3)).toMatchObject({ code: 500 })
  await operate(1)
  const seen = [await robot()]
  // Samples the robot after steps of 35 seconds until it stops working. A stage shorter than that
  // could slip through between two samples and make the list below incomplete.
  while (seen.at(-1)?.workStatus === '2') {
    await pass(35)
    seen.push(await robot())
  }
  // The Set drops repeated samples but keeps the order of first appearance, so this checks the
  // sequence of stages and not how long each lasted.
  expect([...new Set(seen.map(({ stepStatus }) => stepStatus))]).toEqual(['4', '5', '1', '2', '6', '7'])

  const extension = {
    id: orderId,
    orderContent: JSON.stringify([{ count: 1, skuId: '505', delayDuration: '20.00', delayAmount: '1000' }]),
    payPrice: '10.00',
    cashPayCommand: { price: '10.00', type: 1010 },
  }
  const left = async () => Number((await ask(`/washorder/getOrderCountDown?orderId=${orderId}`)).data)
  const before = await left()
  // The wrong amount is tried after `before` was read, so time added by the refused attempt would
  // also show up in the difference below.
  expect(await send('/washorder/orderRenewal', { ...extension, payPrice: '1.00' })).toMatchObject({ code: 500 })
  const renewal = await send('/washorder/orderRenewal', extension)
  // Here `payInfo` is a query string and not an object with a `prepayid`, so the payment's number
  // is taken from its `out_trade_no` and the `pay` helper can't be used.
  await send(`/phone/payments/${new URLSearchParams(String(renewal.data.payInfo)).get('out_trade_no')}/pay`)
  // The countdown is in seconds: 20 minutes more are 20 × 60 = 1200.
  expect((await left()) - before).toBe(1200)

  await ask(`/washorder/washCarA0/finishLastOrder?orderId=${orderId}`)
  const { orderBaseInfo, orderPayDetailVOList } = (await ask(`/washorder/detailToC/V2?orderId=${orderId}`)).data
  // The price is 30 + 10 = 40. The coupon covers 5 of it, which leaves 25 + 10 = 35 paid in money.
  expect(orderBaseInfo).toMatchObject({ orderStatus: 5000, price: 40, payPrice: 35, orderRenewalTime: 20 })
  expect(orderPayDetailVOList).toMatchObject([
    { payType: 1020, discountPrice: 25 },
    { payType: 2008, discountPrice: 5 },
    { payType: 1010, discountPrice: 10 },
  ])
  // Points follow the money paid, 35, and not the price of 40.
  expect(await points()).toBe(had + 35)
})

test('a machine that never starts is restarted in vain, and the money, coupon and points come back', async () => {
  const { ask, set, pass, order, pay, detail, points, coupon, withCoupon } = await openStation()
  const had = await points()
  await set('start', '99')
  // Three ways of paying add up to the price: 23 in cash, 2 for 40 points and 5 by coupon make 30.
  const created = await order({
    payPrice: '23',
    cashPayCommand: { price: '23', type: 1020 },
    pointPayCommand: { point: 40, price: 2, userId: 20001, type: 3006 },
    ...coupon,
  })
  await pay(created)
  expect(await points()).toBe(Number(had) - 40)
  await pass(30)
  expect(await ask(`/washorder/restart?orderId=${created.data.orderId}`)).toMatchObject({ code: 200 })
  await pass(30)
  // After 30 + 30 = 60 seconds the order still waits for its machine, although the restart was
  // accepted. At 80 seconds it has been given up.
  expect(await detail(created)).toMatchObject({ orderStatus: 2000 })
  await pass(20)
  expect(await detail(created)).toMatchObject({ orderStatus: 4000 })
  expect(await points()).toBe(had)
  // Ordering with the same coupon again works only if it was handed back.
  expect(await order(withCoupon)).toMatchObject({ code: 200 })
})

test('money that comes after the order was given up goes back', async () => {
  const { order, pay, detail, withCoupon } = await openStation()
  const first = await order(withCoupon)
  // The second order takes the place of the first, which is still unpaid. Paying both then shows
  // that the late money for the first isn't kept.
  const second = await order(withCoupon)
  await pay(first)
  await pay(second)
  expect(await detail(first)).toMatchObject({ orderStatus: 4000 })
  expect(await detail(second)).toMatchObject({ orderStatus: 2000 })
})

// Each row spoils one side, either the machine through `option` or the order through `changes`.
// The row with a price of 20 leaves the cash at 30, yet expects the message about the price. The
// foreign coupon comes with amounts that do add up, so only the coupon is in the way.
test.each([
  { why: 'a closed station', option: 'station', value: '9', says: '门店暂停服务' },
  { why: 'a machine without a connection', option: 'network', value: 'offline', says: '设备离线' },
  { why: 'a machine that washes for somebody else', option: 'driver', value: 'washing', says: '正在服务中' },
  { why: 'a price of yesterday', changes: { price: 20, payPrice: '20' }, says: '价格已变动' },
  { why: 'amounts that do not add up', changes: afterCoupon, says: '金额有误' },
  {
    why: 'a coupon of somebody else',
    changes: { ...afterCoupon, ticketPayCommand: { price: 5, type: 2008, ticketCode: 9 } },
    says: '优惠券不可用',
  },
])('refuses an order at $why', async ({ option, value, changes, says }) => {
  const { set, order } = await openStation()
  if (option) await set(option, value)
  // Rows about machines have no `changes`. The undefined then falls back to the default of
  // `order`, an unchanged wash.
  const answer = await order(changes)
  expect(answer).toMatchObject({ code: 500, data: null })
  expect(answer.msg).toContain(says)
})

test('a finished order is evaluated once, and reads as it was written', async () => {
  const { ask, send, set } = await openStation()
  // With this driver the user's last order is still running, so the first attempt to evaluate it
  // is refused until the driver is set to nobody.
  await set('driver', 'me')
  const { orderId } = (await ask('/washorder/last')).data
  const labels = (await ask('/evaluation/labelConfig/query?gradeId=1&gradeValue=5')).data as unknown as { id: number }[]
  const evaluation = {
    orderId,
    factoryId: 101,
    content: '很快',
    annexUrls: ['https://pictures.example/1.jpg'],
    grades: [
      { gradeId: '1', gradeValue: 5 },
      { gradeId: '3', gradeValue: 4 },
    ],
    labels: [String(labels[0].id)],
  }
  expect(await send('/evaluation/evaluation/save', evaluation)).toMatchObject({ code: 500 })
  await set('driver', 'nobody')
  expect(await send('/evaluation/evaluation/save', evaluation)).toMatchObject({ code: 200 })
  expect(await send('/evaluation/evaluation/save', evaluation)).toMatchObject({ code: 500 })
  // Grades are sent by id and come back with their names, and a label sent as the text of its id
  // comes back as the whole label.
  expect((await ask(`/evaluation/evaluation/queryDetail?orderId=${orderId}`)).data).toMatchObject({
    grades: [
      { name: '设备状况', value: 5 },
      { name: '环境卫生', value: 4 },
    ],
    labels: [labels[0]],
    content: '很快',
    annexUrls: evaluation.annexUrls,
  })
})

test('a gantry arrives at home although its car drives off meanwhile', async () => {
  const { ask, set, pass } = await openStation()
  const work = async () => (await ask('/washorder/userHome/checkMachineRecoverStatus?deviceNo=3301')).data
  await set('gantry', 'stopped', '3301')
  await ask('/washorder/userHome/ordinaryAutoResetV2?deviceNo=3301')
  // The car leaves only after the reset was asked for. Status 2 must stay until the gantry is
  // back, and null then means that no reset is going on.
  await set('parking', 'none', '3301')
  expect(await work()).toEqual({ status: 2 })
  await pass(10)
  expect(await work()).toBeNull()
})
