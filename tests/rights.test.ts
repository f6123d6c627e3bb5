/*
 * Buys a monthly card, has a merchant redeem a coupon, and fills or gives away a free place of a
 * right, each through pages got from openPhone. The tests find elements by role and visible text,
 * while phone.turn plays the part outside the page, such as failing coupon orders or a merchant
 * taking a code. A waitFor rejects when its element doesn't show up in time, so it serves as the
 * assertion; expect is kept for returned values and for absence.
 */
import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'
import { sendCard } from './support/sentCard'

const openPhone = preparePhones()
const DRIVER = { userId: 20001 }

test('the coupons of a monthly card are there as soon as it is paid', async () => {
  const phone = await openPhone('/#/subPackageMycenter/pages/monthlyCard/index', DRIVER)
  await phone.getByRole('button', { name: '去支付' }).tap()
  await phone.getByRole('radio', { name: '支付宝支付' }).tap()
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.getByRole('button', { name: '去查看' }).tap()
  await phone.getByRole('article').filter({ hasText: '风干加时券' }).first().waitFor()
})

test('a paid card whose coupons fail says so, and can be bought again', async () => {
  const phone = await openPhone('/#/subPackageMycenter/pages/monthlyCard/index', DRIVER)
  await phone.turn('pointOrders', 'fail')
  // A locator is resolved again at each use, so this one also finds the button after the failure
  // dialog has been closed.
  const pay = phone.getByRole('button', { name: '去支付' })
  await pay.tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '确认支付' }).tap()
  await phone.getByText('券包发放失败，请联系客服').waitFor()
  await phone.getByRole('button', { name: '关闭' }).tap()
  await pay.tap()
  await phone.getByRole('radio', { name: '微信支付' }).waitFor()
})

test("a merchant takes a coupon by its code, and it is gone from the driver's list", async () => {
  const phone = await openPhone('/#/subPackageAccount/pages/mycoupons', DRIVER)
  const coupons = phone.getByRole('article')
  // nth counts from zero, so this waits for the tenth article before the coupon is looked for.
  await coupons.nth(9).scrollIntoViewIfNeeded()
  const coupon = coupons.filter({ hasText: '汽车香氛兑换券' })
  await coupon.getByRole('button', { name: '使用' }).tap()
  const code = await phone.getByRole('img', { name: '核销码' }).getAttribute('data-text')
  expect(await phone.turn('merchant', 'take', { code })).toBe('汽车香氛兑换券')
  await phone.getByRole('button', { name: '关闭' }).tap()
  // The same locator serves twice: here it must match nothing, and under the tab for used coupons
  // it must match again.
  await coupon.waitFor({ state: 'detached' })
  await phone.getByRole('tab', { name: '已使用' }).tap()
  await coupon.waitFor()
})

test('a free place of a right gets a car on the page that binds it', async () => {
  const phone = await openPhone('/#/subPackageMycenter/pages/rightList/index?type=2', DRIVER)
  await phone.getByRole('button', { name: '查看' }).tap()
  await phone.getByRole('button', { name: '添加车牌' }).tap()
  // The plates are listed inside an iframe, which locators of the phone itself don't reach into.
  // The check after the tap looks at the outer page again.
  const page = phone.frameLocator('iframe')
  await page.getByRole('listitem').filter({ hasText: '浙A36K7M' }).getByRole('button').tap()
  await phone.getByText('浙A36K7M').waitFor()
  // count() reads at once without waiting, so the plate has to be visible first.
  expect(await phone.getByRole('button', { name: '赠送车牌余位给朋友' }).count()).toBe(0)
})

test('a free place goes to the friend who opens the card first', async () => {
  const owner = await openPhone('/#/subPackageMycenter/pages/rightList/index?type=2', { userId: 20002 })
  await owner.getByRole('button', { name: '查看' }).tap()
  await owner.getByRole('button', { name: '赠送车牌余位给朋友' }).tap()
  const card = await sendCard(owner)
  const friend = await openPhone(card, DRIVER)
  await friend.getByRole('button', { name: '立即领取' }).tap()
  await friend.getByRole('button', { name: '添加车牌' }).waitFor()
  // the card must not appear again, whoever uses the phone next
  await friend.goBack()
  // The hash must equal the bare main page, with no query left from the card. The reload then
  // shows that nothing stored brings the card back.
  await friend.waitForURL(url => url.hash === '#/pages/index/index')
  await friend.reload()
  await friend.getByText('林小满').first().waitFor()
  expect(await friend.getByText('收到一份专属会员权益').count()).toBe(0)
  await owner.goBack()
  await owner.getByText('13800000001').waitFor()

  const late = await openPhone(card, DRIVER)
  // Three taps get three different answers: the place is taken, the network failed, the right may
  // already be yours.
  const take = () => late.getByRole('button', { name: '立即领取' }).tap()
  await take()
  await late.says('该权益已被领取')

  // after a lost answer the right may belong to this driver, so the app doesn't say that it is gone
  await late.route('**/receiveEquitiesShare?*', route => route.abort(), { times: 1 })
  await take()
  await late.says('网络异常，请重试')
  // The aborting route was used up by the tap before, so this request gets through.
  await take()
  await late.getByText(/权益可能已经在您的账户里/).waitFor()
  await late.getByRole('button', { name: '去查看' }).tap()
  await late.getByText('自助洗权益').waitFor()
})
