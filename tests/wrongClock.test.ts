/*
 * Gives phones a clock that is wrong by `minutesAhead` and checks that start, countdown and alarm
 * still follow the real time. The tests move the sandbox's clock with `turn` and then read what
 * the phone shows or where it goes.
 */
import { expect, test } from 'vitest'
import { getDateFormat } from '../src/utils/dates'
import { payByWallet } from './support/gantryOrder'
import { atMachine, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
const GANTRY = { deviceNo: '3301' }

const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()

test('a machine that is about to start hasn’t failed, though the phone’s clock says that its time is over', async () => {
  await openPhone.turn('machines', 'set', { ...GANTRY, option: 'parking', value: 'parked' })
  const phone = await openPhone('/#/subPackageNormalWash/pages/washSure/index?factoryId=3301&modeId=329', {
    userId: DRIVER,
    minutesAhead: 9,
    ...atMachine,
  })
  await payByWallet(phone)
  // The pattern accepts both outcomes, so a false failure is reported at once as a wrong text and
  // not as a timeout.
  expect(await phone.getByText(/^(洗车机启动中|启动失败)$/).innerText()).toBe('洗车机启动中')
  await phone.turn('clock', 'forward', { seconds: 20 })
  await phone.waitForURL('**/subPackageOrder/pages/index?**')
})

test.each([35, -35])(
  'a phone that is %i minutes ahead counts down the time that its driver has rented',
  async minutesAhead => {
    const phone = await openPhone('/#/subPackageKestro/pages/selfWashConfirm/selfWashConfirm?stationId=3501', {
      userId: DRIVER,
      minutesAhead,
      ...atMachine,
    })
    await tap(phone, '同意《服务协议》')
    await tap(phone, '开始使用')
    await tap(phone, '确认支付')
    // The half hour is shorter than the error of 35 minutes: counted by the phone's own clock, it
    // would be over on one phone and show about 65 minutes on the other.
    const left = phone.getByText(/^00:(29|30):/)
    await left.waitFor()
    // its network sets the phone's clock right
    await phone.clock.setSystemTime(Date.now())
    await phone.pass(8)
    await left.waitFor()
    expect(await phone.getByText('已用完').count()).toBe(0)
  },
)

test('a scan finds the wash that runs, with its real time and its alarm, on a phone that is an hour ahead', async () => {
  const phone = await openPhone('/', { userId: DRIVER, minutesAhead: 60, ...atMachine })
  // Taken from the right clock and cut at the hour, so a start time read from the phone's clock
  // would show the next hour.
  const begun = getDateFormat(Date.now(), 'Y-M-D H:')
  await openPhone.turn('machines', 'set', { ...GANTRY, option: 'driver', value: 'me' })
  // Leaving for another path makes the next `goto` load the app anew; a change of hash alone would
  // not.
  await phone.goto('/404')
  await phone.goto('/#/subPackageAutowash/pages/index?factoryId=3401')
  await phone.waitForURL('**/subPackageOrder/pages/index?**')
  await phone.getByText(begun).waitFor()
  await phone.turn('runningWashes', 'alarm', { recovers: 'staff' })
  await phone.turn('clock', 'forward', { seconds: 6 })
  await phone.getByRole('dialog', { name: '洗车机碰撞报警' }).waitFor()
})
