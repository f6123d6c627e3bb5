import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001

/** A phone in front of a machine, signed in unless a guest holds it. */
async function standAt(deviceNo: string, { guest = false, prepare = async (_phone: Phone) => {} } = {}) {
  const phone = await openPhone('/icon.svg')
  const uuid = `phone ${Math.random()}`
  if (!guest) await phone.turn('users', 'bind', { uuid, userId: DRIVER })
  await phone.evaluate(id => localStorage.setItem('w_openid', JSON.stringify(id)), uuid)
  await phone.turn('clock', 'speed', { speed: 10 })
  await phone.turn('machines', 'set', { deviceNo, option: 'driver', value: 'nobody' })
  await prepare(phone)
  await phone.goto(`/#/subPackageAutowash/pages/washA0/index?deviceNo=${deviceNo}`)
  return phone
}

const set = (deviceNo: string, option: string, value: unknown) => (phone: Phone) =>
  phone.turn('machines', 'set', { deviceNo, option, value }).then(() => undefined)

async function payBy(phone: Phone, wallet: string, answer: string) {
  await phone.getByRole('button', { name: /^支付 ¥[\d.]+$/ }).tap()
  await phone.getByRole('radio', { name: wallet }).tap()
  await phone.getByRole('button', { name: answer }).tap()
}

const payments = async (phone: Phone) => (await phone.desk('payments')).length

const SERVICE = /washA0Serve3\/index\?orderId=\d+&deviceNo=\d+&modeId=\d+$/

test('car, price and the best coupon stand ready, and one payment starts the machine', async () => {
  const phone = await standAt('3001')
  await phone.getByRole('heading', { name: '滨江江南大道站' }).waitFor()
  await phone.getByText('浙A36K7M').waitFor()
  await phone.getByRole('button', { name: '优惠券 -¥5' }).waitFor()
  await phone.getByRole('button', { name: 'SUV' }).tap()
  await phone.getByRole('button', { name: '支付 ¥25' }).tap()
  const before = await payments(phone)
  // two taps before the sheet is gone
  await phone.getByRole('radio', { name: '微信支付' }).evaluate((row: HTMLElement) => {
    row.click()
    row.click()
  })
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.waitForURL(/deviceNo=3001&modeId=560$/, { timeout: 20_000 })
  expect(await payments(phone)).toBe(before + 1)
})

test('a payment that is cancelled or fails can be made again', async () => {
  const phone = await standAt('3001')
  await payBy(phone, '支付宝支付', '取消支付')
  await payBy(phone, '微信支付', '让支付失败')
  await phone.getByText('支付未成功，请重试').waitFor()
  await payBy(phone, '支付宝支付', '确认支付')
  await phone.waitForURL(SERVICE, { timeout: 20_000 })
})

test.each([
  { trouble: 'late', input: { seconds: 4 } },
  { trouble: 'error', input: {} },
])('money that went in spite of the trouble "$trouble" is not asked for twice', async ({ trouble, input }) => {
  const phone = await standAt('3001')
  await phone.turn('payments', trouble, input)
  await payBy(phone, '微信支付', '确认支付')
  await phone.getByRole('button', { name: '订单处理中' }).waitFor()
  await phone.waitForURL(SERVICE, { timeout: 20_000 })
})

test('a machine that does not start is restarted, also after the order screen was loaded anew', async () => {
  const phone = await standAt('3001', { prepare: set('3001', 'start', 1) })
  await payBy(phone, '微信支付', '确认支付')
  await phone.getByText('设备启动中...').waitFor()
  const paid = await payments(phone)
  await phone.reload()
  await phone.getByRole('heading', { name: '启动失败' }).waitFor({ timeout: 25_000 })
  expect(await payments(phone)).toBe(paid)
  await phone.getByRole('button', { name: /重新启动/ }).tap()
  await phone.waitForURL(SERVICE, { timeout: 20_000 })
})

test('a machine that never starts ends with the refund', async () => {
  const phone = await standAt('3001', { prepare: set('3001', 'start', 99) })
  await payBy(phone, '微信支付', '确认支付')
  await phone.getByRole('heading', { name: '启动失败' }).waitFor({ timeout: 25_000 })
  await phone.turn('clock', 'forward', { seconds: 90 })
  await phone.getByText('洗车费用已退还至您的账户').waitFor()
  await phone.getByRole('button', { name: '返回' }).last().tap()
  await phone.getByRole('button', { name: /^支付 ¥/ }).waitFor()
  await set('3001', 'start', 0)(phone)
})

test.each([
  { option: 'station', value: 9, back: 0, notice: '门店已关闭' },
  { option: 'driver', value: 'washing', back: 'nobody', notice: '设备服务中' },
])('with the $option set to $value the screen says: $notice', async ({ option, value, back, notice }) => {
  const phone = await standAt('3002', { prepare: set('3002', option, value) })
  await phone.getByText(notice).waitFor()
  await set('3002', option, back)(phone)
  await phone.getByRole('button', { name: '知道了' }).tap()
  await phone.getByRole('navigation').waitFor()
})

test('an order that another driver left running can be ended', async () => {
  const phone = await standAt('3002', { prepare: set('3002', 'driver', 'left') })
  await phone.getByText('请确认上一位用户已离开洗车区域').waitFor()
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.getByRole('navigation').waitFor()
  expect((await phone.desk('machines')).find(({ deviceNo }) => deviceNo === '3002')?.driver).toBe('nobody')
})

test('a driver whose own wash runs comes back to it', async () => {
  const phone = await standAt('3002', { prepare: set('3002', 'driver', 'me') })
  await phone.waitForURL(SERVICE)
})

test('a guest sees the price and is asked to log in', async () => {
  const phone = await standAt('3001', { guest: true })
  await phone.getByText('合计 ¥30').waitFor()
  await phone.getByRole('button', { name: '登录后进行下一步' }).tap()
  await phone.waitForURL('**/#/pages/login/login')
})

test('an unknown machine is told, with a way back', async () => {
  const phone = await standAt('9')
  await phone.getByText('数据获取异常，请重新扫码尝试').waitFor()
  await phone.getByRole('button', { name: '返回主页' }).tap()
  await phone.getByRole('navigation').waitFor()
})
