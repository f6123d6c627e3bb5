import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

let phone: Phone
const set = (option: string, value: string) => openPhone.turn('machines', 'set', { deviceNo: '3001', option, value })
const orderStatus = async () => (await openPhone.desk('machines'))[0].orderStatus
const paidOrders = async () => (await openPhone.desk('payments')).filter(({ state }) => state === '已支付').length
const payButton = () => phone.getByRole('button', { name: /^支付 ¥/ })

/** A driver stands at the machine, in the state that the options say, and has scanned its code. */
async function comeToMachine(options: Record<string, string> = {}) {
  for (const [option, value] of Object.entries({ driver: 'nobody', station: '0', start: '0', ...options }))
    await set(option, value)
  phone = await openPhone('/#/subPackageAutowash/pages/washA0/index?deviceNo=3001', { userId: 20001 })
  await phone.clock.install()
}

/** Lets time pass for the phone and the machines alike, until something has happened. */
const passUntil = (happened: () => unknown) =>
  expect
    .poll(
      async () => {
        await phone.turn('clock', 'forward', { seconds: '1' })
        await phone.clock.runFor(1000)
        return !!(await happened())
      },
      { timeout: 20_000, interval: 30 },
    )
    .toBe(true)
const opens = (path: string) => passUntil(() => phone.url().includes(path))
const shows = (text: string) => passUntil(() => phone.getByText(text).isVisible())

async function pay(outcome = '确认支付') {
  await payButton().tap()
  await phone.getByText('微信支付').tap()
  await phone.getByRole('button', { name: outcome }).tap()
}

test.each([
  { option: 'station', value: '9', notice: '门店已关闭' },
  { option: 'station', value: '4', notice: '现在是人工服务时段，请到店联系工作人员为您服务' },
  { option: 'driver', value: 'washing', notice: '设备服务中' },
])('a machine whose $option is "$value" says so', async ({ option, value, notice }) => {
  await comeToMachine({ [option]: value })
  await phone.getByText(notice).waitFor()
  expect(await payButton().count()).toBe(0)
})

test('a machine that another driver has left is freed first', async () => {
  await comeToMachine({ driver: 'left' })
  await phone.getByRole('button', { name: '确认' }).tap()
  await phone.getByRole('button', { name: '我的' }).waitFor()
  expect(await orderStatus()).toBe(5000)
})

test.each(['取消支付', '让支付失败'])('after "%s" the driver pays anew, and once', async outcome => {
  const before = await paidOrders()
  await comeToMachine()
  await pay(outcome)
  await passUntil(() => payButton().isEnabled())
  expect(await orderStatus()).toBe(1000)
  await pay()
  await opens('/washA0Serve3/')
  expect(await paidOrders()).toBe(before + 1)
})

test.each([
  { trouble: 'late', what: 'a payment that the service hears of late' },
  { trouble: 'error', what: 'a payment whose wallet reports an error' },
])('$what is not asked for twice', async ({ trouble }) => {
  const before = await paidOrders()
  await comeToMachine()
  await openPhone.turn('payments', trouble, { seconds: '2' })
  await pay()
  await opens('/washA0Serve3/')
  expect(await paidOrders()).toBe(before + 1)
})

test('a machine that does not start is restarted', async () => {
  await comeToMachine({ start: '1' })
  await pay()
  await shows('启动失败')
  await phone.getByRole('button', { name: /^重新启动/ }).tap()
  await opens('/washA0Serve3/')
})

test('a machine that never starts gives the money back', async () => {
  await comeToMachine({ start: '99' })
  await pay()
  await shows('启动失败')
  await phone.getByRole('button', { name: /^重新启动/ }).tap()
  await shows('洗车费用已退还至您的账户')
  expect(await orderStatus()).toBe(4000)
  await phone.getByText('返回', { exact: true }).tap()
  await payButton().waitFor()
})
