/*
 * Plays whole visits to wash bays in a browser, against machines and a clock that the tests steer.
 * `set` puts a machine into a state, `standAt` opens the wash page at it, and `typePlate` and
 * `pay` take the steps that several visits share. What a machine must be from the start is set
 * before `standAt`; a later change has to reach the page that is already open. Waiting for a text
 * or button is itself a check, since one that doesn't appear fails the test.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'
import { signIn } from './support/signIn'

const openPhone = preparePhones()

const DRIVER = 20001

const set = (deviceNo: string, option: string, value: unknown) =>
  openPhone.turn('machines', 'set', { deviceNo, option, value })

/**
 * The clock is sped up before the page opens. Without a `userId` the visitor is a guest.
 */
async function standAt(deviceNo: string, userId?: number) {
  await openPhone.turn('clock', 'speed', { speed: 10 })
  return openPhone(`/#/subPackageAutowash/pages/washA0/index?deviceNo=${deviceNo}`, { userId })
}

/**
 * Starts at the third place because the first two are already filled: typing 7T093 gives 浙A7T093.
 */
async function typePlate(phone: Phone, characters: string) {
  await phone.getByRole('button', { name: '车牌第3位' }).tap()
  const keyboard = phone.getByRole('dialog', { name: '车牌键盘' })
  for (const name of characters) await keyboard.getByRole('button', { name, exact: true }).tap()
  await keyboard.getByRole('button', { name: '完成' }).tap()
}

/**
 * The digit after ¥ makes this match only once a price is shown, and keeps it apart from 确认支付.
 */
const payButton = (phone: Phone) => phone.getByRole('button', { name: /^支付 ¥\d/ })

async function pay(phone: Phone) {
  await payButton(phone).tap()
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await phone.getByRole('button', { name: '确认支付' }).tap()
}

test('a driver buys minutes at a timed bay, and the order ends with them', async () => {
  const phone = await standAt('3103', DRIVER)
  const next = phone.getByRole('button', { name: '下一步', exact: true })
  // The first tap comes too early on purpose: without a plate the page must ask for one.
  await next.tap()
  await phone.says('请添加车牌号')
  await typePlate(phone, '7T093')
  await phone.getByRole('button', { name: 'SUV' }).tap()
  await phone.getByText('¥15', { exact: true }).waitFor()
  await phone.getByRole('button', { name: '增加5分钟' }).tap()
  await phone.getByText('¥20', { exact: true }).waitFor()
  await next.tap()
  await phone.getByText('自助洗20分钟').waitFor()
  // The chosen minutes and the plate must both outlast a reload.
  await phone.reload()

  await phone.getByText('自助洗20分钟').waitFor()
  // this station has no camera that reads plates
  await phone.getByText('浙A7T093').waitFor()
  // Listening begins before the payment, or the request could pass unnoticed.
  const ordered = phone.waitForRequest('**/washorder/create')
  await pay(phone)
  expect((await ordered).postDataJSON()).toMatchObject({ carNo: '浙A7T093', carType: 3, price: 20 })
  await phone.waitForURL(/washA0Serve\/index/)
  await phone
    .getByRole('timer')
    .getByText(/^0[12]:\d\d$/)
    .waitFor()
  // 1200 seconds are the 20 minutes that were bought.
  await phone.turn('clock', 'forward', { seconds: 1200 })
  await phone.getByRole('heading', { name: '订单已完成' }).waitFor()
})

test('a guest who logs in at a timed bay goes on with the tap that led there', async () => {
  const phone = await standAt('3103')
  await typePlate(phone, '7T093')
  await phone.getByRole('button', { name: '登录后进行下一步' }).tap()
  await signIn(phone, '13800000001')
  // No second tap on the button for the next step: logging in must lead on to the order by itself.
  await payButton(phone).waitFor()
})

test('a bay that starts for its driver isn’t taken for somebody else’s', async () => {
  await set('3103', 'price', 'free')
  await set('3103', 'start', 99)
  const phone = await standAt('3103', DRIVER)
  await typePlate(phone, '7T093')
  await phone.getByRole('button', { name: '下一步', exact: true }).tap()
  await payButton(phone).waitFor()
  // the station's answer about the bay comes only after the order has been created
  const ordered = phone.waitForResponse('**/washorder/create')
  await phone.route('**/getDeviceInfo?**', async route => {
    await ordered
    await route.continue()
  })
  const asked = phone.nextAnswer('getDeviceInfo')
  // The bay is free, so this tap is enough and no way to pay is picked.
  await payButton(phone).tap()
  await asked
  await phone.getByText('设备启动中').waitFor()
  // `isVisible` doesn't wait, so it means something only after the station's answer has come and
  // the starting text is shown.
  expect(await phone.getByText('设备在服务中').isVisible()).toBe(false)
})

