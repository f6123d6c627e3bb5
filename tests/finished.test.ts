/*
 * Follows a driver from the end of a wash to its receipt and evaluation, including failed uploads,
 * lost answers and orders that are still running. Most tests start with finishWash, which creates
 * an ended order on the service and hands back the phone together with an open function. Between
 * the two calls a test can set up its fault, so that it already applies when the receipt first
 * asks for its data.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148 Safari/604.1'

const PHOTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR4nGMwnvkfAALOAcwsi6irAAAAAElFTkSuQmCC',
  'base64',
)

/** The wash has just ended, and the driver has opened no page yet. */
async function finishWash(deviceNo: string, userAgent?: string) {
  const phone = await openPhone('/', { userId: 20001, userAgent })
  await phone.getByRole('button', { name: '我的' }).waitFor()
  // Setting the driver to me starts a wash, and setting it to nobody ends it; the order of the two
  // values matters.
  for (const value of ['me', 'nobody']) await phone.turn('machines', 'set', { deviceNo, option: 'driver', value })
  const order = (await phone.desk('machines')).find(machine => machine.deviceNo === deviceNo)
  // Changing only the hash keeps the app running, so routes and settings made before still apply
  // and nothing is loaded anew.
  const open = () =>
    phone.evaluate(address => {
      location.hash = address
    }, `/subPackageOrder/pages/complete/index?orderId=${order?.orderId}`)
  return { phone, open }
}

/**
 * Without exact, a name also matches where it is just a part: 好 would find 非常好 as well.
 */
const grade = (phone: Phone, item: string, rank: string) =>
  phone.getByRole('radiogroup', { name: item }).getByRole('radio', { name: rank, exact: true }).tap()
const tap = (phone: Phone, name: string) => phone.getByRole('button', { name, exact: true }).tap()

test('what was typed outlives a failed upload; once saved, the evaluation wins a prize and stays as it is', async () => {
  const { phone, open } = await finishWash('3002', IPHONE)
  await open()
  await grade(phone, '设备状况', '非常好')
  // The fourth remark goes over the limit of three. It must be turned down without replacing
  // another, which the pressed buttons confirm after the reload.
  for (const label of ['启动很快', '水压充足', '运行顺畅', '吸尘器好用']) await tap(phone, label)
  await phone.says('最多选三个')
  await phone.getByRole('textbox').fill('洗得很干净')
  await tap(phone, '提交')
  // Only 设备状况 has been graded so far, so the form must not go out until 环境卫生 has its stars too.
  await phone.says('还差一步！请先评分再提交')
  await grade(phone, '环境卫生', '差')
  // The wait has to begin before the tap that opens the chooser, or the event could be missed.
  const chooser = phone.waitForEvent('filechooser')
  await tap(phone, '添加照片')
  // While this handler runs, the script it holds back can't prepare the photo, so the click is
  // sure to come too early. Clicking through evaluate works even if the button is disabled, where
  // tap would wait.
  await phone.route('**/compressor*', async route => {
    // the photo is still being prepared, so that the form must not be sent yet
    await phone.getByRole('button', { name: '提交' }).evaluate((button: HTMLElement) => button.click())
    await route.continue()
  })
  await (await chooser).setFiles({ name: 'wheel.png', mimeType: 'image/png', buffer: PHOTO })
  await phone.getByRole('img', { name: '照片 1' }).waitFor()

  await phone.turn('bucket', 'refuse')
  await tap(phone, '提交')
  await phone.says('图片上传失败')
  // The failed upload must leave the form as it was, so that a second tap on 提交 is all the driver
  // needs.
  expect(await phone.getByRole('textbox').inputValue()).toBe('洗得很干净')
  await tap(phone, '提交')
  await phone.getByText(/^\d 元洗车券$/).waitFor()
  await tap(phone, '开心收下')

  // After a reload the form's own state is gone, so what appears now was saved by the service.
  await phone.reload()
  await phone.getByText('评价：洗得很干净').waitFor()
  expect(await phone.getByRole('radio', { name: '差', exact: true, checked: true }).count()).toBe(1)
  expect(await phone.getByRole('button', { pressed: true }).allTextContents()).toEqual([
    '启动很快',
    '水压充足',
    '运行顺畅',
  ])
  const photo = phone.getByRole('img', { name: '照片 1' })
  // naturalWidth stays 0 until a picture has loaded, so this proves that the saved photo can
  // really be fetched and shown.
  await expect.poll(() => photo.evaluate(image => (image as HTMLImageElement).naturalWidth)).toBeGreaterThan(0)
  expect(await phone.getByRole('button', { name: '提交' }).count()).toBe(0)
})

test('a receipt offers customer service from the start, and hides it only from what is being typed', async () => {
  const { phone, open } = await finishWash('3001')
  await phone.setViewportSize({ width: 375, height: 667 })
  await open()
  const service = phone.getByRole('button', { name: '客服' })
  await phone.getByRole('textbox').waitFor()
  await service.waitFor()
  await phone.getByRole('textbox').tap({ position: { x: 20, y: 20 } })
  await service.waitFor({ state: 'hidden' })
  // The button comes back only when the field loses focus; the tap below waits for that.
  await phone.getByRole('textbox').blur()
  await service.tap()
  await phone.waitForURL('**/#/pages/webview/**')
})

