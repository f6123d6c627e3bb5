/*
 * Runs the real request code against a stubbed `fetch` and checks what is sent, how often, and
 * what reaches the caller. A test lays out answers by path with `answerWith`; the stub takes them
 * from `bodies` and notes the requests in `sent`, so counts and order can be read there. Logins
 * are replaced through `connectRequest`: `relogin` for the driver's session and `bayLogin` for the
 * token of the bays. Storage and these records are emptied before each test; tests with waiting
 * times fake the clock and set it back themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { dialogs } from '@/platform/dialogs'
import { getStorage, setStorage } from '@/platform/storage'
import { lotteryApi } from './activities'
import { updateClientDeviceStatusApi } from './bay'
import { get } from './endpoint'
import { type NewRefuelOrder, saveOrderApi, updateStationDeviceOperateStatusApi } from './refuelling'
import { connectRequest, request } from './request'
import { endSession, keepDriver } from './session'
import { createWashorderAPI, getWashorderDetailAPI, getWashorderLastAPI } from './washOrders'

const service = (path: string) => settings.serviceOrigin + path
const expired = { code: 401 }
const good = { code: 200, data: {} }

/** Each address gives its answers in this order; the last one is repeated. */
const bodies = new Map<string, (object | string)[]>()
/**
 * Noted before the answer is given, so a request that fails or hangs is counted too.
 */
const sent: { path: string; headers: Record<string, string>; body?: string }[] = []
const logs: string[] = []
let relogin = vi.fn(async (): Promise<unknown> => undefined)

const answerWith = (path: string, ...answers: (object | string)[]) => bodies.set(path, answers)

beforeEach(() => {
  localStorage.clear()
  bodies.clear()
  sent.length = 0
  logs.length = 0
  relogin = vi.fn(async () => undefined)
  // `relogin` is called through a function, so that a test can assign another one without
  // connecting again.
  connectRequest({ relogin: () => relogin(), logFailure: log => void logs.push(log) })
  vi.stubGlobal(
    'fetch',
    async (address: string, { headers, body }: { headers: Record<string, string>; body?: string }) => {
      const path = address.split('?')[0].replace(/^https?:\/\/[^/]+/, '')
      sent.push({ path, headers, body })
      const list = bodies.get(path) ?? [good]
      const answer = (list.length > 1 ? list.shift() : list[0]) as object
      if (answer instanceof Error) throw answer
      // `httpStatus` and `after` steer the stub and don't get into the body; what is left is sent
      // as JSON, or as it stands if it is a text.
      const {
        httpStatus = 200,
        after,
        ...rest
      }: { httpStatus?: number; after?: Promise<void>; text?: string } = typeof answer === 'string'
        ? { text: answer }
        : answer
      await after
      // `in` and not the value is asked, so that an empty text gives an empty body.
      return new Response('text' in rest ? String(rest.text) : JSON.stringify(rest), { status: httpStatus })
    },
  )
})
afterEach(() => {
  connectRequest({ bayLogin: async () => undefined })
  vi.unstubAllGlobals()
})

test('requests that expire together share one login and are repeated in their order', async () => {
  for (const path of ['/a', '/b', '/c']) answerWith(path, expired, { code: 200, data: path })
  let logIn = () => {}
  relogin = vi.fn(
    () =>
      new Promise<unknown>(resolve => {
        // The login stays open until the test ends it, so that the three requests can all expire
        // while it runs.
        logIn = () => resolve(undefined)
      }),
  )
  const all = Promise.all(['/a', '/b', '/c'].map(path => request(service(path))))
  await vi.waitFor(() => expect(relogin).toHaveBeenCalled())
  logIn()
  expect((await all).map(({ data }) => data)).toEqual(['/a', '/b', '/c'])
  expect(sent.slice(3).map(({ path }) => path)).toEqual(['/a', '/b', '/c'])
  expect(relogin).toHaveBeenCalledOnce()
})

test('many requests to one address that expire together are all repeated after one login', async () => {
  // Each of the four first tries takes one expired answer, so the repeated ones get the good one.
  answerWith('/a', expired, expired, expired, expired, good)
  const answers = await Promise.all([1, 2, 3, 4].map(page => request(service('/a'), { page })))
  expect(answers).toEqual([good, good, good, good])
  expect(relogin).toHaveBeenCalledOnce()
})

