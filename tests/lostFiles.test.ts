/*
 * Takes files or the network away at chosen moments and checks that the app recovers, by itself or
 * after a tap on 重试. A pattern picks the script or style, a handler aborts, hangs or falsifies it,
 * and `unroute` brings the real file back. Content is looked for inside `#app > section`, because
 * the main page's buttons stand in the document before any script has run and would prove nothing
 * about the app. Tests that break the start begin on a page without the app, so the route is in
 * place before the first request.
 */
import type { Route } from 'playwright-core'
import { expect, test } from 'vitest'
import { type Phone, preparePhones } from './support/phone'
import { serveBroken } from './support/serveBroken'

const openPhone = preparePhones()

const ROBOT = '/subPackageAutowash/pages/washA0/index?deviceNo=3001'

const tap = (phone: Phone, name: string | RegExp) => phone.getByRole('button', { name }).tap()

/** After a gap this short, browsers send no `online` event. */
async function loseNetwork(phone: Phone, milliseconds: number) {
  // The capturing listener on the window stops the event before the app's ordinary listeners get
  // it, so the app has to notice the return of the network in another way. It lasts until the page
  // is loaded anew.
  await phone.evaluate(() => addEventListener('online', event => event.stopImmediatePropagation(), { capture: true }))
  await phone.context().setOffline(true)
  await phone.waitForTimeout(milliseconds)
  await phone.context().setOffline(false)
}

test('a robot that was paid after a moment without network can be paused', async () => {
  const phone = await openPhone(`/#${ROBOT}`, { userId: 20001 })
  await phone.getByRole('button', { name: '支付 ¥25' }).waitFor()
  // the app has begun to fetch its other pages
  await phone.waitForRequest('**/assets/*')
  await loseNetwork(phone, 300)

  await tap(phone, '支付 ¥25')
  await phone.getByRole('radio', { name: '微信支付' }).tap()
  await tap(phone, '确认支付')
  await phone.turn('clock', 'forward', { seconds: 6 })
  await tap(phone, '启动全智能洗车')
  await tap(phone, '好的')
  await phone.getByText('扫描中').waitFor()
  await phone.turn('clock', 'forward', { seconds: 70 })
  await tap(phone, '暂停')
  await phone.getByRole('button', { name: '继续' }).waitFor()
})

const abort = (route: Route) => route.abort()

const GUIDE = '/subPackageOrder/pages/washAttention'
/**
 * The section shows that the app is running; only then does the new hash count as a change of page
 * and not as part of the start.
 */
async function openGuide(phone: Phone) {
  await phone.locator('#app > section').first().waitFor()
  await phone.evaluate(address => {
    location.hash = address
  }, GUIDE)
}

test('a page whose files a short gap has cost comes by itself, and nothing that was typed is lost', async () => {
  const phone = await openPhone('/#/pages/feedback/index', { userId: 20001 })
  await phone.route(/attention\.page/, abort)
  // The app starts again with the route in place, so the guide's files can't have been fetched
  // before.
  await phone.reload()
  await phone.getByRole('textbox').first().fill('泡沫没有冲干净')
  await openGuide(phone)
  await phone.getByRole('heading', { name: '网络异常' }).waitFor()
  await phone.unroute(/attention\.page/)
  // Nothing is tapped between `unroute` and this line, so the page has to come without the
  // driver's help.
  await phone.getByText('查看更多帮助').waitFor()
  await phone.goBack()
  // A reload of the app would have emptied the field, so the text also proves that the recovery
  // did without one.
  expect(await phone.getByRole('textbox').first().inputValue()).toBe('泡沫没有冲干净')
})

/**
 * The request neither fails nor ends, so the app can notice it only by a time limit of its own.
 * The long timeouts below leave room for that.
 */
const hang = () => {}
/**
 * The request succeeds, but with HTML where a script or style was expected, so a check for failed
 * requests alone would miss it.
 */
