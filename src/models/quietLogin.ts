import { wasLost, wasRefused } from '@/api/answer'
import { watchDriver } from '@/api/session'
import { settings } from '@/constants/settings'
import { retryFailed } from '@/platform/retries'
import { getStorage } from '@/platform/storage'
import { inTime } from '@/utils/inTime'
import { getOpenidAndLogin, relogin } from './silentLogin'

async function logInOrAsGuest(sameDriver: () => boolean) {
  try {
    await getOpenidAndLogin()
  } catch (failure) {
    if (!wasRefused(failure) || !sameDriver()) throw failure
    await getOpenidAndLogin({ openId: settings.guestOpenId })
  }
}

/** Begins anew if the driver has changed meanwhile: the answer was about the former one. */
async function logIn(): Promise<void> {
  const sameDriver = watchDriver()
  await logInOrAsGuest(sameDriver).catch(failure => {
    if (sameDriver()) throw failure
    return logIn()
  })
}

/** In milliseconds. An answer that comes later still logs the driver in. */
const LONGEST = 15_000

/** What has failed without the login is loaded again once its answer has come all the same. */
const withinLimit = (login: Promise<unknown>) =>
  inTime(login, LONGEST).catch(failure => {
    login.then(retryFailed, () => undefined)
    // what failed with it isn't asked for again at once: if a second login is refused, the driver becomes a guest
    throw wasLost(failure) ? { errMsg: 'login:fail' } : failure
  })

let running: Promise<unknown> | undefined

/**
 * Logs in the phone's own user, or the shared guest if the service doesn't know the phone. Pages that start together
 * share one login. The time limit lets the next page try again when an answer got lost.
 */
export function logInQuietly() {
  running ??= withinLimit(logIn()).finally(() => {
    running = undefined
  })
  return running
}

const PATIENCE = 6000

export const logInSoon = () => inTime(logInQuietly(), PATIENCE)

/**
 * For a session that has expired or never began. A phone without a stored user may still belong to a driver, so it
 * doesn't log in as the guest.
 */
export const renewSession = (): Promise<unknown> =>
  running || !getStorage('w_userid') ? logInQuietly() : withinLimit(relogin())
