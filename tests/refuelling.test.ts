import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

interface Lane {
  lastOrder: { oilStatus: string; id: string; oilAmount: string }
}

const position = { geolocation: { latitude: 30.2081, longitude: 120.2148 }, permissions: ['geolocation'] }
const set = (option: string, value: unknown) => openPhone.turn('fuel', 'set', { option, value })
const order = async () => (await openPhone.desk<Lane>('fuel')).lastOrder
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()
const forward = (seconds: number) => openPhone.turn('clock', 'forward', { seconds })

const scan = (stationId = '3601') =>
  openPhone(`/#/subPackageHalvo/pages/hvGuide/hvGuide?stationId=${stationId}`, { userId: 20001, ...position })

/** A driver whose car the robot is refuelling. */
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
  await set('order', 'nobody')
  await set('habits', 'none')
  await set('site', '0')
  const phone = await scan()
  await phone.getByText('请将汽车驶入加油岛').waitFor()
  await set('site', '6')
  await phone.getByText('请向右靠').waitFor()
  await set('site', '1')
  await phone.getByText('请熄火').waitFor()
  await tap(phone, '下一步')

  const start = phone.getByRole('button', { name: '开始加油' })
  await start.tap()
  await phone.getByText('请先选择油品号').waitFor()
  await tap(phone, '95#')
  await phone.getByRole('textbox', { name: '其他金额' }).fill('19.99')
  await start.dblclick()
  await phone.getByText('开盖中').waitFor()
  expect((await order()).oilAmount).toBe('1999')

  await forward(60)
  await phone.getByText('本次加油 19.99 元').waitFor()
  await tap(phone, '去支付')
  await tap(phone, '取消支付')
  await tap(phone, '去支付')
  await tap(phone, '确认支付')
  await phone.getByText('感谢您使用机器人无人加油').waitFor()
})

test('a stop that doesn’t arrive says so and stays at hand', async () => {
  const phone = await refuel()
  await tap(phone, '紧急停止')
  await set('commands', 'false')
  // the devices' all-clear isn't an answer to the driver's question
  await set('fault', '0')
  await tap(phone, '结束加油')
  await phone.getByText('设备无响应，请重试').waitFor()
  await set('commands', 'true')
  await tap(phone, '结束加油')
  await phone.getByText('已自动扣款').waitFor()
  expect((await order()).oilStatus).toBe('3')
})

test('a person in the way keeps the driver waiting no longer than it lasts, even when the news of it gets lost', async () => {
  const phone = await refuel()
  await set('fault', '107-1002')
  const notice = phone.getByRole('dialog', { name: '人员入侵' })
  await notice.waitFor()
  await openPhone.turn('broker', 'stop')
  await set('fault', '0')
  await notice.waitFor({ state: 'detached', timeout: 8000 })
  await openPhone.turn('broker', 'start')
  await tap(phone, '紧急停止')
  await tap(phone, '取消')
  await set('order', 'nobody')
})

test('an unpaid order comes first, and is gone when it was paid elsewhere', async () => {
  await set('order', 'unpaid')
  await set('site', '1')
  const phone = await scan()
  await phone.getByText('您有一笔未支付的订单').waitFor()
  await set('order', 'nobody')
  await phone.getByRole('button', { name: '下一步', disabled: false }).waitFor({ timeout: 8000 })
})

test('a code that names other lanes’ topics, and a lane that doesn’t exist, are refused', async () => {
  for (const code of ['3601%2F%23', '9999']) {
    const phone = await scan(code)
    await phone.getByText('二维码有误').waitFor()
  }
})
