/*
 * Checks how the app deals with messages, settings, feedback, invoices and the survey, above all
 * when an answer gets lost. Routes set on a phone either drop a request before it reaches the
 * service or let it through and drop only the answer. The page sees the same network error in both
 * cases, while the service's state differs. The tests therefore compare the page's words with what
 * desk finds stored, so that nothing is sent twice or reported wrongly.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()
const DRIVER = 20001

/**
 * Opens the home page first and then changes only the hash, so the target comes up inside the
 * running app with a page behind it. It doesn't wait for the target; the caller does that.
 */
async function openPage(address: string, userId = DRIVER) {
  const phone = await openPhone('/', { userId })
  await phone.evaluate(path => {
    location.hash = path
  }, address)
  return phone
}
const openMessages = () => openPage('/subPackageMycenter/pages/messageCenter/messageList')
/**
 * A string matches part of a name and the first hit is taken, so the order on the page decides
 * when several buttons fit.
 */
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).first().tap()

test('messages are read one by one or all at once, and lead where they point', async () => {
  const phone = await openMessages()
  await phone.getByRole('tab', { name: '优惠活动' }).tap()
  const news = phone.getByRole('button', { name: /两张新券已到账/ })
  await news.getByRole('img', { name: '未读' }).waitFor()
  await news.tap()
  await phone.waitForURL('**/#/subPackageAccount/pages/mycoupons?from=msg')
  await phone.goBack()
  // Waits because the mark goes away only some time after the return to the list.
  await news.getByRole('img', { name: '未读' }).waitFor({ state: 'detached' })

  await phone.getByRole('tab', { name: '会员服务' }).tap()
  await phone.getByRole('img', { name: '未读' }).first().waitFor()
  // The service never sees this request, so the messages must still count as unread afterwards.
  await phone.route('**/appBatchReadByTargetApplication', route => route.abort())
  await tap(phone, '标记已读')
  await tap(phone, '确定')
  await phone.says('网络异常')
  expect(await phone.getByRole('img', { name: '未读' }).count()).toBeGreaterThan(0)
  await phone.unroute('**/appBatchReadByTargetApplication')
  await tap(phone, '标记已读')
  await tap(phone, '确定')
  // With first, detached means that no match is left at all, not just that one mark has gone.
  await phone.getByRole('img', { name: '未读' }).first().waitFor({ state: 'detached' })
  await tap(phone, /泡泡可以兑换好礼了/)
  await phone.waitForURL('**/#/pages/index/index')
  // Being on the home page isn't enough: aria-current shows that the message also chose the right
  // tab.
  await phone.getByRole('button', { name: 'Vel会员', exact: true }).and(phone.locator('[aria-current]')).waitFor()
})

test('a message leads over a web page to a bank, whose page closes when it is paid', async () => {
  const phone = await openMessages()
  await phone.getByRole('tab', { name: '优惠活动' }).tap()
  await tap(phone, /邮储银行支付日/)
  // Looked up anew at each use, so it follows whichever section is last: first the web page with
  // 去支付, then the bank's page with 确认支付.
  const page = phone.frameLocator('section:last-of-type iframe')
  await page.getByRole('button', { name: '去支付' }).tap()
  await phone.waitForURL('**/#/pages/webview/chinaums?*')
  await page.getByRole('button', { name: '确认支付' }).tap()
  await phone.waitForURL('**/messageCenter/messageList')
})

test('a message that can’t be read still shows its title among the others', async () => {
  // Put in before the phone opens, so that the broken message is already in the first list it
  // loads.
  await openPhone.turn('messages', 'sendBroken')
  const phone = await openMessages()
  await phone.getByText('一条坏掉的消息').waitFor()
  await phone.getByText('洗车开始').first().waitFor()
})

test('a category is switched when the service has taken it, and stays so', async () => {
  const phone = await openPage('/subPackageSetting/pages/notificationSetting')
  const offers = phone.getByRole('switch', { name: '优惠活动' })
  await phone.route('**/appMsgUserCategoryBusinessTypeSetting/submit', route => route.abort())
  await offers.tap()
  await phone.says('网络异常')
  // The switch may only move once the service has agreed, so after the failure it still stands on.
  expect(await offers.getAttribute('aria-checked')).toBe('true')
  await phone.unroute('**/appMsgUserCategoryBusinessTypeSetting/submit')
  await offers.tap()
  await phone.getByRole('switch', { name: '优惠活动', checked: false }).waitFor()
  // A fresh load shows that the choice was kept outside the page's memory.
  await phone.reload()
  await phone.getByRole('switch', { name: '优惠活动', checked: false }).waitFor()
})