const answerWithPage = (route: Route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' })

test.each([
  ['lost a script that the main page needs', '/', /\/home-.*\.js/, abort, '目的地洗车'],
  ['lost the styles of all pages', '/', /\/index-.*\.css/, abort, '目的地洗车'],
  ['got a page in place of the styles', '/', /\/index-.*\.css/, answerWithPage, '目的地洗车'],
  ['lost the app itself', '/', /\/index-.*\.js/, abort, '目的地洗车'],
  ["lost a script that a machine's page needs", `/#${ROBOT}`, /\/bay-.*\.js/, abort, '单次洗车20分钟'],
  ["waited for a script of a machine's page in vain", `/#${ROBOT}`, /\/bay-.*\.js/, hang, '单次洗车20分钟'],
])('a start that has %s begins anew', async (_, address, file, lose, content) => {
  const phone = await openPhone('about:blank')
  await phone.route(file, lose)
  await phone.goto(address, { waitUntil: 'commit' })
  await phone.getByText('网络异常').waitFor({ timeout: 30_000 })
  await phone.unroute(file)
  // the app may come by itself before
  tap(phone, '重试').catch(() => undefined)
  // `first` is needed where the text occurs more than once, since a wait on several matches is an
  // error.
  await phone.locator('#app > section').getByText(content).first().waitFor({ timeout: 30_000 })
})

test('a start on a slow line goes on after a tap on 重试, and fetches nothing twice', async () => {
  const phone = await openPhone('about:blank', { ownClock: true })
  let arrive = () => {}
  const arrival = new Promise<void>(resolve => {
    arrive = resolve
  })
  const asked: string[] = []
  await phone.route('**/assets/*', async route => {
    asked.push(route.request().url())
    // The address is added first, so the length is 1 for the first file, which passes. All the
    // others wait for `arrive()`.
    if (asked.length > 1) await arrival
    await route.continue()
  })
  await phone.goto('/')
  // Runs the phone's clock ahead until the start offers 重试, although its files are only slow and
  // not lost.
  await phone.pass(21)
  // Matches an address that ends in a digit and a slash, as the start page does behind a port
  // number. Time thus passes while the retry is asking for that page.
  await phone.route(/\d\/$/, async route => {
    await phone.pass(5)
    await route.continue()
  })
  await tap(phone, '重试')
  // The button is enabled again, so the attempt is over and the list holds whatever it has asked
  // for.
  await phone.getByRole('button', { name: '重试', disabled: false }).waitFor()
  // Keeps an address only if it occurred earlier: a, b, a gives a. An empty result means that the
  // retry left the pending files alone.
  expect(asked.filter((file, index) => asked.indexOf(file) < index)).toEqual([])
  arrive()
  await phone.locator('#app > section').getByText('目的地洗车').waitFor()
})

test.each([
  ['isn’t there any more', { status: 404 }, '应用已更新', '重新打开'],
  [
    'has become the start page',
    { status: 200, contentType: 'text/html', body: '<!doctype html>' },
    '应用已更新',
    '重新打开',
  ],
  ['can’t be had for the moment', { status: 503 }, '网络异常', '重试'],
])('a page whose file %s says so', async (_, answer, title, way) => {
  const phone = await openPhone('about:blank')
  // The answer decides the wording: 404 or HTML in place of the script means an updated app that
  // has to be reopened, while 503 is treated like a network failure.
  await phone.route(/attention\.page/, route => route.fulfill(answer))
  await phone.goto('/')
  await openGuide(phone)
  await phone.getByRole('heading', { name: title }).waitFor()
  await phone.unroute(/attention\.page/)
  await phone.getByRole('button', { name: way }).tap()
  await phone.getByText('查看更多帮助').waitFor()
  // Reopening must lead back to the guide and not to the main page.
  expect(new URL(phone.url()).hash).toBe(`#${GUIDE}`)
})

test('a page that can’t be imported any more comes with the app’s next start', async () => {
  const phone = await openPhone('about:blank')
  // Counts requests for the guide's script: the first passes, the second is aborted, and from the
  // third on they pass again, so a new start can succeed.
  let requests = 0
  // the browser has dropped the file from its cache by the time of the import
  await phone.route(/attention\.page.*js/, route => (++requests === 2 ? route.abort() : route.continue()))
  await phone.goto('/')
  await openGuide(phone)
  await phone.getByRole('heading', { name: '网络异常' }).waitFor()
  await phone.getByRole('button', { name: '重试' }).tap()
  await phone.getByText('查看更多帮助').waitFor()
})

const PAGE = ['text/html', '<!doctype html>'] as const
/**
 * An empty script is valid and loads without an error; it fails only in that it exports nothing.
 */
const EMPTY = ['text/javascript', ''] as const
/**
 * The expression breaks off, so the browser reports a syntax error when it reads the file.
 */
const HALF = ['text/javascript', 'export const answer = ('] as const

test.each([
  ['the app itself', 'a page', '/', /\/index-.*\.js/, PAGE, 'by itself', '目的地洗车'],
  ['the app itself', 'an empty file', '/', /\/index-.*\.js/, EMPTY, 'by itself', '目的地洗车'],
  ['the app itself', 'half a file', `/#${ROBOT}`, /\/index-.*\.js/, HALF, 'by itself', '单次洗车20分钟'],
  ['the first script', 'an empty file', '/', /\/session-.*\.js/, EMPTY, 'by itself', '目的地洗车'],
  ["a later page's script", 'an empty file', `/#${GUIDE}`, /attention\.page.*js/, EMPTY, 'by itself', '查看更多帮助'],
  ["a later page's script", 'half a file', `/#${GUIDE}`, /attention\.page.*js/, HALF, 'with 重试', '查看更多帮助'],
])('the server once sent, for %s, %s, which the browser keeps: the page comes all the same', async (...values) => {
  // The first two values serve only the test's title.
  const [, , address, file, [type, content], way, text] = values
  // An icon from the same server tells its origin without starting the app or filling the
  // browser's cache with its files.
  const phone = await openPhone('/icon.svg')
  const app = await serveBroken(new URL(phone.url()).origin, file, type, content)
  await phone.goto(app + address, { waitUntil: 'commit' })
  // Only the half file of a later page needs a tap; in the other cases the content has to come
  // with no action at all.
  if (way === 'with 重试') await tap(phone, '重试')
  await phone.locator('#app > section').getByText(text).first().waitFor()
})

test('a tab whose driver has changed waits for the network: it only shows what stops a machine', async () => {
  // Makes this driver the one at machine 3301, so that the main page offers the emergency stop.
  await openPhone.turn('machines', 'set', { deviceNo: '3301', option: 'driver', value: 'me' })
  const phone = await openPhone('/', { userId: 20001 })
  const stop = phone.getByRole('button', { name: '紧急停止' })
  await stop.waitFor()
  await phone.context().setOffline(true)
  // A request's address has no hash, so comparing it with the page's address up to `#` finds the
  // app's attempt to reload itself.
  const tried = phone.waitForEvent('requestfailed', request => request.url() === phone.url().split('#')[0])
  await phone.evaluate(() => {
    // as another tab does
    localStorage.setItem('w_userid', '20002')
    document.dispatchEvent(new Event('visibilitychange'))
  })
  await tried
  // `trial` checks that the button can be tapped without stopping the machine. The failed reload
  // must not have taken it off the screen.
  await stop.tap({ trial: true })

  await tap(phone, '排队实况')
  const notice = phone.getByRole('dialog', { name: '网络异常' })
  await notice.getByRole('button', { name: '返回' }).tap()
  // The notice has been closed, so the stop must be within reach again and not covered.
  await stop.tap({ trial: true })
  // a phone that wakes up may find its network at the same moment
  await phone.evaluate(() => addEventListener('online', () => document.dispatchEvent(new Event('visibilitychange'))))
  // Collects page loads only. Both events ask for a reload at the same moment, and together they
  // may cause just one.
  const reloads: string[] = []
  phone.on('request', request => request.isNavigationRequest() && reloads.push(request.url()))
  // Created before the network returns, as the reload may follow at once.
  const loaded = phone.waitForEvent('load')
  await phone.context().setOffline(false)
  await loaded
  await phone.getByText('目的地洗车').first().tap({ trial: true })
  expect(reloads).toHaveLength(1)
})
