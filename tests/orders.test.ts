import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'

const openPhone = preparePhones()

test('orders of every kind open their pages, page by page', async () => {
  const phone = await openPhone('/#/pages/index/index?tabIndex=6', { userId: 20001 })
  const cards = phone.getByRole('tabpanel').getByRole('article')
  for (const known of [20, 40, 60]) {
    await expect.poll(() => cards.count(), { timeout: 15_000 }).toBe(known)
    await cards.last().scrollIntoViewIfNeeded()
  }
  await phone.getByText('仅展示半年内订单').waitFor()

  await phone.getByText('已取消').first().tap()
  await phone.getByText('订单已取消。如果已经付款，费用会原路退回您的账户。').waitFor()
  const anew = phone.nextAnswer('getPageListForThreeMonth')
  await phone.goBack()
  await anew
  expect(await cards.count()).toBe(60)
  await phone.getByRole('tab', { name: '好礼券/卡' }).tap()
  await cards.first().tap()
  await phone.waitForURL(/cardCoupon/)
  await phone.goBack()
  await phone.getByRole('tab', { name: '礼品券/卡' }).tap()
  await phone.getByRole('button', { name: '立即赠送' }).first().waitFor()
})

test("a driver never meets another one's orders", async () => {
  const phone = await openPhone('/#/pages/index/index?tabIndex=6', { userId: 20001 })
  const plate = phone.getByText('浙A36K7M').first()
  await plate.waitFor()
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  await phone.turn('users', 'bind', { uuid, userId: 20002 })
  await phone.turn('sessions', 'expire')
  await phone.getByRole('tab', { name: '好礼券/卡' }).tap()
  await phone.getByRole('tab', { name: '洗车' }).tap()
  await phone.getByText('浙AD52816').first().waitFor()
  expect(await plate.count()).toBe(0)
})

test('a guest who follows a link to the orders comes to the login', async () => {
  const phone = await openPhone('/#/pages/index/index?tabIndex=6')
  await phone.waitForURL('**/#/pages/login/login')
})
