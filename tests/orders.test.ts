/*
 * Checks the order list on the main page and the order pages that it leads to, for drivers and for
 * guests. Two tests rewrite the service's answers on their way to the page, to get orders in
 * states that they can rely on. cardsOf and scrollToEnd work on the tab that is open, and the list
 * has to be read to its end before its last card means anything.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const cardsOf = (phone: Phone) => phone.getByRole('tabpanel').getByRole('article')

/**
 * Showing the last card makes the list fetch more, so the last card is looked up anew in each
 * round until the closing notice is visible. With no cards the evaluate waits for one and times
 * out instead of looping.
 */
async function scrollToEnd(phone: Phone) {
  const end = phone.getByText('仅展示半年内订单')
  const showLast = (card: Element) => card.scrollIntoView({ block: 'center' })
  do await cardsOf(phone).last().evaluate(showLast)
  while (!(await end.isVisible()))
}

test('who comes back to their orders stands where they were, and only what can have changed is read', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  const asked: number[] = []
  await phone.route('**/getPageListForThreeMonth', async route => {
    asked.push(route.request().postDataJSON().current)
    const answer = await (await route.fetch()).json()
    // With one status for all orders, the pages of the list differ by their place and not by the
    // state of their orders.
    for (const order of answer.data.records ?? []) order.orderStatus = 5000
    await route.fulfill({ json: answer })
  })
  await phone.getByRole('button', { name: '订单' }).tap()
  await scrollToEnd(phone)
  const oldest = cardsOf(phone).last()
  const place = await oldest.boundingBox()
  // Emptied in place because the route handler keeps adding to this same array; from here on it
  // holds what is read after the list was complete.
  asked.length = 0
  await oldest.getByRole('button').first().tap()
  await phone.waitForURL('**/#/subPackageOrder/**')
  await phone.goBack()
  // Page 1 is read again, and page 3 with the opened card at its end, but not page 2. Polling is
  // needed since these reads start after the return.
  await expect.poll(() => asked).toEqual([1, 3])
  expect(await oldest.boundingBox()).toEqual(place)
})

test('orders of every kind open their pages', async () => {
  const phone = await openPhone('/#/pages/index/index?tabIndex=6', { userId: 20001 })
  const cards = cardsOf(phone)
  await scrollToEnd(phone)
  // The notice sits directly in the scrolling element, so its parent is what goes back to the top.
  await phone.getByText('仅展示半年内订单').evaluate(foot => foot.parentElement?.scrollTo(0, 0))
  await phone.getByText('已取消').first().tap()
  await phone.getByText('订单已取消。如果已经付款，费用会原路退回您的账户。').waitFor()
  await phone.goBack()
  await phone.getByRole('tab', { name: '好礼券/卡' }).tap()
  await cards.first().tap()
  await phone.waitForURL(/cardCoupon/)
  await phone.goBack()
  await phone.getByRole('tab', { name: '礼品券/卡' }).tap()
  await phone.getByRole('button', { name: '立即赠送' }).first().waitFor()
})

test('the list says that points come back, too, and calls an order that was free only cancelled', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  const paidWith: Record<string, number> = {}
  await phone.route('**/getPageListForThreeMonth', async route => {
    const answer = await (await route.fetch()).json()
    const records = answer.data.records.slice(0, 2)
    for (const [index, order] of records.entries()) {
      // Both orders look alike in the list. What tells a refund from a plain cancellation is the
      // kind of payment in the details.
      Object.assign(order, { orderStatus: 4000, payPrice: 0 })
      // The details are asked for by order id alone, so the kind is kept under that id: the first
      // order gets 3501 and should read 已退款, the second gets 2008 and should read 已取消.
      paidWith[order.orderId] = [3501, 2008][index]
    }
    await route.fulfill({ json: { ...answer, data: { ...answer.data, records } } })
  })
  await phone.route('**/detailToC/V2?*', async route => {
    const answer = await (await route.fetch()).json()
    const payType = paidWith[new URL(route.request().url()).searchParams.get('orderId') ?? '']
    answer.data.orderBaseInfo.payPrice = 0
    answer.data.orderPayDetailVOList = [{ payType, discountPrice: 18 }]
    await route.fulfill({ json: answer })
  })
  await phone.getByRole('button', { name: '订单' }).tap()
  await cardsOf(phone).first().getByText('已退款').waitFor()
  await cardsOf(phone).nth(1).getByText('已取消').waitFor()
})

test("a driver never meets another one's orders", async () => {
  const phone = await openPhone('/#/pages/index/index?tabIndex=6', { userId: 20001 })
  const plate = phone.getByText('浙A36K7M').first()
  await plate.waitFor()
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  // The same phone now belongs to another driver, and the expired session forces a new login while
  // the first driver's list is still in memory.
  await phone.turn('users', 'bind', { uuid, userId: 20002 })
  await phone.turn('sessions', 'expire')
  // Leaving the tab and coming back makes the list ask again, without a reload that would clear
  // the memory anyway.
  await phone.getByRole('tab', { name: '好礼券/卡' }).tap()
  await phone.getByRole('tab', { name: '洗车' }).tap()
  await phone.getByText('浙AD52816').first().waitFor()
  // The new plate could appear beside the old one, so the old one is counted too.
  expect(await plate.count()).toBe(0)
})

test('a guest who follows a link to the orders comes to the login', async () => {
  const phone = await openPhone('/#/pages/index/index?tabIndex=6')
  await phone.waitForURL('**/#/pages/login/login')
})

test('orders at machines are for drivers, and lead home where there are none', async () => {
  const query = 'orderId=1&stationId=3501'
  const addresses = [
    '/subPackageKestro/pages/kestroOrderDetail/kestroOrderDetail',
    '/subPackageKestro/pages/kestroOrderComment/kestroOrderComment',
    '/subPackageOrder/pages/index',
    '/subPackageOrder/pages/complete/index',
    '/subPackageOrder/pages/cancel/index',
    '/subPackageOrder/pages/microEvaluate',
    '/subPackageKestro/pages/selfWash/selfWash',
    '/subPackageAutowash/pages/washA0Serve/index',
    '/subPackageAutowash/pages/washA0Serve2/index',
    '/subPackageAutowash/pages/washA0Serve3/index',
    '/subPackageHalvo/pages/hvOrderDetail/hvOrderDetail',
    '/subPackageHalvo/pages/hvRefuel/hvRefuel',
  ].map(path => `/#${path}?${query}`)
  const guest = await openPhone('/')
  const phone = await openPhone('/', { userId: 20001 })
  for (const address of addresses) {
    // The addresses differ only after the #, which the browser would treat as a move within the
    // page. The blank page in between forces a full load.
    await guest.goto('about:blank')
    await guest.goto(address)
    await guest.waitForURL('**/#/pages/login/login')
    await phone.goto('about:blank')
    await phone.goto(address)
    await phone.getByRole('heading', { name: /^订单不存在/ }).waitFor()
    await phone.getByRole('button', { name: '返回首页' }).waitFor()
    // Trying again can't help an order that doesn't exist. count doesn't wait, so it comes after
    // the heading and the button; the address names the failing page.
    expect(await phone.getByRole('button', { name: /重试|确认/ }).count(), address).toBe(0)
  }
})
