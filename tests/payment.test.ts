import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

/** A signed-in driver in front of a robot, about to pay. */
async function openOrder(deviceNo: string) {
  const phone = await openPhone()
  await phone.getByRole('button', { name: '我的' }).waitFor()
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  await phone.turn('users', 'bind', { uuid, userId: 20001 })
  await phone.turn('clock', 'speed', { speed: 10 })
  await phone.goto(`/#/subPackageAutowash/pages/washA0/index?deviceNo=${deviceNo}`)
  await phone.reload()
  return phone
}

async function choose(phone: Phone, wallet: string) {
  await phone.getByRole('button', { name: /^支付 ¥/ }).tap()
  await phone.getByRole('radio', { name: wallet }).tap()
}

const states = async (phone: Phone) => (await phone.desk('payments')).map(({ state }) => state)

test('a driver who cancels, fails and taps twice pays once', async () => {
  const phone = await openOrder('3001')
  await choose(phone, '微信支付')
  await phone.getByRole('button', { name: '取消支付' }).tap()
  await choose(phone, '支付宝支付')
  await phone.getByRole('button', { name: '让支付失败' }).tap()
  await phone.getByText('支付未成功').waitFor()
  expect(await states(phone)).toEqual(['待支付', '待支付'])

  await phone.getByRole('button', { name: /^支付 ¥/ }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).evaluate((wallet: HTMLElement) => {
    wallet.click()
    wallet.click()
  })
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.waitForURL('**/washA0Serve3/index?**')
  expect(await states(phone)).toEqual(['已支付', '待支付', '待支付'])
})

test.each([
  { trouble: 'the notice of the payment is late', turn: 'late', input: { seconds: 5 }, deviceNo: '3002' },
  { trouble: 'the wallet reports an error although the money has gone', turn: 'error', input: {}, deviceNo: '3003' },
])('the wash starts when $trouble', async ({ turn, input, deviceNo }) => {
  const phone = await openOrder(deviceNo)
  await phone.turn('payments', turn, input)
  await choose(phone, '支付宝支付')
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.waitForURL('**/washA0Serve3/index?**', { timeout: 20_000 })
  expect((await states(phone))[0]).toBe('已支付')
})
