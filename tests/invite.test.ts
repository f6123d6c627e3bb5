/*
 * Follows an invitation between the driver who sends it and the friend who helps, and covers a
 * refusal, a missing campaign and a failed load. `openPhone.turn` changes the state of the service
 * and `openPhone.desk` reads it, while the phones show what the drivers see of it.
 */
import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'
import { sendCard } from './support/sentCard'
import { signIn } from './support/signIn'

const openPhone = preparePhones()
const PAGE = '/#/subPackageActivity/pages/inviteNewer/index'

test('a friend who signs in first comes back to the invitation, and both get their coupons', async () => {
  const phone = await openPhone(PAGE, { userId: 20001 })
  await phone.getByRole('button', { name: '去喊好友' }).tap()
  // The friend's phone gets no `userId`, so it opens the card as a guest and has to sign in before
  // helping.
  const friend = await openPhone(await sendCard(phone))
  await signIn(friend, '13800000002')
  await friend.getByRole('button', { name: '帮TA助力' }).tap()
  await friend.getByText('谢谢你帮我助力').waitFor()
  await friend.goto('/#/subPackageAccount/pages/mycoupons')
  await friend.getByRole('article').filter({ hasText: '5 元夜间洗车抵扣券' }).waitFor()

  await phone.goto('/#/subPackageAccount/pages/mycoupons')
  await phone.getByRole('article').filter({ hasText: '夜间 2 元立洗券' }).waitFor()
  await phone.goBack()
  await phone.getByText('助力成功').waitFor()
})

test('a friend who may not help reads why, before and after the tap', async () => {
  // The invitation's id is known only to the service, so it is looked up by its sender, 20002, and
  // opened by another driver, 20001.
  const friends = (await openPhone.desk('invites')).find(({ 发起人 }) => 发起人 === 20002)
  const phone = await openPhone(`${PAGE}?userId=20002&inviteId=${friends?.inviteId}`, { userId: 20001 })
  await phone.getByRole('button', { name: '帮TA助力' }).waitFor()
  // Refusing starts only after the button is on the screen, so the page learns of it from the
  // answer to the tap.
  await openPhone.turn('invites', 'refuse', { reason: '您近期洗过车' })
  await phone.getByRole('button', { name: '帮TA助力' }).tap()
  await phone.says('您近期洗过车')
  await phone.getByRole('button', { name: '帮忙助力 您近期洗过车' }).waitFor()
  // `count` doesn't wait, but the button that carries the reason has already appeared, so the
  // answer has been dealt with by now.
  expect(await phone.getByRole('dialog').count()).toBe(0)
})

test('without a campaign the page says so', async () => {
  await openPhone.turn('invites', 'stop')
  const phone = await openPhone(PAGE, { userId: 20001 })
  await phone.getByText('当前没有进行中的助力活动').waitFor()
})

test('an invitation that could not be read comes with its prizes at the next try', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  const invitation = phone.getByRole('button', { name: '好友助力' }).first()
  await invitation.waitFor()
  // Set after the main page has loaded, so only what the tap asks for is lost.
  await phone.route('**/activity/**', route => route.abort())
  await invitation.tap()
  const again = phone.getByRole('button', { name: '重试' })
  await again.waitFor()
  await phone.unroute('**/activity/**')
  await again.tap()
  await phone.getByRole('heading', { name: '1人助力' }).waitFor()
})
