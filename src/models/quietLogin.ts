import { wasRefused } from '@/api/answer'
import { watchDriver } from '@/api/session'
import { settings } from '@/constants/settings'
import { getStorage } from '@/platform/storage'
import { inTime } from '@/utils/inTime'
import { getOpenidAndLogin, relogin } from './silentLogin'

async function logIn() {
  const sameDriver = watchDriver()
  try {
    await getOpenidAndLogin()
  } catch (failure) {
    if (!wasRefused(failure)) throw failure
    if (!sameDriver()) return
    await getOpenidAndLogin({ openId: settings.guestOpenId })
  }
}

let running: Promise<void> | undefined

/**
 * Logs in the phone's own user, or the shared guest when the service knows none. Pages that start together share it, but
 * not for longer than an answer may take: a lost one must not hold up the next try.
 */
export function logInQuietly() {
  running ??= inTime(logIn()).finally(() => {
    running = undefined
  })
  return running
}

const PATIENCE = 6000

/** For a driver who waits for it: nobody has to stand in front of a machine for longer. */
export const logInSoon = () => inTime(logInQuietly(), PATIENCE)

/**
 * For a session that has expired, or never begun: then nobody knows yet that this phone's user is a guest. A login that
 * is under way serves as well.
 */
export const renewSession = (): Promise<unknown> =>
  running || !getStorage('w_userid') ? logInQuietly() : inTime(relogin())