test('a timed bay that somebody else uses is told so, and never offered to be ended', async () => {
  await set('3101', 'driver', 'left')
  const phone = await standAt('3101', DRIVER)
  await phone.getByText('设备在服务中').waitFor()
  // The open page learns that the bay is free through the retry button, not by being loaded anew.
  await set('3101', 'driver', 'nobody')
  await phone.getByRole('button', { name: '重试' }).tap()
  await phone.getByRole('button', { name: '下一步', exact: true }).waitFor()
})

test('a driver is guided in, steers the arm, and hears of a fault and its end', async () => {
  const phone = await standAt('3201', DRIVER)
  await phone.getByText('确认车身停在黄框内').waitFor()
  await phone.getByRole('button', { name: '下一步', exact: true }).tap()
  await payButton(phone).tap()
  // The first tap on the pay button brings up an offer to bind, which is put off here; `pay` then
  // taps the button again.
  await phone.getByRole('button', { name: '稍后绑定' }).tap()
  await pay(phone)
  // a driver who goes back while the machine starts still gets to the wash
  await phone.getByText('设备启动中...').waitFor()
  await phone.goBack()
  await phone.waitForURL(/washA0Serve2\/index/)
  // Takes back the tenfold speed that `standAt` set before the arm is steered.
  await openPhone.turn('clock', 'speed', { speed: 1 })

  await phone.getByRole('button', { name: '标准洗', disabled: false }).waitFor()
  // nobody tells the phone that the arm has begun to move
  await phone.route('**/deviceRunningInfo?*', route => route.abort())
  await phone.getByRole('button', { name: '标准洗' }).tap()
  // With the running info cut off, this button can appear only because the phone itself reacts to
  // the tap before it.
  await phone.getByRole('button', { name: '暂停' }).tap()
  await phone.unroute('**/deviceRunningInfo?*')
  await phone.getByRole('button', { name: '继续' }).waitFor()
  await phone.getByRole('button', { name: '复位' }).tap()
  await phone.getByRole('button', { name: '复位中' }).waitFor()
  // Moves the clock past the reset, after which the next program can be tapped.
  await phone.turn('clock', 'forward', { seconds: 10 })
  await phone.getByRole('button', { name: '快速冲洗' }).tap()
  await phone.getByRole('button', { name: '暂停' }).waitFor()
  await set('3201', 'network', 'offline')
  await phone.getByRole('button', { name: '联系客服' }).waitFor()
  await set('3201', 'network', 'online')
  await phone.getByRole('button', { name: '暂停' }).waitFor()

  await set('3201', 'fault', '1001')
  await phone.getByRole('dialog', { name: '检测到障碍' }).waitFor()
  await set('3201', 'fault', '')
  // Nobody taps the dialog away: it must go once the fault has ended.
  await phone.getByRole('dialog').waitFor({ state: 'detached' })
  await set('3201', 'driver', 'washing')
  await phone.getByRole('dialog', { name: '服务结束' }).getByRole('button', { name: '知道了' }).tap()
  await phone.getByRole('heading', { name: '订单已完成' }).waitFor()
})

test('a member of the store comes back from its page, agrees, and washes with its coupons', async () => {
  const phone = await standAt('3202', DRIVER)
  await phone.frameLocator('iframe').getByText('暂不授权').tap()
  // The address shows that the driver is back from the embedded page, whichever of the numbered
  // wash pages opens.
  await phone.waitForURL(/washA0\d*\/index\?deviceNo=3202&type=webView/)
  await phone.getByRole('button', { name: '下一步', exact: true }).tap()
  await phone.getByRole('button', { name: '同意', exact: true }).tap()
  await payButton(phone).waitFor()
  // The row's name joins its label and its value, so this also checks that a coupon of ¥6 is
  // already applied.
  await phone.getByRole('button', { name: '优惠券 -¥6' }).tap()
  await phone.getByText('喵街洗车券').first().waitFor()
})
