import type { Locator } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { atMachine, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const driver = { userId: 20001, hasDriver: true, ...atMachine }

const set = (deviceNo: string, option: string, value: string) =>
  openPhone.turn('machines', 'set', { deviceNo, option, value })

beforeEach(() => openPhone.turn('clock', 'speed', { speed: 10 }))

const button = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name, disabled: false })

const tapTwice = (phone: Phone, target: Locator, pause = 300) => phone.tapRepeatedly(target, [pause])
/** For a tap that isn't a second one. */
const wait = (phone: Phone) => phone.waitForTimeout(800)

test('a driver who taps everything twice sees each step of an order, and pays once', async () => {
  await set('3301', 'parking', 'parked')
  const phone = await openPhone('/#/subPackageNormalWash/pages/startService?factoryId=3301', driver)
  await tapTwice(phone, button(phone, '我可以洗'))
  await wait(phone)
  await tapTwice(phone, button(phone, '下一步'))
  await wait(phone)
  await phone.getByText('确认完成以下操作').waitFor()
  await tapTwice(phone, button(phone, '下一步'))
  await wait(phone)
  await button(phone, '同意服务协议').tap()
  await tapTwice(phone, button(phone, /^支付 ¥/))
  await wait(phone)
  await phone.getByRole('radio', { name: /微信支付/ }).tap()
  await tapTwice(phone, phone.getByRole('dialog').getByRole('button', { name: /^支付 ¥/ }))
  await wait(phone)
  await tapTwice(phone, button(phone, '确认支付'))
  await phone.waitForURL(/subPackageOrder/)
  expect(await phone.desk('payments')).toMatchObject([{ state: '已支付' }])
})

test('an arm that was paused in a fright stands, however the driver taps on, and washes on later', async () => {
  const phone = await openPhone('/', driver)
  await button(phone, '我的').waitFor()
  await set('3001', 'driver', 'me')
  const { orderId } = (await phone.desk('machines'))[0]
  await phone.evaluate(address => {
    location.hash = address
  }, `/subPackageAutowash/pages/washA0Serve3/index?orderId=${orderId}&deviceNo=3001`)
  await button(phone, '启动全智能洗车').tap()
  await wait(phone)
  await button(phone, '好的').tap()
  await tapTwice(phone, button(phone, '暂停'), 1000)
  await wait(phone)
  expect(await phone.getByText('已暂停').isVisible()).toBe(true)
  await button(phone, '继续').tap()
  await button(phone, '暂停').waitFor()
})

test('quick taps that are meant all count: on a keyboard, and on the way back', async () => {
  const phone = await openPhone('/', driver)
  await button(phone, '扫一扫').waitFor()
  for (const address of [
    '/subPackageOrder/pages/washAttention',
    '/subPackageAutowash/pages/washA0/index?deviceNo=3103',
  ]) {
    await phone.evaluate(to => {
      location.hash = to
    }, address)
    await wait(phone)
  }
  await button(phone, '车牌第3位').tap()
  const keyboard = phone.getByRole('dialog', { name: '车牌键盘' })
  for (const name of '706') await keyboard.getByRole('button', { name, exact: true }).tap()
  await tapTwice(phone, keyboard.getByRole('button', { name: '8' }), 150)
  await keyboard.getByRole('button', { name: '完成' }).tap()
  await phone.getByRole('button', { name: '车牌第7位 8' }).waitFor()
  await wait(phone)
  await tapTwice(phone, button(phone, '返回'))
  await button(phone, '扫一扫').waitFor()
})

test('whoever taps on a grey button gets through once it is ready', async () => {
  const phone = await openPhone('/#/subPackageReset/pages/notReset?deviceNo=3301', driver)
  function* untilThrough() {
    for (let taps = 0; taps < 40 && phone.url().includes('notReset'); taps++) yield 400
  }
  await phone.tapRepeatedly(phone.getByRole('button', { name: /^确认完成/ }), untilThrough())
  expect(phone.url()).not.toContain('notReset')
})