test('an answer that comes after the login of another request needs no login of its own', async () => {
  let answerLate = () => {}
  const late = new Promise<void>(resolve => {
    answerLate = resolve
  })
  answerWith('/a', expired, good)
  answerWith('/b', { ...expired, after: late }, good)
  // /b is sent with the old login, but its answer is held back until /a has logged in. The expired
  // answer then speaks of a login that is already replaced, so repeating the request is enough.
  const waiting = request(service('/b'))
  await request(service('/a'))
  answerLate()
  expect(await waiting).toEqual(good)
  expect(relogin).toHaveBeenCalledOnce()
})

test('the third expired answer within five seconds goes to the caller, the next one begins anew', async () => {
  answerWith('/a', expired)
  await expect(request(service('/a'))).rejects.toEqual(expired)
  // Three tries have two logins between them.
  expect(relogin).toHaveBeenCalledTimes(2)
  // Status "-999" counts as expired like code 401. This request succeeds after one more login, so
  // the tries of the failed one aren't counted on.
  answerWith('/a', { status: '-999' }, good)
  await expect(request(service('/a'))).resolves.toEqual(good)
})

test('a failed login fails everybody who waited, and the next expired request logs in again', async () => {
  const refused = { code: 500, msg: '登录失败' }
  relogin = vi.fn(() => Promise.reject(refused))
  answerWith('/a', expired)
  answerWith('/b', expired)
  const outcomes = await Promise.allSettled([request(service('/a')), request(service('/b'))])
  expect(outcomes.map(outcome => outcome.status === 'rejected' && outcome.reason)).toEqual([refused, refused])
  await expect(request(service('/a'))).rejects.toEqual(refused)
  // One login for the two that waited and one for the request after them.
  expect(relogin).toHaveBeenCalledTimes(2)
})

test.each([
  ['once, if the next driver has logged in', '/wash', 1, [20002]],
  ['twice, if the next driver has logged in after the second try', '/draw', 2, [undefined, 20002]],
  ['twice, if the driver has only logged out', '/card', 2, [undefined]],
  ['three times, if the same driver is back', '/goods', 3, [undefined, 20001]],
  ['once at a bay, if the next driver has got the new token', '/ks/wash', 1, [20002]],
])('an order that finds its session expired is sent %s', async (_, path, tries, holders) => {
  setStorage('w_userid', 20001)
  setStorage('authorizationKestro', 'old')
  // `holders` are the ids that the logins leave behind, one login for each expired answer. They
  // are counted here, before `logIn` takes them out. With [undefined, 20002] the first login
  // leaves nobody and the order is repeated; the second brings driver 20002, so a third try isn't
  // made and the caller gets 401.
  answerWith(path, ...holders.map(() => expired), good)
  const logIn = async () => setStorage('w_userid', holders.shift())
  relogin = vi.fn(logIn)
  connectRequest({ bayLogin: logIn })
  const outcome = await request(service(path)).catch(failure => failure)
  expect(sent).toHaveLength(tries)
  expect(outcome.code).toBe(getStorage<number>('w_userid') === 20002 ? 401 : 200)
})

test('an order that has waited for a bay token is not sent with that of the next driver', async () => {
  setStorage('w_userid', 20001)
  // No bay token is stored, so the login comes before the first sending, and the driver changes
  // during it.
  connectRequest({ bayLogin: async () => setStorage('w_userid', 20002) })
  await expect(request(service('/ks/wash'))).rejects.toMatchObject({ code: 401 })
  expect(sent).toEqual([])
})

test('a tab orders nothing with the login of the next driver, who came in another tab, but still stops a machine', async () => {
  keepDriver(20001)
  setStorage('w_userid', 20002)
  await expect(lotteryApi({ activityId: 1 })).rejects.toMatchObject({ code: 401 })
  expect(sent).toEqual([])
  await request(service('/stop'))
  expect(sent).toHaveLength(1)
  setStorage('w_userid', 20001)
  keepDriver()
})

