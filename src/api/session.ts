import { settings } from '@/constants/settings'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { type Id, sameId } from './records'

interface SessionParts {
  jsessionid?: string
  accessToken?: string
}

/** All tabs share the driver that the phone stores. A phone without a driver counts as the guest's. */
export function storedDriver() {
  const userId = getStorage<Id>('w_userid')
  return !userId || sameId(userId, settings.guestUserId) ? '' : String(userId)
}

/** False until the next driver logs in, also if the former one has logged out. */
export function hasSuccessor(driver: string) {
  const current = storedDriver()
  return !!driver && !!current && current !== driver
}

/** Counts the changes of the driver in this tab. */
let changes = 0

/** A late answer must not bring back the session of an earlier driver. */
export function watchDriver() {
  const now = changes
  const driver = storedDriver()
  return () => changes === now && driver === storedDriver()
}

/** The driver whom this tab has served since its first login. */
let served: string | undefined

/** Differs from the stored driver once another tab has logged in the next one. */
export const shownDriver = () => served || storedDriver()

/** True if another tab has changed the driver: this tab still shows data of the earlier one. */
export const isOutdated = () => served !== undefined && served !== storedDriver()

/** An outdated tab stays outdated, even if it logs in again in the background. */
export function keepDriver(userId?: Id) {
  const wasOutdated = isOutdated()
  setStorage('w_userid', userId)
  // read back, because a phone with a full storage keeps no driver: then the tab isn't outdated
  if (!wasOutdated) served = storedDriver()
}

let session = 0

/** Tells sessions apart: a request that failed with an expired session can be repeated with the next one. */
export const currentSession = () => session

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

export function collectSession(url: string, data: unknown) {
  if (!isOperators(url) || !data || typeof data !== 'object') return
  const { jsessionid, accessToken } = data as SessionParts
  // in these answers, `accessToken` belongs to the bay or to the camera's platform
  const foreign = usesBayToken(url) || url.includes('/iotcard/')
  keepSession({ jsessionid, accessToken: foreign ? undefined : accessToken })
}

export function endSession() {
  changes += 1
  for (const key of ['jsessionid', 'accessToken', 'authorizationKestro']) removeStorage(key)
}