test('other stars bring other remarks, and none of the old ones is sent', async () => {
  const { phone, open } = await finishWash('3001')
  await open()
  await grade(phone, '环境卫生', '非常好')
  await tap(phone, '地面干净')
  // Worse stars replace the list of remarks, so 地面干净 must vanish along with its tick.
  await grade(phone, '环境卫生', '差')
  await tap(phone, '有异味')
  await grade(phone, '设备状况', '一般')
  const saved = phone.waitForRequest('**/evaluation/evaluation/save')
  // The evaluation is saved but its answer is lost. The form must still give way to the saved
  // evaluation, without a network error.
  await phone.route('**/evaluation/evaluation/save', async route => {
    await route.fetch()
    await route.abort()
  })
  await tap(phone, '提交')
  await phone.getByRole('button', { name: '提交' }).waitFor({ state: 'detached' })
  expect(await phone.getByText('网络异常').count()).toBe(0)
  expect(await phone.getByRole('button', { pressed: true }).allTextContents()).toEqual(['有异味'])
  // Three grades were tapped, but 环境卫生 was graded twice, so two entries are sent, one for each
  // item.
  expect((await saved).postDataJSON().grades).toEqual([
    { gradeId: '1', gradeValue: 4 },
    { gradeId: '3', gradeValue: 2 },
  ])
})

test('an order that could not be loaded is asked for again, also by itself once the network is back', async () => {
  const { phone, open } = await finishWash('3001')
  const order = '**/washorder/detailToC/V2*'
  await phone.route(order, route => route.abort())
  await open()
  const asked = phone.waitForRequest(order)
  await tap(phone, '重试')
  await asked
  // The retry still runs into the aborting route, so the message must return before the route is
  // lifted.
  await phone.getByText('订单加载失败').waitFor()
  await phone.unroute(order)
  // Going offline and back makes the browser fire its online event; with no further tap, that
  // alone has to bring the order.
  await phone.context().setOffline(true)
  await phone.context().setOffline(false)
  await phone.getByText('滨江江南大道站').waitFor()
})

test('a service that can’t say whether an order was evaluated is asked again by a tap, and disturbs nobody', async () => {
  const { phone, open } = await finishWash('3001')
  await phone.turn('calls', 'trouble', { call: 'queryDetail', trouble: 'broken' })
  await open()
  await phone.getByText('评价加载失败').waitFor()
  await phone.getByText('系统繁忙').waitFor()
  // The error belongs inside the evaluation's own part of the page; an element with the role
  // status would announce it to a driver who asked for nothing.
  expect(await phone.getByRole('status').filter({ hasText: '系统繁忙' }).count()).toBe(0)
  await phone.turn('calls', 'fine')
  await tap(phone, '重试')
  await phone.getByRole('button', { name: '提交' }).waitFor()
})

test('an order that still runs isn’t called complete before it is, however slow the answer', async () => {
  // With its own clock the phone's time moves when the test says so, which makes the page's next
  // question predictable.
  const phone = await openPhone('/', { userId: 20001, ownClock: true })
  await phone.getByRole('button', { name: '我的' }).waitFor()
  const use = (value: string) => phone.turn('machines', 'set', { deviceNo: '3001', option: 'driver', value })
  await use('me')
  // Takes the first machine on the desk, so 3001 has to stay at the top of that list.
  const [{ orderId }] = await phone.desk('machines')
  await phone.evaluate(id => {
    location.hash = `/subPackageOrder/pages/complete/index?orderId=${id}`
  }, orderId)
  await phone.getByText('订单服务中').waitFor()
  expect(await phone.getByText(/已完成|共获得|服务评价/).count()).toBe(0)
  await use('nobody')
  // Requests are held back as functions to be called later. Only the first is released, so the
  // page has to accept this one late answer, even if it has asked again meanwhile.
  const answers: (() => Promise<void>)[] = []
  await phone.route('**/washorder/detailToC/V2*', route => void answers.push(() => route.continue()))
  await phone.pass(12)
  await answers[0]?.()
  await phone.getByText('订单已完成').waitFor()
  await phone.getByRole('button', { name: '提交' }).waitFor()
})

test('a partner that settles with its drivers itself hides every amount', async () => {
  const { phone, open } = await finishWash('3001')
  await phone.turn('machines', 'set', { deviceNo: '3001', option: 'settlement', value: 'partner' })
  await open()
  await phone.getByText('总计：¥--').waitFor()
  // Both forms of the yen sign are covered. A sign followed by a digit is an amount, whereas ¥--
  // passes.
  expect(await phone.getByRole('region', { name: '费用明细' }).textContent()).not.toMatch(/[¥￥]\d/)
})