test('a login that is answered "expired" has failed and waits for no other', async () => {
  answerWith('/login', expired)
  await expect(request(service('/login'), {}, 'GET', { isLogin: true })).rejects.toEqual(expired)
  expect(relogin).not.toHaveBeenCalled()
})

test.each([
  ['/user/x', 'fresh'],
  ['/omc/x', 'old'],
  ['/iotcard/x', 'old'],
])('an access token from %s leaves the login with the %s one', async (path, token) => {
  setStorage('accessToken', 'old')
  // The HTTP status is 200, so code 500 in the body doesn't reject these requests, and from /user
  // the token is still taken over.
  answerWith(path, { code: 500, data: { accessToken: 'fresh' } })
  await request(service(path))
  expect(getStorage('accessToken')).toBe(token)
})

test('an answer for a former driver brings no session of theirs back', async () => {
  let answer = () => {}
  const after = new Promise<void>(resolve => {
    answer = resolve
  })
  answerWith('/user/x', { after, code: 200, data: { accessToken: 'former', jsessionid: 'former' } })
  const asked = request(service('/user/x'))
  // The session ends after the request was sent and before its answer comes; only this order shows
  // that the late tokens are dropped.
  endSession()
  answer()
  await asked
  expect(['accessToken', 'jsessionid'].map(key => getStorage(key))).toEqual([undefined, undefined])
})

test('credentials and sessions stay between the app and the operator', async () => {
  setStorage('accessToken', 'mine')
  setStorage('authorizationKestro', 'bay')
  answerWith('/route', { data: { accessToken: 'foreign', jsessionid: 'foreign' } })
  await request('https://maps.example.com/route')
  await request(service('/ks/x'))
  expect(sent[0].headers).not.toHaveProperty('accesstoken')
  expect(sent[1].headers).toMatchObject({ accesstoken: 'mine', Authorization: 'bay' })
  expect(getStorage('accessToken')).toBe('mine')
  expect(getStorage('jsessionid')).toBeUndefined()
})

test.each([
  ['a failure status', '/user/x', { httpStatus: 500, info: '站点维护中' }, '站点维护中', '站点维护中'],
  [
    'a business error of the bays',
    '/ks/ext/x',
    { httpStatus: 400, code: 'E1', message: '被占用' },
    { code: 'E1', message: '被占用' },
    '被占用',
  ],
  ['a missing right', '/user/x', { status: '-9999' }, { status: '-9999' }, '暂无权限'],
  ['an unreadable body', '/user/x', '<html>', { errMsg: 'request:fail unreadable answer', status: 200 }, undefined],
  ['an empty body', '/user/x', '', { errMsg: 'request:fail unreadable answer', status: 200 }, undefined],
])('%s fails with what the caller needs', async (_, path, answer, failure, toast) => {
  // The dialog state outlives a test, so an earlier toast could pass for this one.
  dialogs.setState({ toast: undefined })
  answerWith(path, answer)
  await expect(request(service(path))).rejects.toEqual(failure)
  expect(dialogs.getState().toast?.text).toBe(toast)
})

/** The service has answered quickly before. */
async function fakeTime() {
  await get('/quick')()
  vi.useFakeTimers()
}

// The time is counted from the first request: in the second case two tries of fifteen seconds make
// 30 000.
test.each([
  ['an answer that never comes is waited for fifteen seconds', '/washorder/last', getWashorderLastAPI, 15_000],
  [
    'after that the next one isn’t waited for any longer, since the network may have lost both',
    '/washorder/detail',
    () => getWashorderDetailAPI({ orderId: 1 }).catch(() => getWashorderDetailAPI({ orderId: 1 })),
    30_000,
  ],
  [
    'an order for a minute, since money may have moved',
    '/washorder/create',
    createWashorderAPI as () => Promise<unknown>,
    60_000,
  ],
  [
    'an order for fuel for a minute, since the robot may have begun',
    '/hv/ext/client/order/saveOrder',
    () => saveOrderApi({} as NewRefuelOrder),
    60_000,
  ],
  [
    'a draw for a minute, since its bubbles may be spent',
    '/activity/activityPrizeReceiveRecord/lottery',
    () => lotteryApi({ activityId: 1 }),
    60_000,
  ],
])('%s', async (_, path, ask, longest) => {
  await fakeTime()
  answerWith(path, { after: new Promise<void>(() => {}) })
  const ended = vi.fn()
  ask().catch(ended)
  await vi.advanceTimersByTimeAsync(longest - 1)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(ended).toHaveBeenCalledWith({ errMsg: 'request:fail timeout' })
  vi.useRealTimers()
})

