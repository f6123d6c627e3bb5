import { isInteger, parse } from 'lossless-json'
import { showToast } from '@/platform/dialogs'
import { getStorage } from '@/platform/storage'
import { inShortTime, inTime, TIME_TO_HALT } from '@/utils/inTime'
import { type Answer, lacksPermission, loginExpired, messageOf, succeeded } from './answer'
import { type Reply, takeEarlyAnswer } from './earlyAnswers'
import { createExpiryWindows } from './expiryWindows'
import { failureLog } from './failureLog'
import { compareClocks } from './phoneTime'
import {
  beginSession,
  collectSession,
  credentials,
  currentSession,
  hasSuccessor,
  isOperators,
  shownDriver,
  storedDriver,
  usesBayToken,
  watchDriver,
} from './session'

export type Method = 'GET' | 'POST' | 'postFormData'

export interface RequestOptions {
  /** The caller itself tells the driver about a failure status. */
  hiddenErrToast?: boolean
  /**
   * The request is a login. If the answer says that the session has expired, the login has failed and isn't repeated.
   * Its new session is stored only when the app accepts the login.
   */
  isLogin?: boolean
  /** The driver on the screen pays for it, and not the next one, whom another tab may have logged in meanwhile. */
  isOrder?: boolean
  /** In this field of a command, "2" stops the machine. When that is refused, it is sent once more. */
  stopField?: string
  /** Fails when the caller has waited long enough for the answer. */
  limit?: typeof inAMinute
}

const TIMEOUT = 60_000
export const inAMinute = <Value>(answer: Promise<Value>) => inTime(answer, TIMEOUT)

const DRIVER_CHANGED = { code: 401, msg: '登录账号已更换' }

const fromAbove = {
  relogin: (): Promise<unknown> => Promise.reject(new Error('no login')),
  bayLogin: (): Promise<unknown> => Promise.reject(new Error('no login')),
  logFailure: (_log: string) => {},
}

/** Login and analytics are on higher floors, which this module can't import: the app passes them in at its start. */
export const connectRequest = (parts: Partial<typeof fromAbove>) => Object.assign(fromAbove, parts)

const windows = createExpiryWindows()
let login: Promise<unknown> | undefined

/** All requests that find the session expired share one login. */
function logInAgain() {
  login ??= fromAbove.relogin().finally(() => {
    login = undefined
    beginSession()
  })
  return login
}

let bayLogin: Promise<unknown> | undefined

/** A login that was refused or too slow counts, too; one that the network has lost doesn't. */
let lastBayLogin = Number.NEGATIVE_INFINITY
const hasFreshBayToken = () => performance.now() - lastBayLogin < 60_000

/** Never fails: without a new token, the service's next answer says what is wrong. */
function renewBayToken() {
  const note = (failure?: { errMsg?: string; status?: number }) => {
    if (!failure?.errMsg || failure.status) lastBayLogin = performance.now()
  }
  bayLogin ??= inShortTime(fromAbove.bayLogin())
    .then(() => note(), note)
    .finally(() => {
      bayLogin = undefined
    })
  return bayLogin
}

/** In milliseconds. A machine moves on meanwhile. */
const TOKEN_FOR_STOP = 3000

/** Everything that the bay services were told to do, except to stop. */
let commands = 0

// an id that is too long for a JavaScript number stays text
const readNumber = (text: string) => (isInteger(text) && !Number.isSafeInteger(Number(text)) ? text : Number(text))

const toPairs = (data: object) =>
  Object.entries(data)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&')

function addressOf(url: string, data: object, method: Method) {
  const query = method === 'GET' ? toPairs(data) : ''
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}

function bodyOf(data: object, method: Method) {
  if (method === 'GET') return undefined
  if (data instanceof FormData) return data
  return method === 'postFormData' ? toPairs(data) : JSON.stringify(data)
}

function headersOf(data: object, method: Method): Record<string, string> {
  // the browser sets the content type of a form with files
  if (method === 'GET' || data instanceof FormData) return {}
  return { 'content-type': method === 'postFormData' ? 'application/x-www-form-urlencoded' : 'application/json' }
}

