/*
 * Holds codes before a filmed camera and checks where the scanner leads, what it refuses and how
 * it recovers when its reader, the camera or the network fails. The film is set up once for the
 * browser's launch, and calling film with a text changes what the camera shows. Codes for the app
 * carry the origin of the running page, so those tests open a phone before they film. Reports of
 * scans are read back from the recorded analytics calls.
 */
import type { Route } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { prepareCamera } from './support/film'
import { type Phone, preparePhones } from './support/phone'
import { serveBroken } from './support/serveBroken'

const { film, launchArguments } = prepareCamera()
const openPhone = preparePhones(launchArguments)

// Runs before each test, so that a code filmed by one isn't still in view in the next.
beforeEach(() => film())

/**
 * Keeps the status of 'scan' events in order: a call 'event' with the values 'scan' and { status:
 * 'fail' } gives ['fail']. Comparing the whole list thus also catches a double report.
 */
const scanReports = async (phone: Phone) =>
  (await phone.desk<{ call: string; values: [string, { status: string }] }[]>('analytics'))
    .filter(({ call, values }) => call === 'event' && values[0] === 'scan')
    .map(({ values }) => values[1].status)

test('the code of a machine opens its page in place of the scanner', async () => {
  const phone = await openPhone()
  film(`${new URL(phone.url()).origin}/pay/autowash-a0.html?deviceNo=3001`)
  await phone.getByRole('button', { name: '扫一扫' }).tap()
  await phone.waitForURL('**/#/subPackageAutowash/pages/washA0/index?deviceNo=3001')
  await expect.poll(() => scanReports(phone)).toEqual(['success'])
  // One step back reaches the main page, which shows that the scanner left no history entry of its
  // own.
  await phone.goBack()
  await phone.waitForURL('**/#/pages/index/index')
})

test('the scanner opens again after the phone’s clock was put back', async () => {
  const phone = await openPhone('/', { minutesAhead: 35 })
  const button = phone.getByRole('button', { name: '扫一扫' })
  await button.tap()
  await phone.waitForURL('**/scanScreen')
  await phone.goBack()
  // The page began 35 minutes ahead, so a time noted at the first opening now lies in the future.
  await phone.clock.setSystemTime(Date.now())
  await phone.pass(2)
  await button.tap()
  await phone.waitForURL('**/scanScreen')
})

// An aborted request fails at once, while the empty handler leaves it hanging, so that only a time
// limit can notice it.
test.each([
  ['did not arrive', (route: Route) => route.abort()],
  ['hangs', () => {}],
])('a reader that %s at first is fetched again', async (_, lose) => {
  const phone = await openPhone()
  film(`${new URL(phone.url()).origin}/pay/autowash-a0.html?deviceNo=3001`)
  await phone.route('**/codeWorker*', lose, { times: 1 })
  await phone.getByRole('button', { name: '扫一扫' }).tap()
  await phone.waitForURL('**/washA0/index?deviceNo=3001', { timeout: 30_000 })
})

test('a reader of which the browser keeps only a half is fetched again', async () => {
  // Opening an image gives the origin without starting the app there.
  const phone = await openPhone('/icon.svg')
  // The script arrives without an error but breaks off in mid-expression, so it can't be parsed.
  // The filmed code must name the origin returned here, where the app is then opened.
  const app = await serveBroken(new URL(phone.url()).origin, /codeWorker/, 'text/javascript', 'self.onmessage = (')
  film(`${app}/pay/autowash-a0.html?deviceNo=3001`)
  await phone.goto(`${app}/#/pages/scan/scanScreen`)
  await phone.waitForURL('**/washA0/index?deviceNo=3001', { timeout: 30_000 })
})

test('a scanner whose reader the server has no longer says that there is a newer app', async () => {
  const phone = await openPhone()
  // Without times each further fetch gets the 404 too, so trying again can't help.
  await phone.route('**/codeWorker*', route => route.fulfill({ status: 404 }))
  await phone.getByRole('button', { name: '扫一扫' }).tap()
  await phone.getByRole('dialog').filter({ hasText: '应用已更新' }).getByRole('button', { name: '重新打开' }).waitFor()
})

test('a foreign code is refused once, however long it is held there', async () => {
  film('https://example.com/menu')
  const phone = await openPhone('/#/pages/scan/scanScreen', { ownClock: true })
  await phone.getByText('无法识别，请扫描正确二维码').waitFor()
  // The code stays in view all this time, yet there may be one dialog and one report.
  await phone.pass(6)
  expect(await phone.getByRole('dialog').count()).toBe(1)
  expect(await scanReports(phone)).toEqual(['fail'])
})

test('a code whose machine nobody finds in time is refused once, too', async () => {
  const phone = await openPhone('/', { ownClock: true })
  film(`${new URL(phone.url()).origin}/pay/autowash-a0.html?deviceNo=3001`)
  await phone.route('**/getByDeviceNo*', () => {})
  // Waiting for the request before moving the clock makes sure that the 16 seconds run while it is
  // pending.
  const asked = phone.waitForRequest('**/getByDeviceNo*')
  await phone.getByRole('button', { name: '扫一扫' }).tap()
  await asked
  await phone.pass(16)
  await phone.getByText('网络异常，请重试').waitFor()
  await phone.pass(12)
  expect(await phone.getByRole('dialog').count()).toBe(1)
})

test('the camera rests while a campaign lies over the scanner', async () => {
  const phone = await openPhone()
  film(`${new URL(phone.url()).origin}/active/act-washticket.html`)
  // A missing video element counts as not filming, too.
  const filming = () => phone.evaluate(() => !!document.querySelector('video')?.srcObject)
  await phone.getByRole('button', { name: '扫一扫' }).tap()
  await phone.waitForURL('**/#/pages/webview/index*')
  await expect.poll(filming).toBe(false)
  await phone.goBack()
  await expect.poll(filming).toBe(true)
})

test('a refused camera is explained, and works once it is allowed', async () => {
  const phone = await openPhone()
  await phone.evaluate(() => {
    const { mediaDevices } = navigator
    // Bound to its object, because the browser's method throws when called without it.
    const open = mediaDevices.getUserMedia.bind(mediaDevices)
    mediaDevices.getUserMedia = async () => {
      // Puts the real method back before throwing, so just the first call is refused and the retry
      // reaches the camera.
      mediaDevices.getUserMedia = open
      throw new DOMException('', 'NotAllowedError')
    }
    // Opens the scanner after the replacement is in place, so that its first call meets the
    // refusal.
    location.hash = '/pages/scan/scanScreen'
  })
  await phone.getByText('需授权相机权限才能使用扫码功能').waitFor()
  await phone.getByRole('button', { name: '重试' }).tap()
  await phone.getByText('请扫描二维码').waitFor()
  // videoWidth stays 0 until the stream's size is known, so 640 shows that a picture arrives.
  await expect.poll(() => phone.evaluate(() => document.querySelector('video')?.videoWidth)).toBe(640)
})

test('a notification that names the middle tab opens the scanner and keeps the tab', async () => {
  const phone = await openPhone()
  // Leaves the first tab, so that the return from the scanner can show whether the chosen tab was
  // kept.
  await phone.getByRole('button', { name: '我的' }).tap()
  await phone.evaluate(() => {
    const message = { notificationType: 'ManualMessage', data: { uri: '/pages/index/index?index=2' } }
    postMessage(message, location.origin)
  })
  await phone.waitForURL('**/#/pages/scan/scanScreen')
  await phone.goBack()
  await phone.getByText('Hello！').waitFor()
})
