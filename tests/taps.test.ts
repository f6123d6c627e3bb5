/*
 * Checks that hasty taps neither skip a step nor pay twice, while quick taps that are meant still
 * count. The tests bring a machine or bay into a state through `turn`, open a phone, and tap one
 * spot with fixed pauses. `tapTwice` plays the hasty second tap and `wait` sets it apart from the
 * next one that is meant, so leaving out a `wait` changes what a test proves.
 */
import type { Locator } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { atMachine, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const driver = { userId: 20001, hasDriver: true, ...atMachine }

const set = (deviceNo: string, option: string, value: string) =>
  openPhone.turn('machines', 'set', { deviceNo, option, value })

// Has to be repeated for each test, because each one gets a new sandbox. The hook of
// `preparePhones` is registered earlier and has started the server by now.
beforeEach(() => openPhone.turn('clock', 'speed', { speed: 10 }))

/**
 * Finds enabled buttons only, so an action on one that is still grey waits until it is ready.
 */
const button = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name, disabled: false })

const tapTwice = (phone: Phone, target: Locator, pause = 300) => phone.tapRepeatedly(target, [pause])
/** For a tap that isn't a second one. */
const wait = (phone: Phone) => phone.waitForTimeout(800)

const open = (phone: Phone, address: string) =>
  phone.evaluate(to => {
    location.hash = to
  }, address)

/** For a tap just beside a button, an iPhone gives the click to the button, but not the `pointerup`. */
const tapBesideButtons = () =>
  window.addEventListener(
    'pointerup',
    event => {
      const beside = (event.target as Element).closest('button')?.parentElement
      // The event dispatched below passes through this listener too. It isn't trusted, so it
      // returns here instead of being redirected again and again.
      if (!beside || !event.isTrusted) return
      event.stopImmediatePropagation()
      const { timeStamp } = event
      // A new event would carry the moment of its creation. The copied time keeps the pauses
      // between taps as the finger made them.
      beside.dispatchEvent(
        Object.defineProperty(new PointerEvent('pointerup', event), 'timeStamp', { value: timeStamp }),
      )
    },
    true,
  )

test.each([
  ['everything', () => {}],
  ['just beside each button of an iPhone', tapBesideButtons],
])('a driver who taps %s twice sees each step of an order, and pays once', async (_, prepare) => {
  await set('3301', 'parking', 'parked')
  const phone = await openPhone('/#/subPackageNormalWash/pages/startService?factoryId=3301', driver)
  await phone.evaluate(prepare)
  await tapTwice(phone, button(phone, '我可以洗'))
  await wait(phone)
  await tapTwice(phone, button(phone, '下一步'))
  await wait(phone)
  // Proves that the second tap on the first 下一步 did not also press the one of this step, which has
  // the same name.
  await phone.getByText('确认完成以下操作').waitFor()
  await tapTwice(phone, button(phone, '下一步'))
  await wait(phone)
  await button(phone, '同意服务协议').tap()
  await tapTwice(phone, button(phone, /^支付 ¥/))
  await wait(phone)
  await phone.getByRole('radio', { name: /微信支付/ }).tap()
  await tapTwice(phone, phone.getByRole('dialog').getByRole('button', { name: /^支付 ¥/ }))
  await wait(phone)
  await tapTwice(phone, button(phone, '确认支付'))
  await phone.waitForURL(/subPackageOrder/)
  // The array must match in length as well, so a second payment would fail here.
  expect(await phone.desk('payments')).toMatchObject([{ state: '已支付' }])
})

/** The robot's arm washes. */
async function startArm(phone: Phone) {
  await button(phone, '我的').waitFor()
  await set('3001', 'driver', 'me')
  // Read after the driver was set, because the page opened next needs the order that belongs to
  // the machine.
  const { orderId } = (await phone.desk('machines'))[0]
  await open(phone, `/subPackageAutowash/pages/washA0Serve3/index?orderId=${orderId}&deviceNo=3001`)
  await button(phone, '启动全智能洗车').tap()
  await wait(phone)
  await button(phone, '好的').tap()
  await button(phone, '暂停').waitFor()
}

test('an arm that was paused in a fright stands, however the driver taps on, and washes on later', async () => {
  const phone = await openPhone('/', driver)
  await startArm(phone)
  // The second tap comes a full second later and lands where 暂停 was, whatever button is there by
  // then. The arm must still stand.
  await tapTwice(phone, button(phone, '暂停'), 1000)
  await wait(phone)
  expect(await phone.getByText('已暂停').isVisible()).toBe(true)
  await button(phone, '继续').tap()
  await button(phone, '暂停').waitFor()
})

