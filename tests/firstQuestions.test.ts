import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'

const openPhone = preparePhones()

/** The user of a phone without a driver. */
const GUEST = 0

const ROBOT = '/#/subPackageAutowash/pages/washA0/index?deviceNo=3001'
const BAY = '/#/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501'

test.each([
  ['a robot', ROBOT, '支付 ¥'],
  ['a robot for a guest', ROBOT, '登录后进行下一步', GUEST],
  ['a timed bay', '/#/subPackageAutowash/pages/washA0/index?deviceNo=3101', '下一步'],
  ['a guided bay', '/#/subPackageAutowash/pages/washA02/index?deviceNo=3201', '下一步'],
  ['a tunnel', '/#/subPackageAutowashTunelMicro/pages/index?factoryId=3401', '下一步'],
  ['a gantry', '/#/subPackageNormalWash/pages/startService?factoryId=3301', '我可以洗'],
  ['a rented bay', BAY, '下一步'],
])('the page of %s takes over whatever its HTML has asked the service', async (_, page, button, userId = 20001) => {
  const phone = await openPhone(page, { userId })
  // the app ignores early answers after a while, and a busy machine could take longer
  await phone.addInitScript(() => Object.assign(performance, { now: () => 0 }))
  await phone.reload()
  await phone.locator('button', { hasText: button }).first().waitFor()
  const questions = () => phone.evaluate(() => [...(window.earlyAnswers ?? [])])
  expect((await questions()).length).toBeGreaterThan(3)
  await expect.poll(async () => (await questions()).filter(([, answer]) => answer)).toEqual([])
})

test('a phone that has changed hands is told nothing of the bay that its former driver rents', async () => {
  const phone = await openPhone(BAY, { userId: 20001 })
  await phone.waitForFunction(() => localStorage.getItem('authorizationKestro'))
  const uuid = await phone.evaluate(() => JSON.parse(localStorage.getItem('w_openid') ?? '""'))
  await phone.turn('users', 'bind', { uuid, userId: '20002' })
  await phone.turn('bays', 'set', { stationId: 3501, option: 'driver', value: 'me' })
  const found: unknown[] = []
  phone.on('response', async answer => {
    if (answer.url().includes('getUserAvailableOrderInfo')) found.push((await answer.json()).data)
  })
  await phone.reload()
  await expect.poll(() => found.length).toBeGreaterThan(0)
  expect(found.filter(Boolean)).toEqual([])
})

test('a login without an answer holds up nothing that the phone can ask in its last session', async () => {
  const phone = await openPhone(ROBOT, { userId: 20001 })
  await phone.getByText('滨江江南大道站').waitFor()
  await phone.route('**/getInfoByUUID?*', () => undefined)
  await phone.reload()
  await phone.getByText('滨江江南大道站').waitFor({ timeout: 5000 })
})
