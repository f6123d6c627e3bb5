/*
 * Walks a browser phone through a robot car wash, from the start button through pausing and buying
 * more time to the finished order. The tests steer two sides at once: the phone is tapped and read
 * by its Chinese texts, while set changes machine 3001 and forward moves the service's clock. Most
 * of them enter through standBeside or startWash, which leave the phone on the wash page of a real
 * order. Playwright waits for a button before tapping it, so a tap is often the proof that the
 * button has appeared.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const set = (option: string, value: string) => openPhone.turn('machines', 'set', { deviceNo: '3001', option, value })
const forward = (seconds: number) => openPhone.turn('clock', 'forward', { seconds })
const button = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name })
const tap = (phone: Phone, name: string | RegExp) => button(phone, name).tap()

/**
 * The machine must be given its driver before the desk is read, because the order id comes from
 * there. The first machine listed has to be 3001, since its order is paired with that number in
 * the address.
 */
async function standBeside(options = {}) {
  const phone = await openPhone('/', { userId: 20001, ...options })
  await button(phone, '我的').waitFor()
  await set('driver', 'me')
  const { orderId } = (await phone.desk('machines'))[0]
  // Changing only the hash moves inside the running app without a reload. The address goes in as
  // an argument because the function runs in the browser and can't see the test's variables.
  await phone.evaluate(address => {
    location.hash = address
  }, `/subPackageAutowash/pages/washA0Serve3/index?orderId=${orderId}&deviceNo=3001`)
  await button(phone, '启动全智能洗车').waitFor()
  return phone
}

async function startWash(options = {}) {
  const phone = await standBeside(options)
  await tap(phone, '启动全智能洗车')
  await tap(phone, '好的')
  await phone.getByText('扫描中').waitFor()
  return phone
}

/**
 * Needs the offer for more time to be open already. The price is matched by its beginning only,
 * and `answer` names the button that decides how the payment ends.
 */
async function extend(phone: Phone, answer: string) {
  await tap(phone, /^支付 ¥ /)
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, answer)
}

test('a robot that can’t be resumed doesn’t hold the driver', async () => {
  const phone = await startWash()
  await set('robot', 'fault')
  const notice = phone.getByRole('dialog', { name: '设备暂停中，请先恢复设备' })
  await notice.waitFor()
  await phone.route('**/updateDeviceStatus?**', route => route.abort())
  await tap(phone, '恢复')
  await phone.says('网络异常，请重试')
  await phone.unroute('**/updateDeviceStatus?**')
  // The page has a button of this name too, so the search is kept to the dialog.
  await notice.getByRole('button', { name: '结束订单' }).tap()
  await tap(phone, '取消')
  await tap(phone, '恢复')
  await forward(10)
  await tap(phone, '继续')
  await phone.getByText('扫描中').waitFor()
})

test('a phone without a connection says so, and goes on where the robot is by then', async () => {
  const phone = await startWash()
  await phone.context().setOffline(true)
  await phone.getByText('网络不稳定，正在重新连接…').waitFor()
  await tap(phone, '暂停')
  await phone.says('网络异常，请重试')
  // the same words can't be told from those before while these are still there
  await phone.getByText('网络异常，请重试').waitFor({ state: 'detached' })
  await tap(phone, '结束订单')
  await tap(phone, '确认')
  await phone.says('网络异常，请重试')
  await tap(phone, '取消')
  // The service's clock moves while the phone is cut off, so the phone can learn of 预洗中 only after
  // reconnecting.
  await forward(70)
  await phone.context().setOffline(false)
  await phone.getByText('预洗中').waitFor()
  await tap(phone, '暂停')
  await phone.getByText('已暂停').waitFor()
  // count() doesn't wait, so it comes after 已暂停, which shows that the phone is talking to the
  // service again.
  expect(await phone.getByText('网络不稳定').count()).toBe(0)
})

test('a machine that drops out is announced until it is back', async () => {
  const phone = await startWash()
  await set('network', 'offline')
  await phone.getByText('设备不可用，其他工具正常使用').waitFor()
  await set('network', 'online')
  await tap(phone, '暂停')
  await tap(phone, '继续')
})

test('the vacuum can be switched again although its message got lost', async () => {
  const phone = await standBeside()
  await set('vacuum', '1')
  await tap(phone, '开吸尘')
  await tap(phone, '好的')
  await tap(phone, '关吸尘')
  await button(phone, '开吸尘').waitFor()
})

