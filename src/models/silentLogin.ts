import { getOpenId } from '@/api/analytics'
import { succeeded } from '@/api/answer'
import { type LoginResult, microGetInfoByUUIDApi } from '@/api/login'
import { type Id, sameId } from '@/api/records'
import { beginSession, endSession, keepDriver, keepSession, storedDriver } from '@/api/session'
import { settings } from '@/constants/settings'
import { getStorage, setStorage } from '@/platform/storage'
import { generateUuidV4 } from '@/utils/uuid'
import { forgetDriver } from './forgetDriver'
import { getDispatch } from './storeFactory'

interface SilentLoginOptions {
  openId?: string
}

interface AcceptOptions {
  /** The driver has asked for this login, so it replaces all logins that run in the background. */
  byDriver?: boolean
}

/** Logins are numbered in the order in which they begin. An answer to a login up to number `outdated` is ignored. */
let begun = 0
let outdated = 0
let latest: LoginResult | undefined

function changeDriver(userId: Id) {
  const former = getStorage<Id>('w_userid')
  if (sameId(former, userId)) return
  endSession()
  if (former && !sameId(former, settings.guestUserId)) forgetDriver()
}

/** Every login has to start here, so that the answer to an older one can't replace the user of a newer one. */
export function beginLogin() {
  const number = ++begun
  const former = storedDriver()
  return {
    accept(data: LoginResult, { byDriver = false }: AcceptOptions = {}): LoginResult {
      // another tab may have logged the driver out meanwhile, or the next one in
      const isCurrent = byDriver || [former, String(data.userInfo.userId)].includes(storedDriver())
      if (number > outdated && isCurrent) {
        outdated = byDriver ? begun : number
        latest = data
        changeDriver(data.userInfo.userId)
        keepSession(data)
        beginSession()
        keepDriver(data.userInfo.userId)
        getDispatch()({ type: 'userModel/updateUserInfo', payload: { userInfo: data.userInfo } })
      }
      if (!latest) throw new Error('logged out meanwhile')
      return latest
    },
  }
}

/** Logins that are still running must not bring the user back after a log-out. */
export function forgetLogins() {
  outdated = begun
  latest = undefined
}

export function keepDeviceId() {
  const known = getOpenId()
  if (known) return known
  const made = generateUuidV4()
  setStorage('w_openid', made)
  return made
}

export async function getOpenidAndLogin({ openId }: SilentLoginOptions = {}) {
  const login = beginLogin()
  const answer = await microGetInfoByUUIDApi({ uuid: openId || keepDeviceId() })
  if (!succeeded(answer) || !answer.data) throw answer
  return login.accept(answer.data)
}

export async function relogin() {
  const userId = getStorage<Id>('w_userid')
  const guest = !userId || sameId(userId, settings.guestUserId)
  const result = await getOpenidAndLogin(guest ? { openId: settings.guestOpenId } : {})
  if (!result.jsessionid) throw result
}