test('feedback is sent once it is complete, and the reply arrives in 我的反馈', async () => {
  const phone = await openPage('/pages/feedback/index')
  await tap(phone, '提交反馈')
  await phone.getByText('请选择问题类型').waitFor()
  await phone.getByRole('radio', { name: /功能异常/ }).tap()
  await phone.getByRole('textbox', { name: '请具体描述' }).fill('付款之后页面一直在转圈，没有反应')
  // the service takes the feedback, but its answer gets lost: the driver must not have to send it again
  await phone.route('**/feedback/app/save', async route => {
    await route.fetch()
    await route.abort()
  })
  await tap(phone, '提交反馈')
  await phone.says('反馈成功，感谢您的支持！')
  // Goes past the phone, as a reply from the staff would; the driver sees it on opening the tab.
  await openPhone.turn('feedback', 'reply', { text: '已经修好了，请更新后再试。' })
  await phone.getByRole('tab', { name: '我的反馈' }).tap()
  await tap(phone, /付款之后页面一直在转圈.*/)
  await phone.getByText('已经修好了，请更新后再试。').waitFor()
})

// Each row mends only one of two broken requests. In the first the feedback was saved, so success
// can come only from finding it again. In the second nothing was saved and the search stays
// broken, so success can come only from sending again.
test.each([
  ['that may have been saved is looked for before it is sent again', true, '**/feedback/app/page?*'],
  ['that can’t be looked for is sent again', false, '**/feedback/app/save'],
])('feedback %s', async (_, isSaved, mended) => {
  const phone = await openPage('/pages/feedback/index')
  const content = '刚才断网了，不知道反馈有没有提交成功'
  await phone.getByRole('radio', { name: /功能异常/ }).tap()
  await phone.getByRole('textbox', { name: '请具体描述' }).fill(content)
  await phone.route('**/feedback/app/page?*', route => route.abort())
  await phone.route('**/feedback/app/save', async route => {
    // Saving is passed on in the first case each time it is asked for, so a needless second
    // sending would leave two records and fail the count at the end.
    if (isSaved) await route.fetch()
    await route.abort()
  })
  await tap(phone, '提交反馈')
  await phone.says('网络异常，请重试')
  await phone.unroute(mended)
  await tap(phone, '提交反馈')
  await phone.says('反馈成功，感谢您的支持！')
  const sent = await openPhone.desk('feedback')
  expect(sent.filter(({ questionContent }) => questionContent === content)).toHaveLength(1)
})

test('an invoice whose answer got lost isn’t asked for twice', async () => {
  const phone = await openPage('/subPackageMycenter/pages/openInvoice/index')
  await phone.getByRole('radio', { name: '个人' }).tap()
  await phone.getByRole('textbox', { name: '电子邮箱' }).fill('xiaoman@mail.example.com')
  await phone.route('**/bill/save', async route => {
    await route.fetch()
    await route.abort()
  })
  await tap(phone, '提交')
  await phone.getByText('提交成功').waitFor()
  // The answer was dropped after the service had stored the invoice, so a blind repeat would show
  // up here as a second one.
  expect(await openPhone.desk('invoices')).toHaveLength(1)
})

test('who has spent nothing yet is told from when on there are invoices, also if the service refuses the history', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  // Both answers arrive as ordinary HTTP successes; the refusal is only in the code of the body.
  // The routes are set while the home page is open, before the invoice page asks its first
  // questions.
  await phone.route('**/getBillPrice', route => route.fulfill({ json: { code: 200, data: null } }))
  await phone.route('**/bill/query?*', route => route.fulfill({ json: { code: 500, message: '系统维护中' } }))
  await phone.goto('/#/subPackageMycenter/pages/openInvoice/index')
  await tap(phone, '提交')
  await phone.getByText('当前可开票金额：0元').waitFor()
})

test('the survey forgets reasons of the other kind, and takes one answer', async () => {
  const phone = await openPage('/subPackageMycenter/satisfactionSurvey/index')
  await phone.getByRole('radio', { name: '非常不满意' }).tap()
  await phone.getByRole('checkbox', { name: '价格偏高' }).tap()
  await phone.getByRole('radio', { name: '比较满意' }).tap()
  // Refused although a reason had been ticked: it belonged to the dissatisfied answer and was
  // dropped when the rating changed.
  await tap(phone, '提交反馈')
  await phone.says('请选择满意的地方')
  await phone.getByRole('checkbox', { name: '方便快捷' }).tap()
  await phone.getByRole('button', { name: '提交反馈' }).dblclick()
  await phone.waitForURL('**/#/pages/index/index')
  // An array in toMatchObject must also agree in length, so the double tap may leave just one
  // answer, with only the later reason.
  expect(await openPhone.desk('survey')).toMatchObject([{ isRecommend: '4', tagIds: [51] }])
})
