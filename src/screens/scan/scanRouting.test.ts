/*
 * Drives handleScanResult with whole code texts and checks the page stack and the dialogs it
 * leaves behind. Machine look-ups are answered from a small table, so the rows pass through the
 * real host check and route choice. Accepted codes must replace or cover the scanner; refused ones
 * must leave the stack as it was and show exactly one modal. Stack and dialogs are shared stores,
 * which is why both are refilled before each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { dialogs } from '@/platform/dialogs'
import { createPage, pageStack, topPage } from '@/platform/pageStack'
import { answerCalls } from '../../../tests/support/answers'
import { handleScanResult } from './scanRouting'

const machines: Record<string, object> = {
  3001: { factoryDevice: { stationNum: 9998 }, factoryBusinessA0: { factoryAttributeCode_16: '1' } },
  3101: { factoryDevice: { stationNum: 9999 } },
  3201: { factoryDevice: { stationNum: 9998 } },
  3202: { factoryDevice: { stationNum: 9998 }, deviceWithTypeVO: { machineTypeId: 60 } },
  3301: { factoryDevice: { stationNum: 7 }, deviceWithTypeVO: { machineTypeId: 12 } },
  3401: { factoryDevice: { stationNum: 8 }, deviceWithTypeVO: { machineTypeId: '40' } },
  offline: {},
}

const findMachine = ({ deviceNo }: { deviceNo: string }) => {
  // The throw plays a lost connection, while an unlisted number is answered with null data. The
  // two must end in different messages.
  if (deviceNo === 'offline') throw new Error('no network')
  return { code: 200, data: machines[deviceNo] ?? null }
}

const web = 'https://web.example.com'
// Setting this at import is early enough, because findTarget reads the setting on each call.
settings.webOrigin = web
/**
 * The names follow the order of `partnerCodeHosts`, which `partnerCodes` relies on as well.
 */
const [fuel, card, park] = settings.partnerCodeHosts.map(host => `https://${host}`)

const openPages = () => pageStack.getState().pages.map(({ address }) => address)

beforeEach(() => {
  vi.useFakeTimers()
  answerCalls({ getByDeviceNo: findMachine, getTradeByDeviceNo: { code: 200, data: [] } })
  dialogs.setState({ modals: [], toast: undefined })
  pageStack.setState({ pages: [createPage('/main'), createPage('/scanner')] })
})
afterEach(() => {
  // Timers still waiting are run here, so that none is left to fire during the next test.
  vi.runAllTimers()
})

// 3001 and 3201 share the station number 9998 and differ in the extra attribute, which leads to
// washA0 and washA02. In the `WX_ALT` row, the eight characters `12345678` are skipped and 3301 is
// the machine.
it.each([
  [`${web}/pay/autowash-a0.html?deviceNo=3001`, '/subPackageAutowash/pages/washA0/index?deviceNo=3001'],
  [`${web}/pay/autowash-a0.html?deviceNo=3101`, '/subPackageAutowash/pages/washA0/index?deviceNo=3101'],
  [`${web}/pay/autowash-a0.html?deviceNo=3201`, '/subPackageAutowash/pages/washA02/index?deviceNo=3201'],
  [`${web}/pay/autowash-a02.html?deviceNo=3201&a=1`, '/subPackageAutowash/pages/washA02/index?deviceNo=3201&a=1'],
  [`${web}/pay/autowash.html?factoryId=3301`, '/subPackageNormalWash/pages/startService?factoryId=3301'],
  [`洗车 ${web}/pay/autowash-tunnel.html?factoryId=3401|x`, '/subPackageAutowash/pages/index?factoryId=3401'],
  [`${web}/pay/kestroWash.html?stationId=3501`, '/subPackageKestro/pages/selfWashReady/selfWashReady?stationId=3501'],
  [
    `https://${settings.partnerPageHost}/appointment-pay.html?factoryId=5`,
    '/subPackageNormalWash/pages/startService?factoryId=5',
  ],
  [`${fuel}/?WX_ALT=APPXCJ_XC123456783301`, '/subPackageNormalWash/pages/startService?factoryId=3301&source=third'],
  [`${card}/x?deviceCode=3202`, '/subPackageAutowash/pages/washA02/index?deviceNo=3202'],
  [`${card}/x?deviceCode=3401`, '/subPackageAutowash/pages/index?factoryId=3401&source=third'],
])('opens the page of %s in place of the scanner', async (code, address) => {
  expect(await handleScanResult(code)).toBeUndefined()
  expect(openPages()).toEqual(['/main', address])
})

it('lays a campaign over the scanner', async () => {
  const address = `${web}/active/act-washticket.html?id=1`
  await handleScanResult(address)
  expect(openPages()).toHaveLength(3)
  expect(topPage()?.params).toEqual({ webUrl: address })
})

const unknown = '无法识别，请扫描正确二维码'
const wrong = '您扫描的二维码不正确'

// A foreign host stays unknown even with a known path in its query. A space ends the address, so
// the path behind it isn't seen and the code counts as wrong.
it.each([
  ['6901234567892', unknown],
  [`https://evil.example.com/?to=${web}/pay/autowash.html?factoryId=3301`, unknown],
  [`${web}.evil.example.com/pay/autowash.html?factoryId=3301`, unknown],
  [`${fuel}/?WX_ALT=APPXCJ_XC12345`, unknown],
  [`${web}/ /pay/autowash.html?factoryId=3301`, wrong],
  [`${web}/pay/autowash.html`, wrong],
  [`${web}/pay/autowash-a0.html?deviceNo=nobody`, wrong],
  [`${web}/pay/autowash-a0.html?deviceNo=offline`, '网络异常，请重试'],
  [`${web}/pay/autowash-a0.html?deviceNo=3301`, wrong],
  [`${park}/?factoryNo=3101`, '请扫描洗车机内部二维码'],
])('refuses %s with one message', async (code, message) => {
  expect(await handleScanResult(code)).toBeTruthy()
  expect(openPages()).toEqual(['/main', '/scanner'])
  const { modals, toast } = dialogs.getState()
  expect(modals.map(({ content }) => content)).toEqual([message])
  expect(toast).toBeUndefined()
})

// 3001 would open a page and `nobody` would show a modal, so both kinds of outcome are covered.
it.each(['3001', 'nobody'])('leaves a driver alone who has left during the look-up of %s', async deviceNo => {
  // Not awaited yet: handleScanResult notes the top page synchronously, before the next line
  // changes the stack.
  const done = handleScanResult(`${web}/pay/autowash-a0.html?deviceNo=${deviceNo}`)
  pageStack.setState({ pages: [createPage('/main')] })
  await done
  expect(openPages()).toEqual(['/main'])
  expect(dialogs.getState().modals).toEqual([])
})
