/*
 * Plays washes on a phone's page while the machine's state is changed from outside.
 * `openPhone.turn` changes the machine, the clock or the broker, `openPhone.desk` reads state
 * back, and the page then has to show what happened. Time passes through `forward`, so a test
 * waits for texts and not for real minutes. `prepareCamera` runs first because the phones are
 * prepared with its launch arguments. After the first test, each one starts with a `comeBack`
 * helper.
 */
import { expect, test } from 'vitest'
import { prepareCamera } from './support/film'
import { type Phone, preparePhones } from './support/phone'

const { film, launchArguments } = prepareCamera()
const openPhone = preparePhones(launchArguments)

const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148'

const set = (option: string, value: string) => openPhone.turn('machines', 'set', { deviceNo: '3001', option, value })
const forward = (seconds: number) => openPhone.turn('clock', 'forward', { seconds })
const machine = async () => (await openPhone.desk('machines'))[0]
/**
 * A string matches any part of a button's name, and the tap fails if several buttons match.
 */
const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()

async function payBy(phone: Phone, wallet: string) {
  await phone.getByRole('radio', { name: wallet }).tap()
  await tap(phone, '确认支付')
}

test('from the scanned code to the rated order', async () => {
  const phone = await openPhone('/', { userId: 20001, userAgent: IPHONE })
  film(new URL(String((await machine()).code), phone.url()).href)
  await tap(phone, '扫一扫')

  await tap(phone, 'SUV')
  await tap(phone, '支付 ¥25')
  await payBy(phone, '微信支付')
  await forward(6)

  await tap(phone, '启动全智能洗车')
  await tap(phone, '好的')
  await phone.getByText('扫描中').waitFor()
  // The clock moves only once scanning is shown; moved earlier, the 70 seconds could pass before
  // the wash had begun.
  await forward(70)
  await phone.getByText('预洗中').waitFor()
  await tap(phone, '暂停')
  await tap(phone, '继续')
  await tap(phone, '开吸尘')
  await tap(phone, '好的')
  await phone.getByRole('button', { name: '关吸尘' }).waitFor()

  await openPhone.turn('calls', 'trouble', { call: 'orderRenewal', trouble: 'refused' })
  await tap(phone, '延长时间')
  await tap(phone, /^支付 ¥ 5/)
  // `payBy` doesn't fit here: the refusal has to show once the wallet is chosen, with no tap on
  // 确认支付.
  await phone.getByRole('radio', { name: '支付宝支付' }).tap()
  await phone.says('服务繁忙')
  await openPhone.turn('calls', 'fine')
  await tap(phone, /^支付 ¥ 5/)
  await payBy(phone, '支付宝支付')
  // 27:41 would match and 17:41 would not, so the time left has to be in the twenties after the
  // extension.
  await phone.getByText(/^2\d:/).waitFor()

  await tap(phone, '结束订单')
  await tap(phone, '确认')
  await phone.getByText('总计：¥30').waitFor()
  const receipt = await phone.locator('body').innerText()
  // The sums have to agree: 25 for the wash and 5 for the extension make 30, which is also 35 less
  // the discount of 5. The text is read once, so the wait for the total has to come before it.
  for (const line of [/产品小计\s*￥35/, /优惠折扣\s*-￥5/, /30\s*泡泡积分/, /延时10分钟/])
    expect(receipt).toMatch(line)

  await phone.getByRole('radiogroup', { name: '设备状况' }).getByRole('radio', { name: '非常好' }).tap()
  await phone.getByRole('radiogroup', { name: '环境卫生' }).getByRole('radio', { name: '一般' }).tap()
  await tap(phone, '启动很快')
  await phone.getByRole('textbox').fill('洗得很干净')
  // Listening starts before the tap, as the event could otherwise fire unheard.
  const chooser = phone.waitForEvent('filechooser')
  await tap(phone, '添加照片')
  await (await chooser).setFiles({ name: 'car.png', mimeType: 'image/png', buffer: await phone.screenshot() })
  await phone.getByRole('img', { name: '照片 1' }).waitFor()
  await tap(phone, '提交')
  await phone.getByText('评价：洗得很干净').waitFor()
  await phone.reload()
  await phone.getByText('评价：洗得很干净').waitFor()
  await phone.getByRole('button', { name: '启动很快' }).waitFor()
  // An image element is there even if its file fails to load; only a loaded photo has a width
  // above 0.
  await expect
    .poll(() => phone.getByRole('img', { name: '照片 1' }).evaluate((photo: HTMLImageElement) => photo.naturalWidth))
    .toBeGreaterThan(0)
})