test('a service that needs twenty seconds is heard from the second try on, at every path', async () => {
  await fakeTime()
  const ask = async (path: string) => {
    // The twenty seconds begin here, right before the request, so they are laid out anew for each
    // call.
    answerWith(path, { ...good, after: new Promise(resolve => setTimeout(resolve, 20_000)) })
    const answer = get(path)().catch(failure => failure)
    await vi.advanceTimersByTimeAsync(30_000)
    return answer
  }
  expect(await ask('/a')).toEqual({ errMsg: 'request:fail timeout' })
  expect([await ask('/a'), await ask('/b'), await ask('/a')]).toEqual([good, good, good])
  vi.useRealTimers()
})

test('the log of a failure says what was asked for and why it failed, and nothing of what was sent', async () => {
  answerWith('/gift/x', { httpStatus: 500, msg: '失败', data: { phone: '13811112222' } })
  const data = { encrypt: 'gift-token', invoice: { email: 'lin@example.com' }, birthday: '1990-05-01' }
  await request(service('/gift/x?mobile=13811112222'), data, 'POST').catch(() => undefined)
  // Whole entries are compared, so a value from the data, the query or the answer's `data` would
  // fail the test. Only the outer names of the data are logged: `invoice`, but not `email`.
  expect(logs.map(log => JSON.parse(log))).toEqual([
    {
      url: service('/gift/x'),
      data: ['encrypt', 'invoice', 'birthday'],
      err: { log: '后端异常', res: { status: 500, message: '失败' } },
      headerJson: expect.any(Array),
    },
  ])
})

test('ids too long for a number stay text, prices stay numbers', async () => {
  // The body is given as text, since writing the id as a number in this test would round it: it is
  // above 9007199254740991.
  answerWith('/a', '{"code":200,"data":{"id":1790234567890123456,"price":19.9,"small":42}}')
  const { data } = await request(service('/a'))
  expect(data).toEqual({ id: '1790234567890123456', price: 19.9, small: 42 })
})

test('a bay token that has run out is renewed once for all who need it, and nobody hears of it', async () => {
  dialogs.setState({ toast: undefined })
  setStorage('authorizationKestro', 'old')
  const bayLogin = vi.fn(async () => setStorage('authorizationKestro', 'new'))
  connectRequest({ bayLogin })
  const refused = { httpStatus: 401, code: 401, message: '登录已失效' }
  // The token is refused once by HTTP status and code, and once by the code alone; both lead to
  // the same renewal.
  answerWith('/ks/ext/a', refused, good)
  answerWith('/ks/ext/b', expired, good)
  expect(await Promise.all(['/ks/ext/a', '/ks/ext/b'].map(path => request(service(path))))).toEqual([good, good])
  expect(bayLogin).toHaveBeenCalledOnce()
  expect(relogin).not.toHaveBeenCalled()
  expect(sent.at(-1)?.headers.Authorization).toBe('new')
  expect(dialogs.getState().toast).toBeUndefined()

  answerWith('/ks/ext/c', refused)
  await expect(request(service('/ks/ext/c'))).rejects.toMatchObject({ code: 401 })
  // /ks/ext/c is refused with the new token as well. It gets one renewal, the second in this test,
  // and then fails.
  expect(bayLogin).toHaveBeenCalledTimes(2)
})

