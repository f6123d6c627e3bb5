/*
 * Works the coupon, campaign and survey cards on their gallery pages, then checks where the phone
 * ends up and what the service has recorded. Each test opens its page through openGallery, which
 * puts the page name into the hash and logs in only the driver it is given. State on the service's
 * side is read with desk and changed with turn, so the campaign has to be started before a phone
 * opens its page.
 */
import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'

const openPhone = preparePhones()
const openGallery = (page: string, userId?: number) => openPhone(`/tests/gallery/#/gallery/${page}`, { userId })
const DRIVER = 20001

test('a coupon leads to the stations that take it, or to its code', async () => {
  const phone = await openGallery('coupons')
  const card = (name: string) => phone.getByRole('article').filter({ hasText: name }).first()
  await card('免费吸尘一次').getByRole('button', { name: '使用' }).tap()
  await phone.says('核销码')
  await card('9.9 元洗车').getByRole('button', { name: '使用' }).tap()
  await phone.waitForURL('**/#/pages/homepage/mapNav?f_ticket_id=3&useType=1&coupon=true')
  await phone.goBack()
  await phone.waitForURL('**/#/gallery/coupons')

  await phone.getByRole('button', { name: '选择优惠券' }).tap()
  await card('9.9 元洗车').getByRole('button', { name: '查看可用站点' }).tap()
  await phone.waitForURL('**/#/pages/homepage/mapNav?*')
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
})

test('a campaign leads a guest to the login and gives a driver its coupons once', async () => {
  await openPhone.turn('campaign', 'start')
  const guest = await openGallery('campaign')
  await guest.getByRole('button', { name: '洗车礼包' }).tap()
  await guest.waitForURL('**/#/pages/login/login?loginType=8')

  const phone = await openGallery('campaign', DRIVER)
  const picture = phone.getByRole('button', { name: '洗车礼包' })
  // Only the first request fails, so whatever is sent after it, the retry included, reaches the
  // service.
  await phone.route('**/ticket/app/getTicket?*', route => route.abort(), { times: 1 })
  // Both clicks fire in one go, before any answer can come. If each sent a request, the second
  // would get past the single abort and the retry would book a second gift.
  await picture.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await phone.getByRole('button', { name: '重试' }).tap()
  await phone.waitForURL('**/#/subPackageAccount/pages/mycoupons')
  expect(await phone.desk('campaign')).toMatchObject({ 已领取: [`${DRIVER} GIFT`] })
})

test('the survey asks for reasons, forgets them for a friendlier answer, and asks nobody twice', async () => {
  const phone = await openGallery('survey', DRIVER)
  const card = phone.locator('section section').filter({ visible: true }).first()
  const tap = (name: string) => card.getByRole('button', { name, exact: true }).tap()
  await tap('不愿意')
  await tap('提交反馈')
  await phone.says('请勾选您选择此选项的原因')
  await tap('其他')
  await tap('提交反馈')
  await phone.says('请填写您选择“其他”选项的原因')
  await tap('愿意')
  // the service takes the answer, but its own gets lost
  await phone.route('**/nps/save', async route => {
    await route.fetch()
    await route.abort()
  })
  await tap('提交反馈')
  await phone.says('感谢反馈！')
  // The reason 其他 was ticked before the switch to 愿意, so an empty tagIds shows that it was
  // dropped.
  expect(await phone.desk('survey')).toMatchObject([{ isRecommend: '1', tagIds: [], reason: '', source: 2 }])

  // Date 0 lies in 1970, so a recent closing time kept on the phone can't be what hides the survey
  // below.
  await phone.evaluate(() => localStorage.setItem('Nps_IsClose_Time', JSON.stringify(new Date(0))))
  await Promise.all([phone.waitForResponse(/checkIsSubmit/), phone.reload()])
  // count doesn't wait, so the heading must show first; otherwise zero could just mean an undrawn
  // page.
  await phone.getByRole('heading', { name: 'survey' }).waitFor()
  expect(await phone.getByText('你愿意推荐朋友').count()).toBe(0)
})