async function comeBackToWash() {
  const phone = await comeBackToRobot()
  await tap(phone, '启动全智能洗车')
  await tap(phone, '好的')
  await phone.getByText('扫描中').waitFor()
  return phone
}

async function comeBackToRobot() {
  const phone = await openPhone('/', { userId: 20001 })
  await phone.getByRole('button', { name: '我的' }).waitFor()
  await set('driver', 'me')
  // Changing the hash keeps the loaded app running, so it meets the new driver without a fresh
  // start.
  await phone.evaluate(() => {
    location.hash = '/subPackageAutowash/pages/washA0/index?deviceNo=3001'
  })
  await phone.getByText('准备就绪').waitFor()
  return phone
}

test('a robot that stops is resumed, also on a page that was loaded anew', async () => {
  const phone = await comeBackToWash()
  await set('robot', 'fault')
  await phone.getByText('设备暂停中，请先恢复设备').waitFor()
  await phone.reload()
  await tap(phone, '恢复')
  await phone.getByText('恢复中').waitFor()
  await forward(10)
  await tap(phone, '继续')
  await phone.getByText('扫描中').waitFor()
})

test('a robot that nobody says anything of can be paused, also if it was ready before it was started', async () => {
  const phone = await comeBackToRobot()
  // Blocked before the start, so the 准备就绪 seen earlier is the last news the page has, and it must
  // give way to 状态未知.
  await phone.route('**/selfDeviceRunningInfo?*', route => route.abort())
  await tap(phone, '启动全智能洗车')
  await tap(phone, '好的')
  await phone.getByText('状态未知').waitFor()
  await tap(phone, '暂停')
  await expect.poll(async () => (await machine()).workStatus).toBe('4')
  await phone.route('**/washorder/detail?*', route => route.abort())
  await phone.reload()
  await phone.getByText('状态未知').waitFor()
  await phone.unrouteAll()
  await tap(phone, '继续')
  await phone.getByText('扫描中').waitFor()
})

test('events that were missed while the connection was lost are made up for', async () => {
  const phone = await comeBackToWash()
  await openPhone.turn('broker', 'stop')
  await forward(70)
  await phone.getByText('预洗中').waitFor()
  await openPhone.turn('broker', 'start')
  // Waits for exactly one connection with this one subscription, since a fault set before that
  // could go by unheard.
  await expect
    .poll(async () => (await openPhone.desk<{ 连接: string[][] }>('broker')).连接)
    .toEqual([['RX_POINT_CHANGE/RX3001']])
  await set('robot', 'fault')
  await phone.getByText('设备暂停中，请先恢复设备').waitFor()
})

test('a wash whose time is used up offers more, and ends by itself', async () => {
  const phone = await comeBackToWash()
  await forward(600)
  await phone.getByText('洗车完成', { exact: true }).waitFor()
  await phone.reload()
  await phone.getByText('洗车完成', { exact: true }).waitFor()
  await forward(600)
  await phone.getByRole('button', { name: '不用了' }).waitFor()
  // Nobody taps 不用了: the order has to close by the clock alone, after 600 + 600 + 120 = 1320
  // seconds.
  await forward(120)
  await phone.waitForURL('**/subPackageOrder/pages/complete/index?orderId=*')
})
