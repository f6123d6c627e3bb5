/*
 * Checks how pages stack on the main page and how they are left, reloaded or recovered. Moves come
 * from the browser's back and forward, the header button or a changed hash, and the address and
 * the visible headings must agree afterwards.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const top = (phone: Phone) => phone.evaluate(() => location.hash)

test('back by the browser and by the header close one page each and never leave the main page', async () => {
  // Opened straight from a link, so the program itself has to put the main page below it.
  const phone = await openPhone('/#/subPackageSetting/pages/setting')
  await phone.getByRole('heading', { name: '设置' }).waitFor()
  await phone.goBack()
  await phone.getByRole('navigation').waitFor()
  // A further step back from the main page must stay there.
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')

  await phone.getByRole('button', { name: '订单' }).tap()
  await phone.waitForURL('**/#/pages/login/login')
  await phone.getByRole('button', { name: '返回' }).first().tap()
  await phone.waitForURL('**/#/pages/index/index')

  // Forward finds the login again, so the header button went back in the browser's history instead
  // of adding an entry.
  await phone.goForward()
  await phone.waitForURL('**/#/pages/login/login')
})

test('a reload keeps the top page with the main page below it', async () => {
  const phone = await openPhone('/#/pages/login/login?loginType=1')
  await phone.getByRole('heading', { name: '登录' }).waitFor()
  await phone.reload()
  await phone.getByRole('heading', { name: '登录' }).waitFor()
  expect(await top(phone)).toBe('#/pages/login/login?loginType=1')
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
  await phone.getByRole('navigation').waitFor()
})

test('a page that couldn’t be fetched opens by itself once the network is back', async () => {
  const phone = await openPhone('/')
  // Blocked before the reload, so that no copy fetched earlier can open the page.
  await phone.route(/attention\.page/, route => route.abort())
  await phone.reload()
  await phone.locator('#app > section').waitFor()
  await phone.evaluate(() => {
    location.hash = '/subPackageOrder/pages/washAttention'
  })
  await phone.getByRole('heading', { name: '网络异常' }).waitFor()
  await phone.unroute(/attention\.page/)
  await phone.context().setOffline(true)
  await phone.context().setOffline(false)
  await phone.getByText('查看更多帮助').waitFor()
})

test('a page that nobody has told what it is about says so and leads on', async () => {
  const phone = await openPhone('/', { userId: 20001 })
  for (const [page, title, way] of [
    ['/subPackageReset/pages/notReset', '没有找到洗车机', '扫一扫'],
    ['/subPackageOrder/pages/microAgreementSign', '没有找到这个订单', '返回首页'],
    ['/subPackageOrder/pages/microAgreementSign?orderId=1', '订单不存在', '返回首页'],
    ['/pages/feedback/detail/index?feedbackId=1', '没有找到这条反馈', '意见反馈'],
    ['/subPackageMycenter/pages/infoEdit', '请选择要修改的信息', '我的信息'],
  ] as const) {
    // The function runs in the browser and can't see the test's variables, so the address is
    // passed in.
    await phone.evaluate(address => {
      location.hash = address
    }, page)
    // Earlier pages stay in the document below the new one; the last section is the top page.
    const top = phone.locator('#app > section').last()
    await top.getByRole('heading', { name: title }).waitFor()
    await top.getByRole('button', { name: way }).waitFor()
  }
})