test('whoever taps on beside two sheets reaches the pause behind them, and nothing there moves the arm on', async () => {
  // the pause is in the middle of this screen
  const phone = await openPhone('/', { ...driver, viewport: { width: 375, height: 660 } })
  await startArm(phone)
  await button(phone, '延长时间').tap()
  await wait(phone)
  await button(phone, /^支付 ¥/).tap()
  await wait(phone)
  // Collects the operator event of each request from here on, so the commands that started the arm
  // are not among them. Requests without one add null, which is filtered out below.
  const commands = new Set<string | null>()
  phone.on('request', request => commands.add(new URL(request.url()).searchParams.get('thirdDeviceOperatorEvent')))
  // The spot is measured once, at the centre of the sheet. 18 pauses make 19 taps over 7.2
  // seconds, so they go on at the same place after the sheets have gone.
  await phone.tapRepeatedly(phone.getByRole('dialog', { name: '选择支付方式' }), Array(18).fill(400))
  await phone.getByText('已暂停').waitFor()
  await wait(phone)
  await button(phone, '延长时间').tap()
  await wait(phone)
  await phone.tapRepeatedly(phone.getByRole('dialog', { name: '延长时间' }), [400, 400, 400])
  const PAUSE = '2'
  // A set keeps one entry however often the pause was sent, while a command to go on would add
  // another value.
  expect([...commands].filter(Boolean)).toEqual([PAUSE])
})

test('whoever taps twice sees each step of a guide, and whoever taps on gets to its end', async () => {
  await openPhone.turn('bays', 'set', { stationId: 3501, option: 'driver', value: 'me' })
  const { orderId } = (await openPhone.desk<{ bays: { orderId: string }[] }>('bays')).bays[0] ?? {}
  const phone = await openPhone('/', driver)
  await open(phone, `/subPackageKestro/pages/selfWash/selfWash?stationId=3501&orderId=${orderId}`)
  const guide = phone.getByRole('dialog', { name: '自助洗车使用引导' })
  await tapTwice(phone, guide)
  await guide.getByText('人离开洗车区后').waitFor()
  await wait(phone)
  // Two pauses make three taps, enough to pass the remaining steps and close the guide.
  await phone.tapRepeatedly(guide, [400, 400])
  await guide.waitFor({ state: 'detached' })
})

test('whoever taps on where 重试 comes again and again gets what it brings', async () => {
  const phone = await openPhone('/', driver)
  // The first three requests fail and later ones reach the sandbox. Nine taps, 600 ms apart, leave
  // room for the retries and for some taps too many.
  await phone.route('**/goods/listToC?*', route => route.abort(), { times: 3 })
  await open(phone, '/subPackageAutowash/pages/washA0/index?deviceNo=3103')
  await phone.tapRepeatedly(button(phone, '加载失败，点击重试'), Array(8).fill(600))
  await phone.getByText('¥15').waitFor()
})

test('quick taps that are meant all count: on a keyboard, and on the way back', async () => {
  const phone = await openPhone('/', driver)
  await button(phone, '扫一扫').waitFor()
  // Two pages are put on top of the start page, so both quick taps on 返回 must count. If one were
  // dropped, the phone would stop at washAttention and never show 扫一扫.
  for (const address of [
    '/subPackageOrder/pages/washAttention',
    '/subPackageAutowash/pages/washA0/index?deviceNo=3103',
  ]) {
    await open(phone, address)
    await wait(phone)
  }
  await button(phone, '车牌第3位').tap()
  const keyboard = phone.getByRole('dialog', { name: '车牌键盘' })
  for (const name of '706') await keyboard.getByRole('button', { name, exact: true }).tap()
  // After 7, 0 and 6 fill places 3 to 5, the two quick taps must fill places 6 and 7. Were one
  // swallowed as a double tap, place 7 would stay empty.
  await tapTwice(phone, keyboard.getByRole('button', { name: '8' }), 150)
  await keyboard.getByRole('button', { name: '完成' }).tap()
  await phone.getByRole('button', { name: '车牌第7位 8' }).waitFor()
  await wait(phone)
  await tapTwice(phone, button(phone, '返回'))
  await button(phone, '扫一扫').waitFor()
})

test('whoever taps on a grey button gets through once it is ready', async () => {
  const phone = await openPhone('/#/subPackageReset/pages/notReset?deviceNo=3301', driver)
  // `tapRepeatedly` asks for a pause only after each tap, so the address is checked anew every
  // time and the tapping ends once the page has changed. At most 40 pauses are given, which is 16
  // seconds.
  function* untilThrough() {
    for (let taps = 0; taps < 40 && phone.url().includes('notReset'); taps++) yield 400
  }
  // The helper `button` would not do here, since it finds no button that is still grey.
  await phone.tapRepeatedly(phone.getByRole('button', { name: /^确认完成/ }), untilThrough())
  expect(phone.url()).not.toContain('notReset')
})
