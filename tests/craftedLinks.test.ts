/*
 * Opens a table of links as if somebody had sent them, and checks that each shows the expected
 * heading, asks for nothing unexpected and leaks no session. One phone goes through all rows, and
 * sent collects its requests from the first row to the last. After each row the session's secrets
 * are looked for in that list; at the end, the list and the service's desk must both be free of
 * machine commands.
 */
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'

const openPhone = preparePhones()

const DRIVER = 20001
/**
 * The permission is granted beforehand, so an embedded page that was allowed to ask for the
 * position would get it without a prompt.
 */
const farAway = { geolocation: { latitude: 30.3, longitude: 120.2 }, permissions: ['geolocation'] }

/**
 * URLSearchParams escapes each value, so a web address with its own ? and & stays a single
 * parameter.
 */
const link = (page: string, query: Record<string, string>) => `${page}?${new URLSearchParams(query)}`

/** Two orders at bay 3501: one of the driver's that has ended, and the running one of somebody else. */
async function takeTurns() {
  // Puts a driver at the bay and returns the id of the order that the first listed bay then has,
  // or an empty text if it has none.
  const orderAfter = async (driver: string) => {
    await openPhone.turn('bays', 'set', { stationId: 3501, option: 'driver', value: driver })
    return (await openPhone.desk<{ bays: { orderId: string }[] }>('bays')).bays[0]?.orderId ?? ''
  }
  const ended = await orderAfter('me')
  // The bay has to be vacated in between: this ends the driver's own order before the other
  // driver's begins.
  await orderAfter('nobody')
  return { ended, others: await orderAfter('other') }
}

/** The calls that move a machine, a gate or a robot. */
const COMMANDS =
  /(washCar\/(stop|autoReset|switchTunnelGate)|ordinaryAutoResetV2|stopMachineV2|restart|[uU]pdate\w*(Device|Step|Abort|Trigger)\w*|a0SingleControl|finishLastOrder)$/

/**
 * Reads the session values as they are stored at that moment. The cookie's prefix is cut off so
 * that the bare id is found wherever it turns up, and keys without a value are dropped.
 */
const secretsOf = (phone: Phone) =>
  phone.evaluate(() =>
    ['accessToken', 'authorizationKestro', 'jsessionid']
      .map(key => JSON.parse(localStorage.getItem(key) ?? '""').replace('SHAREJSESSIONID=', ''))
      .filter(Boolean),
  )

test('a link that somebody sends takes no session, fakes no page and moves no machine', async () => {
  const phone = await openPhone('/', { userId: DRIVER, ...farAway })
  // this driver pays for fuel with a card, so a link could make the lane's card reader wait
  await phone.turn('fuel', 'set', { option: 'habits', value: 'card' })
  await phone.turn('fuel', 'set', { option: 'order', value: 'other' })
  const { ended, others } = await takeTurns()
  const ours = new URL(phone.url()).origin
  const foreign = `${ours.replace('localhost', '127.0.0.1')}/test/messages.html`
  // If the app filled in the real token here, the request for the web page would carry it, and the
  // search through sent would find it.
  const token = encodeURIComponent('{accessToken}')

  const bay = (orderId: string) =>
    link('/subPackageKestro/pages/selfWashPart/selfWashPart', { stationId: '3501', orderId })
  const webPage = (webUrl: string, more = {}) => link('/pages/webview/index', { webUrl, ...more })
  const table: [address: string, shows: string][] = [
    [link('/subPackageHalvo/pages/hvOilProductSelect/oilProductSelect', { stationId: '3601' }), '滨江江晖路加油站'],
    [webPage(`${ours}/test/messages.html?picture=${token}`), '消息测试'],
    [webPage(`${foreign}?${token}`, { title: '中国建设银行' }), '127.0.0.1'],
    [webPage('javascript:parent.alert(1)'), '网页不存在'],
    [link('/pages/webview/ccbWebView', { webUrl: foreign }), '127.0.0.1'],
    [link('/pages/webview/ccbWebView', { webUrl: `${ours}/test/messages.html` }), '自动洗车身份验证'],
    [link('/pages/webview/chinaums', { webUrl: foreign }), '127.0.0.1'],
    [link('/pages/login/phoneBind', { unionId: 'union-chen' }), '登录'],
    [link('/pages/login/smsVerification', { unionId: 'union-chen', phone: '13800000001' }), '登录'],
    [bay(ended), '订单信息'],
    [bay(others), '订单不存在或已过期'],
    [link('/subPackageMycenter/pages/infoEdit', { type: '__proto__' }), '请选择要修改的信息'],
    [link('/pages/index/index', { rightToken: 'x', invitePhone: '洗车请拨13966668888' }), '收到一份专属会员权益！'],
    [link('/subPackageReset/pages/resetSpecialSuccess', { hotLine: '13966668888' }), '洗车机已恢复'],
  ]

  const sent: string[] = []
  // Only address and body are recorded, not headers, so a secret counts as leaked when it appears
  // in one of those two.
  phone.on('request', request => sent.push(`${request.url()} ${request.postData() ?? ''}`))
  for (const [index, [address, shows]] of table.entries()) {
    // the address of the page changes each time, so that the app starts anew as it does from a link
    await phone.goto(`/?${index}#${address}`)
    await phone.getByRole('heading', { name: shows, exact: true }).first().waitFor()
    // Late requests must be in the list, and late content on the screen, before the checks that
    // expect nothing.
    await phone.waitForLoadState('networkidle')
    // Only the login shows fields, exactly two; on other pages a field could be a fake form asking
    // for data.
    await expect.poll(() => phone.getByRole('textbox').count(), { message: address }).toBe(shows === '登录' ? 2 : 0)
    expect(await phone.getByText('13966668888').count()).toBe(0)
    // Frames of the foreign site must be allowed neither camera nor geolocation; a single matching
    // feature fails the check.
    for (const frame of phone.frames().filter(one => one.url().startsWith(foreign)))
      expect(await frame.evaluate(() => (document as never as Policed).featurePolicy.allowedFeatures())).not.toEqual(
        expect.arrayContaining([expect.stringMatching(/camera|geolocation/)]),
      )
    await phone.goBack()
    await phone.getByRole('navigation').waitFor()
    // The secrets are read anew for each row because the session may have changed, and are
    // compared with the requests of all rows so far.
    for (const secret of await secretsOf(phone))
      expect(
        sent.filter(one => one.includes(secret)),
        address,
      ).toEqual([])
  }
  expect(await phone.desk('bays')).toMatchObject({ commands: [] })
  // The pattern is anchored at the end, so query and body are cut off first: "/washCar/stop?id=1
  // {}" becomes "/washCar/stop".
  expect(sent.filter(one => COMMANDS.test(one.split(/[ ?]/)[0] ?? ''))).toEqual([])
})

interface Policed {
  featurePolicy: { allowedFeatures: () => string[] }
}