async function send(
  url: string,
  data: object,
  method: Method,
  headers: Record<string, string>,
  limit = inAMinute,
): Promise<Reply> {
  const address = addressOf(url, data, method)
  const body = bodyOf(data, method)
  async function ask() {
    const response = await fetch(address, {
      method: method === 'postFormData' ? 'POST' : method,
      headers: { ...headers, ...credentials(url) },
      body,
      credentials: isOperators(url) ? 'include' : 'omit',
      // with the browser's cache, a repeated request would wait for the answer to an earlier one that got lost
      cache: 'no-store',
      signal: AbortSignal.timeout(TIMEOUT),
    })
    const lead = Date.now() - Date.parse(response.headers.get('date') ?? '')
    return { status: response.status, ok: response.ok, lead, text: await response.text() }
  }
  const early = takeEarlyAnswer(address + (body ?? ''))
  // asked at once: a driver who logs out takes the session along
  const answer = early ? early.then(reply => reply ?? ask()) : ask()
  try {
    // ends the waiting, not the request: a command may still have to reach its machine
    const reply = await limit(answer)
    if (isOperators(url)) compareClocks(reply.lead)
    return reply
  } catch (error) {
    const { name, message } = error as Error
    throw { errMsg: name === 'TimeoutError' ? 'request:fail timeout' : `request:fail ${message}` }
  }
}

function read({ text }: Reply) {
  try {
    return parse(text, undefined, readNumber) as Answer
  } catch {
    return undefined
  }
}

/** Also resolves if the service refuses: the caller has to check the body. An expired login is renewed here. */
export async function request<Body = Answer>(
  url: string,
  data: object = {},
  method: Method = 'GET',
  options: RequestOptions = {},
): Promise<Body> {
  const needsBayToken = isOperators(url) && usesBayToken(url) && !options.isLogin
  const bayToken = () => getStorage('authorizationKestro')
  // the driver of the first try pays for what it orders
  const driver = options.isOrder ? shownDriver() : storedDriver()

  const isStop = Reflect.get(data, options.stopField ?? '') === '2'
  if (needsBayToken && method !== 'GET' && !isStop) commands += 1
  const lastCommand = commands
  const began = performance.now()

  async function attempt(hasNewToken = false): Promise<Body> {
    if (needsBayToken && !bayToken()) await renewBayToken()
    if (hasSuccessor(driver)) throw DRIVER_CHANGED
    const sentToken = bayToken()
    const headers = headersOf(data, method)
    const sameDriver = watchDriver()
    const session = currentSession()
    const log = (err: object) => fromAbove.logFailure(failureLog(url, data, err, headers))
    function fail(failure: object): never {
      log(failure)
      throw failure
    }

    const reply = await send(url, data, method, headers, options.limit).catch(fail)
    const { status, ok } = reply
    const body = read(reply)

    if (needsBayToken && !hasNewToken) {
      const isLatest = bayToken() === sentToken
      const isExpired = status === 401 || loginExpired(body)
      const isRefused = !(ok && succeeded(body))
      // these services may refuse an old token in any way; what only asks can be repeated on such a guess
      const mayBeExpired = method === 'GET' && isRefused && !(isLatest && hasFreshBayToken())
      if (isExpired || mayBeExpired) {
        if (isLatest) await renewBayToken()
        return attempt(true)
      }
      // the driver's other phone may have taken the newest token, too; a gateway's own answer is no refusal
      if (isStop && isRefused && (body || status < 500)) {
        if (isLatest) await inTime(renewBayToken(), TOKEN_FOR_STOP).catch(() => undefined)
        // a later stop would halt a machine that the driver has continued
        if (commands === lastCommand && performance.now() - began < TIME_TO_HALT) return attempt(true)
      }
    }
    if (body === undefined) fail({ errMsg: 'request:fail unreadable answer', status })
    if (!ok) {
      const message = messageOf(body)
      if (!options.hiddenErrToast) showToast(message)
      log({ log: '后端异常', res: { status, message } })
      throw url.includes('/ks/ext/') ? body : message
    }
    if (loginExpired(body)) {
      if (options.isLogin) throw body
      // if another login has succeeded meanwhile, the request is repeated with its session first
      if (session === currentSession()) {
        if (!windows.allows(url, session)) throw body
        await logInAgain()
      }
      return attempt(hasNewToken)
    }
    windows.clear(url)
    if (lacksPermission(body)) {
      showToast('暂无权限')
      throw body
    }
    if (!options.isLogin && sameDriver()) collectSession(url, body?.data)
    return body as Body
  }
  return attempt()
}