test('a bay service that refuses an old token in its own way is asked again with a new one, once a minute', async () => {
  vi.useFakeTimers()
  setStorage('authorizationKestro', 'old')
  const bayLogin = vi.fn(async () => setStorage('authorizationKestro', 'new'))
  connectRequest({ bayLogin })
  const refused = { httpStatus: 403, code: 'E7', message: '无权访问' }
  async function ask(method: 'GET' | 'POST', ...answers: object[]) {
    answerWith('/ks/ext/a', ...answers)
    const { code } = await request<{ code: unknown }>(service('/ks/ext/a'), {}, method).catch(failure => failure)
    // The second number counts the bay logins since the test began, not those of this call.
    return [code, bayLogin.mock.calls.length]
  }
  expect(await ask('GET', expired, good)).toEqual([200, 1])
  // The last renewal was just now, so the refusal goes to the caller without a login.
  expect(await ask('GET', refused, good)).toEqual(['E7', 1])
  await vi.advanceTimersByTimeAsync(60_000)
  // The minute is over, but a POST isn't repeated for such a refusal.
  expect(await ask('POST', refused, good)).toEqual(['E7', 1])
  expect(await ask('GET', refused, good)).toEqual([200, 2])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await ask('GET', { httpStatus: 403, text: '' }, good)).toEqual([200, 3])

  await vi.advanceTimersByTimeAsync(60_000)
  // A login that the network has lost doesn't start the minute, so the next refusal tries again at
  // once. One that was answered with 502 does start it, and the count stays at 5. The caller gets
  // the refusal E7 and not the failure of the login.
  bayLogin.mockRejectedValue({ errMsg: 'request:fail' })
  expect(await ask('GET', { code: 'E7' })).toEqual(['E7', 4])
  bayLogin.mockRejectedValue({ errMsg: 'request:fail unreadable answer', status: 502 })
  expect(await ask('GET', refused)).toEqual(['E7', 5])
  expect(await ask('GET', refused)).toEqual(['E7', 5])
  vi.useRealTimers()
})

const here = { stationId: 1, sourceLongitude: 0, sourceLatitude: 0 }
const tellBay = (deviceOperatorEvent: string) => updateClientDeviceStatusApi({ ...here, deviceOperatorEvent })
const stopRobot = () => updateStationDeviceOperateStatusApi({ ...here, deviceOperateStatus: '2' })
const seconds = (count: number) => new Promise<void>(resolve => setTimeout(resolve, count * 1000))

interface Stop {
  what: string
  times: number
  tell?: () => Promise<unknown>
  /**
   * A function, because `seconds` has to set its timer after the test has faked the clock.
   */
  answer?: () => object
  bayLogin?: () => Promise<unknown>
}

// A pause or stop that is refused at once is sent again after a new login. It stays at one sending
// where it may have arrived, where the refusal comes only after five seconds, and where the arm
// was continued meanwhile, since a late pause would halt it again.
test.each<Stop>([
  { what: 'a refused pause', times: 2 },
  { what: 'a refused stop of a refuelling robot', times: 2, tell: stopRobot },
  { what: 'a refused pause whose new login takes long', times: 2, bayLogin: () => seconds(7) },
  { what: 'a refused reset', times: 1, tell: () => tellBay('3') },
  { what: 'a pause that the network has lost', times: 1, answer: () => new Error('lost') },
  { what: 'a pause that a gateway has lost', times: 1, answer: () => ({ httpStatus: 504, text: '' }) },
  { what: 'a pause that is refused late', times: 1, answer: () => ({ httpStatus: 403, after: seconds(5) }) },
  { what: 'a refused pause of an arm that was continued since', times: 1, bayLogin: () => tellBay('1') },
])('$what is sent so many times: $times', async ({ times, tell = () => tellBay('2'), answer, bayLogin }) => {
  vi.useFakeTimers()
  setStorage('authorizationKestro', 'taken')
  connectRequest({ bayLogin: bayLogin ?? (async () => setStorage('authorizationKestro', 'new')) })
  const refusal = answer?.() ?? { httpStatus: 403, message: '无权访问' }
  answerWith('/ks/ext/client/device/updateClientDeviceStatus', refusal, good)
  answerWith('/hv/ext/client/station/updateStationDeviceOperateStatus', refusal, good)
  tell().catch(() => undefined)
  // Ten seconds cover the slowest cases, a login of seven and a refusal after five.
  await vi.advanceTimersByTimeAsync(10_000)
  // The command to continue that the last case sends holds "1" in quotes and isn't counted. The
  // station id is the number 1, without quotes, so it doesn't hide the other commands.
  expect(sent.filter(({ body }) => !body?.includes('"1"'))).toHaveLength(times)
  vi.useRealTimers()
})
