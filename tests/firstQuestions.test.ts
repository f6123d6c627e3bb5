import { expect, test } from 'vitest'
import { insist, type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

/** The user of a phone without a driver. */
const GUEST = 0

const ROBOT = '/#/subPackageAutowash/pages/washA0/index?deviceNo=3001'
const BAY = '/#/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501'

/** Opens a page whose scripts wait until the result is called: only its HTML asks the service so far. */
async function openWithoutScripts(phone: Phone, page: string) {
  let letScriptsCome = () => {}
  const scriptsMayCome = new Promise<void>(resolve => {
    letScriptsCome = resolve
  })
  await phone.route('**/assets/*.js', async route => {
    await scriptsMayCome
    await route.continue()
  })
  await phone.goto(page, { waitUntil: 'commit' })
  return letScriptsCome
}

test.each([
  ['a robot', 13, ROBOT, '支付 ¥'],
  ['a robot for a guest', 8, ROBOT, '登录后进行下一步', GUEST],
  ['a timed bay', 8, '/#/subPackageAutowash/pages/washA0/index?deviceNo=3101', '下一步'],
  ['a guided bay', 7, '/#/subPackageAutowash/pages/washA02/index?deviceNo=3201', '下一步'],
  ['a tunnel', 5, '/#/subPackageAutowashTunelMicro/pages/index?factoryId=3401', '下一步'],
  ['a gantry', 7, '/#/subPackageNormalWash/pages/startService?factoryId=3301', '我可以洗'],
  ['a rented bay', 6, BAY, '下一步'],
])(
  'the HTML of %s asks %i questions, and the page takes all answers over',
  async (_, count, page, button, userId = 20001) => {
    // a guest starts for the first time, and has no device id yet
    const phone = await openPhone(userId ? '/' : 'about:blank', { userId })
    // the app ignores early answers after a while, and a busy machine could take longer
    await phone.addInitScript(() => Object.assign(performance, { now: () => 0 }))
    await phone.goto('about:blank')
    const letScriptsCome = await openWithoutScripts(phone, page)
    const questions = () => phone.evaluate(() => [...(window.earlyAnswers ?? [])])
    await expect.poll(async () => (await questions()).length).toBe(count)
    // by their dates the app learns how wrong the phone's clock is
    const answers = await phone.evaluate(() => Promise.all(window.earlyAnswers?.values() ?? []))
    expect(answers.filter(answer => !Number.isFinite(answer?.lead))).toEqual([])

    letScriptsCome()
    await phone.locator('button', { hasText: button }).first().waitFor()
    await expect.poll(async () => (await questions()).filter(([, answer]) => answer)).toEqual([])
  },
)

test.each([
  ['a robot', 13, ROBOT],
  ['a rented bay', 4, BAY],
])('the HTML of %s asks in the words of the app, with the same headers', async (_, count, page) => {
  const phone = await openPhone(page, { userId: 20001 })
  if (page === BAY) await phone.waitForFunction(() => localStorage.getItem('authorizationKestro'))
  await phone.goto('about:blank')
  // the app finds no answers, and asks everything itself
  await phone.addInitScript(() => Object.defineProperty(window, 'earlyAnswers', { set() {} }))
  let asked: Record<string, object> = {}
  phone.on('request', request => {
    if (request.resourceType() !== 'fetch') return
    const headers = request.headers()
    // each login renews it
    const accesstoken = headers.accesstoken ? 'there' : 'missing'
    asked[request.url() + (request.postData() ?? '')] = { ...headers, accesstoken }
  })
  const letScriptsCome = await openWithoutScripts(phone, page)
  await expect.poll(() => Object.keys(asked).length).toBe(count)
  const askedByHtml = asked
  asked = {}
  letScriptsCome()
  const repeated = () => Object.keys(askedByHtml).map(question => asked[question])
  await expect.poll(repeated).toEqual(Object.values(askedByHtml))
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
  const phone = await openPhone(ROBOT, { userId: 20001, ownClock: true })
  await phone.getByText('滨江江南大道站').waitFor()
  await phone.route('**/getInfoByUUID?*', () => undefined)
  // the phone's clock passes so slowly that the app doesn't give up waiting for its login
  await phone.clock.pauseAt(Date.now() + 60_000)
  await phone.reload()
  await insist(() => phone.clock.runFor(100), phone.getByText('滨江江南大道站').waitFor())
})
