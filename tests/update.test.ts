/*
 * Checks when the app offers a new version, how it is installed, and when the offer has to stay
 * away. Tests put an offer on the sandbox's desk or answer the app's request themselves, then load
 * the page so that the app asks. An offer with status 2 can be closed, one with status 1 can't,
 * and a working machine holds it back.
 */
import { expect, test } from 'vitest'
import { preparePhones } from './support/phone'

const openPhone = preparePhones()

test('a new version is downloaded and installed; refused, it comes back another day', async () => {
  const phone = await openPhone()
  await phone.turn('versions', 'offer', { updateStatus: 2 })
  await phone.reload()
  const dialog = phone.getByRole('dialog', { name: '版本更新' })
  await dialog.getByRole('button', { name: '立即更新' }).tap()
  // While the download runs there is nothing to tap, neither to close the dialog nor to start
  // again.
  expect(await dialog.getByRole('button').count()).toBe(0)
  await dialog.getByRole('button', { name: '立即安装' }).tap()
  await phone.getByText('washcar_9.0.0.apk').waitFor()
  await phone.getByRole('button', { name: '完成' }).tap()

  await dialog.getByRole('button', { name: '关闭' }).tap()
  await dialog.waitFor({ state: 'detached' })
  const requests: string[] = []
  phone.on('request', request => requests.push(request.url()))
  // Waiting starts together with the reload, so a quick answer isn't missed. The list then shows
  // that the app didn't even ask for a version on the day of the refusal.
  await Promise.all([phone.waitForResponse(/getInfoByUUID/), phone.reload()])
  await phone.getByRole('navigation').waitFor()
  expect(requests.filter(address => address.includes('appVersion'))).toEqual([])

  // The app stores its values as JSON, so the day needs its quotes. Any day but today lets the
  // offer return.
  const yesterday = JSON.stringify('2000-01-01')
  await phone.evaluate(day => localStorage.setItem('UPDATE_ClosePopupTime', day), yesterday)
  await phone.reload()
  await dialog.waitFor()
})

test('a shell is offered what is newer than itself, though it shows a newer app', async () => {
  // Starts on an empty page, so that the route is in place before the app first asks. The shell
  // calls itself 1.0, and 1.1 is offered.
  const phone = await openPhone('about:blank', { userAgent: 'Android VdlWashClient/1.0' })
  const data = [{ appVersion: '1.1', updateStatus: 2, downloadUrl: '' }]
  await phone.route('**/sys/appVersion/get*', route => route.fulfill({ json: { code: 200, data } }))
  await phone.goto('/')
  await phone.getByRole('dialog', { name: '版本更新' }).waitFor()
})

test('a forced update can only be followed, and never from an unsafe address', async () => {
  const phone = await openPhone()
  await phone.turn('versions', 'offer', { updateStatus: 1, downloadUrl: 'http://apps.example.com/washcar.apk' })
  await phone.reload()
  const dialog = phone.getByRole('dialog', { name: '版本更新' })
  await dialog.getByRole('button', { name: '立即更新' }).tap()
  await dialog.getByText('下载失败，请重试').waitFor()
  // After the failure the driver can only try again; there is still no button to close the dialog.
  expect(await dialog.getByRole('button').allTextContents()).toEqual(['立即更新'])
  await phone.goBack()
  await dialog.getByRole('button', { name: '立即更新' }).waitFor()

  const show = (page: string) => phone.evaluate(address => location.assign(`#${address}`), page)
  // on this page nothing may cover the button that stops the machine
  await show('/subPackageReset/pages/reset?factoryId=3301')
  await dialog.waitFor({ state: 'detached' })
  await show('/subPackageAutowash/pages/washA0/index?deviceNo=3001')
  await dialog.waitFor()
})

test.each(['/', '/#/subPackageFactory/pages/factoryList/index'])(
  'an app that starts anew at %s during a wash shows a forced update when the machine has stopped',
  async address => {
    const phone = await openPhone('/', { userId: 20001, ownClock: true })
    const drive = (value: string) => phone.turn('machines', 'set', { deviceNo: '3301', option: 'driver', value })
    await drive('me')
    await phone.turn('versions', 'offer', { updateStatus: 1 })
    await phone.goto(address)
    // Going from / to an address that differs only after the # loads no document, so the reload is
    // what starts the app anew.
    await phone.reload()
    const dialog = phone.getByRole('dialog', { name: '版本更新' })
    await phone.pass(12)
    expect(await dialog.count()).toBe(0)
    if (address !== '/') await phone.goBack()
    // A trial checks that the stop button can be reached and isn't covered, without stopping the
    // machine.
    await phone.getByRole('button', { name: '紧急停止' }).tap({ trial: true })
    await drive('nobody')
    await phone.pass(24)
    await dialog.waitFor()
  },
)

test('a service that doesn’t say whether a machine works holds a forced update back for eight seconds', async () => {
  const phone = await openPhone('/', { userId: 20001, ownClock: true })
  await phone.turn('versions', 'offer', { updateStatus: 1 })
  // The handler neither answers nor aborts, so the app's question stays open for the whole test.
  await phone.route('**/washorder/last*', () => {})
  await phone.reload()
  await phone.getByRole('navigation').waitFor()
  // Three steps of four seconds take the phone's clock past the eight.
  await phone.pass(12)
  await phone.getByRole('dialog', { name: '版本更新' }).waitFor()
})
