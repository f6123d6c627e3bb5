import { settings } from '@/constants/settings'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { type Id, sameId } from './records'

interface SessionParts {
  jsessionid?: string
  accessToken?: string
}

/** Counts the changes of the driver: what was asked for by an earlier one must not bring that one back. */
let changes = 0

/** Tells later whether the driver is still the same. */
export function watchDriver() {
  const now = changes
  return () => changes === now
}

/** Nobody and the guest are the same. */
function storedDriver() {
  const userId = getStorage<Id>('w_userid')
  return !userId || sameId(userId, settings.guestUserId) ? '' : String(userId)
}

/** The driver whom this tab serves, from its first login on. All tabs share what the phone stores. */
let served: string | undefined

/** Another tab has changed the driver: what this one shows belongs to the former one. */
export const isOutdated = () => served !== undefined && served !== storedDriver()

/** Notes who holds the phone. A login in the background makes no outdated tab a new one. */
export function keepDriver(userId?: Id) {
  const wasOutdated = isOutdated()
  setStorage('w_userid', userId)
  // a phone that can't store it goes on with whom it finds
  if (!wasOutdated) served = storedDriver()
}

let session = 0

/** Tells the sessions apart: what an earlier one was refused deserves a try in the next. */
export const currentSession = () => session

/** After each login, whoever asked for it. */
export const beginSession = () => {
  session += 1
}

/** The bay, operations and refuelling services have a token of their own. */
export const usesBayToken = (url: string) => /\/(ks|omc|hv\/ext)\//.test(url)

export const isOperators = (url: string) => url.startsWith(`${settings.serviceOrigin}/`)

export function credentials(url: string): Record<string, string> {
  if (!isOperators(url)) return {}
  const bayToken = getStorage('authorizationKestro')
  return {
    accesstoken: getStorage('accessToken') ?? '',
    ...(bayToken && usesBayToken(url) ? { Authorization: bayToken } : {}),
  }
}

export function keepSession({ jsessionid, accessToken }: SessionParts) {
  if (jsessionid && !getStorage('jsessionid')?.includes(jsessionid))
    setStorage('jsessionid', `SHAREJSESSIONID=${jsessionid}`)
  if (accessToken) setStorage('accessToken', accessToken)
}

/** Keeps the session id and the access token that an answer of the operator's service renews. */
export function collectSession(url: string, data: unknown) {
  if (!isOperators(url) || !data || typeof data !== 'object') return
  const { jsessionid, accessToken } = data as SessionParts
  // the camera's token comes under the same name
  const foreign = usesBayToken(url) || url.includes('/iotcard/')
  keepSession({ jsessionid, accessToken: foreign ? undefined : accessToken })
}

/** The driver has changed or left. */
export function endSession() {
  changes += 1
  for (const key of ['jsessionid', 'accessToken', 'authorizationKestro']) removeStorage(key)
}
