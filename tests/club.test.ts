/*
 * Plays through the member club: drawing prizes, finding the way to the goods, and exchanging
 * bubbles with or without money. The screen shows what the driver is told, while bubbles and desk
 * read what the service has really booked, and most checks compare the two. Faults are set up with
 * turn or route just before the tap they concern, and stay in force until something replaces them.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()
const DRIVER = { userId: 20001 }

const bubbles = async (phone: Phone) =>
  (await phone.desk('members')).find(({ userId }) => userId === DRIVER.userId)?.泡泡 as number

async function openClub() {
  const phone = await openPhone('/', DRIVER)
  await phone.getByRole('button', { name: 'Vel会员' }).tap()
  await phone.getByText('Vel泡市集').waitFor()
  return phone
}

test('a draw costs ten bubbles and shows its prize; one that is refused says why and costs nothing', async () => {
  const phone = await openClub()
  const before = await bubbles(phone)
  const draw = phone.getByRole('button', { name: '点击抽奖' })
  // A double click must count as one draw: the balance falls by 10, not by 20.
  await draw.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await phone.getByAltText('奖品').waitFor()
  expect(await phone.desk('lottery')).toMatchObject({ 抽奖次数: 1 })
  expect(await bubbles(phone)).toBe(before - 10)
  // Going back closes the prize. Waiting until it is detached matters, because the refused draw
  // below expects no dialog at all.
  await phone.goBack()
  await phone.getByAltText('奖品').waitFor({ state: 'detached' })

  await phone.turn('lottery', 'refuse', { reason: '今日抽奖次数已用完' })
  await draw.tap()
  await phone.says('今日抽奖次数已用完')
  expect(await phone.getByRole('dialog').count()).toBe(0)
  expect(await bubbles(phone)).toBe(before - 10)

  // the service has drawn a prize, but its answer gets lost: the driver must not have to draw again
  await phone.route('**/activityPrizeReceiveRecord/lottery', async route => {
    // The request is really carried out before its answer is thrown away; a plain abort would
    // leave no prize to find.
    await route.fetch()
    await route.abort()
  })
  await draw.tap()
  await phone.getByText('抽奖成功，奖品已放入您的账户').waitFor()
  await phone.getByRole('button', { name: '收下' }).tap()

  // the number of bubbles has also changed, but because of a purchase on the driver's other phone
  await phone.turn('members', 'set', { userId: DRIVER.userId, points: 500, growth: 6000 })
  // The newest matching route wins, so this one replaces the route above, and the draw no longer
  // reaches the service. A changed balance alone must not pass for a successful draw.
  await phone.route('**/activityPrizeReceiveRecord/lottery', route => route.abort())
  await draw.tap()
  await phone.says('网络异常，请重试')
})

test('the way from 我的 to the goods ends at the goods', async () => {
  const phone = await openPhone('/', DRIVER)
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.getByRole('button', { name: /立即兑换/ }).tap()
  const heading = phone.getByText('Vel泡市集')
  await heading.waitFor()
  // The page may still be scrolling, so the position is polled until the heading is within 60
  // pixels of the top.
  await expect.poll(async () => (await heading.boundingBox())?.y).toBeLessThan(60)

  // a driver who reads on and comes back from another page finds the club where they left it
  await phone.getByRole('button', { name: '查看更多' }).tap()
  await phone.getByRole('button', { name: '加好友' }).tap()
  await heading.waitFor({ state: 'hidden' })
  // Listening starts before going back, since the answer could otherwise arrive unnoticed. The
  // position is measured only after the list has loaded and been drawn, when a late shift would
  // show.
  const anew = phone.waitForResponse(/listByType/)
  await phone.goBack()
  await (await anew).finished()
  await phone.drawn()
  // A negative y means that the heading is still scrolled out above the screen, as the driver left
  // it.
  expect((await heading.boundingBox())?.y).toBeLessThan(-20)
})

test('bubbles with money on top buy a wash once the money has come', async () => {
  const phone = await openPhone('/#/subPackageMycenter/pages/memberCenter/index', DRIVER)
  const before = await bubbles(phone)
  await phone.getByRole('button', { name: '兑换水蜡精洗 1 次' }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '取消支付' }).tap()
  expect([await bubbles(phone), await phone.getByText('兑换成功').count()]).toEqual([before, 0])
  await phone.getByRole('button', { name: '兑换水蜡精洗 1 次' }).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.says('兑换成功')
  expect(await bubbles(phone)).toBe(before - 300)
})

test('an exchange that the service books slowly isn’t made twice when the page is loaded anew', async () => {
  const phone = await openPhone('/#/subPackageMycenter/pages/memberCenter/index', DRIVER)
  const exchange = phone.getByRole('button', { name: '兑换自助洗车 1 次' })
  // Counts the save requests that leave the phone, before and after the reload alike, so a
  // repeated order would make it 2.
  let orders = 0
  phone.on('request', request => {
    if (request.url().endsWith('/pointOrder/v2/save')) orders++
  })
  await phone.turn('calls', 'trouble', { call: 'save', trouble: 'slow' })
  await exchange.tap()
  await expect.poll(() => orders).toBe(1)
  // The slowness may end only once the first order is on its way, or there would be no pending
  // exchange for the reload to interrupt.
  await phone.turn('calls', 'fine')
  await phone.reload()
  // dispatchEvent doesn't wait for the button to be enabled or uncovered, so the click comes as
  // early as possible after the reload.
  await exchange.dispatchEvent('click')
  await phone.says('兑换成功')
  expect(orders).toBe(1)
})
