/*
 * Drives the payment step of the washA0 page on a simulated phone and puts it through cancelled,
 * failed, late and doubtful payments. Tests open an order with openOrder, bring up a wallet with
 * choose and then decide the outcome with the buttons of that wallet. What the driver sees is
 * checked by waiting for texts, buttons or the address of washA0Serve3; what was booked is read
 * with states. Troubles have to be set with turn before the payment that they disturb.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

/**
 * The options are spread last, so a test can add ownClock or replace the user 20001. Phones opened
 * with the defaults belong to the same driver, which the coupon test below relies on.
 */
async function openOrder(deviceNo = '3001', options = {}) {
  await openPhone.turn('clock', 'speed', { speed: 10 })
  return openPhone(`/#/subPackageAutowash/pages/washA0/index?deviceNo=${deviceNo}`, { userId: 20001, ...options })
}

/**
 * Stops with the wallet open and nothing confirmed, so the caller picks the outcome. The pattern
 * leaves the amount open because it changes with the coupon.
 */
async function choose(phone: Phone, wallet: string) {
  await phone.getByRole('button', { name: /^支付 ¥/ }).tap()
  await phone.getByRole('radio', { name: wallet }).tap()
}

/**
 * The order of the desk is kept, and the tests count on it: new payments stand ahead of older
 * ones.
 */
const states = async (phone: Phone) => (await phone.desk('payments')).map(({ state }) => state)

test('a coupon that was used on another phone meanwhile gives way to the next one', async () => {
  const phones = [await openOrder('3001'), await openOrder('3002')]
  // Both pages must show the ¥5 coupon before either pays. Otherwise the slower one could load
  // after the coupon is gone, and there would be no conflict to test.
  for (const phone of phones) await phone.getByRole('button', { name: '优惠券 -¥5' }).waitFor()
  const [phone, other] = phones
  await other.getByRole('button', { name: /^支付 ¥/ }).tap()
  await other.getByRole('button', { name: '稍后绑定' }).tap()
  await choose(other, '微信支付')
  await other.getByRole('button', { name: '确认支付' }).tap()
  await other.waitForURL('**/washA0Serve3/index?**')
  await choose(phone, '微信支付')
  await phone.getByText('优惠券不可用').waitFor()
  await phone.getByRole('button', { name: '确定' }).tap()
  // The amount is matched exactly here, because it shows that another coupon has been applied.
  await phone.getByRole('button', { name: '支付 ¥27' }).waitFor()
})

test('a driver who cancels, fails and taps twice pays once', async () => {
  const phone = await openOrder('3001', { ownClock: true })
  const before = await states(phone)
  await choose(phone, '微信支付')
  await phone.getByRole('button', { name: '取消支付' }).tap()
  await choose(phone, '支付宝支付')
  await phone.getByRole('button', { name: '让支付失败' }).tap()
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.pass(48)
  await phone.getByText('支付未完成').waitFor()
  await phone.getByRole('button', { name: '确定' }).tap()
  // The cancelled and the failed attempt leave one unpaid entry each, so two stand ahead of those
  // from before the test.
  expect(await states(phone)).toEqual(['待支付', '待支付', ...before])

  await phone.getByRole('button', { name: /^支付 ¥/ }).tap()
  // Both clicks happen in one call inside the page. Two taps from the test would leave a round
  // trip between them, in which the page could already react to the first.
  await phone.getByRole('radio', { name: '微信支付' }).evaluate((wallet: HTMLElement) => {
    wallet.click()
    wallet.click()
  })
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.waitForURL('**/washA0Serve3/index?**')
  // The double click may add one entry only; a second order would show up as an extra 待支付.
  expect(await states(phone)).toEqual(['已支付', '待支付', '待支付', ...before])
})

test('a coupon can be used again on a page that was opened while its order was still in doubt', async () => {
  const phone = await openOrder('3001', { ownClock: true })
  await choose(phone, '微信支付')
  await phone.getByRole('button', { name: '让支付失败' }).tap()
  await phone.getByText('正在确认支付结果').waitFor()
  // Assigning the current hash again changes nothing in a browser, so the start page comes first
  // to make the order page open afresh.
  for (const address of ['/pages/index/index', '/subPackageAutowash/pages/washA0/index?deviceNo=3001'])
    await phone.evaluate(hash => {
      location.hash = hash
    }, address)
  // The order in doubt still holds the ¥5 coupon, so the page offers the ¥3 one until that order
  // is settled.
  await phone.getByRole('button', { name: '优惠券 -¥3' }).waitFor()
  await phone.pass(48)
  await phone.getByRole('button', { name: '确定' }).tap()
  await phone.getByRole('button', { name: '优惠券 -¥5' }).waitFor()
})

test.each([
  { trouble: 'the notice of the payment is late', turn: 'late', input: { seconds: 5 } },
  { trouble: 'the wallet reports an error although the money has gone', turn: 'error', input: {} },
])('the wash starts when $trouble', async ({ turn, input }) => {
  const phone = await openOrder()
  await phone.turn('payments', turn, input)
  await choose(phone, '支付宝支付')
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.waitForURL('**/washA0Serve3/index?**', { timeout: 20_000 })
  expect((await states(phone))[0]).toBe('已支付')
})

test('a driver reads on what becomes of the money while the service is broken', async () => {
  const phone = await openOrder()
  await phone.turn('calls', 'trouble', { call: 'washorder/detail', trouble: 'broken' })
  await choose(phone, '支付宝支付')
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.getByText('网络不稳定，正在确认支付结果').waitFor()
  // Nothing is tapped after this, so the page has to go on asking by itself to reach the wash.
  await phone.turn('calls', 'fine')
  await phone.waitForURL('**/washA0Serve3/index?**', { timeout: 20_000 })
})

test('a page that is loaded anew offers no second payment, and the same price when there was none', async () => {
  const phone = await openOrder('3001', { ownClock: true })
  const price = await phone.getByRole('button', { name: /^支付 ¥/ }).textContent()
  await choose(phone, '微信支付')
  await phone.getByRole('button', { name: '确认支付' }).waitFor()
  await phone.reload()
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.pass(48)
  await phone.getByText('支付未完成').waitFor()
  await phone.getByRole('button', { name: '确定' }).tap()
  // The saved text includes the amount, so a coupon that stayed tied to the unpaid order would
  // change it and fail here.
  await phone.getByRole('button', { name: String(price) }).waitFor()

  // Taken after the first half, so the unpaid entry of that half is already counted in it.
  const before = await states(phone)
  await phone.turn('payments', 'late', { seconds: 6 })
  await choose(phone, '微信支付')
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.getByText('正在确认支付结果').waitFor()
  await phone.reload()
  await phone.waitForURL('**/washA0Serve3/index?**', { timeout: 20_000 })
  expect(await states(phone)).toEqual(['已支付', ...before])
})