test('more time comes once it is paid, however late the service hears of it, and the robot can be paused meanwhile', async () => {
  const phone = await startWash({ ownClock: true })
  await tap(phone, '延长时间')
  await extend(phone, '取消支付')
  await extend(phone, '让支付失败')
  await button(phone, '支付确认中').waitFor()
  await phone.pass(48)
  // the message disappears by itself, so that the driver can always reach the robot's buttons
  await phone.says('支付未完成')

  // The next payment reaches the service 300 seconds late. The 48 seconds below are therefore too
  // short for it, and the later forward(300) is enough.
  await phone.turn('payments', 'late', { seconds: 300 })
  const before = await phone.desk('payments')
  await extend(phone, '确认支付')
  await tap(phone, '关闭')
  await tap(phone, '暂停')
  await phone.getByText('已暂停').waitFor()
  await phone.pass(48)
  await phone.says('到账后将自动延时')
  await tap(phone, '延长时间')
  expect(await button(phone, '支付确认中').isDisabled()).toBe(true)
  await phone.reload()
  await forward(300)
  await phone.getByText(/^2\d:/).waitFor()
  // One cancelled, one failed and one confirmed payment were tried; only the confirmed one came
  // after `before` was read, so the list may grow by exactly one.
  expect(await phone.desk('payments')).toHaveLength(before.length + 1)
})

test('when the time is used up the robot stands, and free time needs no wallet', async () => {
  const phone = await startWash()
  await set('extension', 'free')
  await tap(phone, '延长时间')
  await button(phone, '支付 ¥ 0.00').waitFor()
  await tap(phone, '不用了')
  await forward(200)
  await tap(phone, '暂停')
  // 200 seconds before the pause and 1000 after it make 1200, as many as the next test lets pass
  // at once.
  await forward(1000)
  await phone.getByText('00:00:00').waitFor()
  const payments = await phone.desk('payments')
  await tap(phone, '支付 ¥ 0.00')
  await tap(phone, '继续')
  expect(await phone.desk('payments')).toEqual(payments)
  await set('extension', 'none')
  await forward(600)
  await tap(phone, '不用了')
  await phone.waitForURL('**/subPackageOrder/pages/complete/index?orderId=*')
})

test('more time is offered by itself only once the robot stands still, and whoever declines is let go', async () => {
  const phone = await startWash()
  // The service's real answer is passed on with only workStatus replaced, so the page keeps
  // hearing the same status while the time runs out.
  await phone.route('**/selfDeviceRunningInfo?*', async route => {
    const json = await (await route.fetch()).json()
    await route.fulfill({ json: { ...json, data: { ...json.data, workStatus: '2' } } })
  })
  await forward(1200)
  await phone.getByText('00:00:00').waitFor()
  // A tap on 暂停 after each way of declining shows that the offer no longer covers the page.
  for (const name of ['关闭', '不用了']) {
    await tap(phone, '延长时间')
    await tap(phone, name)
    await tap(phone, '暂停')
  }
  await phone.unrouteAll({ behavior: 'wait' })
  // Only the first attempt to finish is cut off; the second, through 结束订单, gets through.
  await phone.route('**/finishLastOrder?*', route => route.abort(), { times: 1 })
  await tap(phone, '不用了')
  await phone.says('网络异常，请重试')
  await tap(phone, '结束订单')
  await tap(phone, '确认')
  await phone.waitForURL('**/subPackageOrder/pages/complete/index?orderId=*')
})

test('an order that ends by itself leads on, unless the driver has left', async () => {
  const phone = await standBeside({ ownClock: true })
  const service = phone.url()
  await set('driver', 'nobody')
  await phone.says('订单完成')
  await phone.goBack()
  await phone.getByRole('navigation').waitFor()
  // Gives a delayed jump to the finished order three seconds to show itself, after the driver has
  // already gone back.
  await phone.pass(3)
  expect(phone.url()).toContain('/pages/index/index')
  await phone.goto(service)
  await phone.waitForURL('**/subPackageOrder/pages/complete/index?orderId=*')
})

test('an order that isn’t the driver’s is refused with the service’s words', async () => {
  const phone = await openPhone('/#/subPackageAutowash/pages/washA0Serve3/index?orderId=1&deviceNo=3001', {
    userId: 20001,
  })
  await phone.getByText('订单不存在').waitFor()
  await tap(phone, '返回首页')
  await phone.getByRole('navigation').waitFor()
})
