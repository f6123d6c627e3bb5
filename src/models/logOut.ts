import { Analytics } from '@/api/analytics'
import { succeeded, wasRefused } from '@/api/answer'
import { endSession, keepDriver } from '@/api/session'
import { microLogOutApi } from '@/api/user'
import { appEventCenter } from '@/platform/eventCenter'
import { removeStorage } from '@/platform/storage'
import { forgetDriver } from './forgetDriver'
import { mPaaSSetUserId } from './push'
import { forgetLogins } from './silentLogin'
import { getDispatch, getState } from './storeFactory'

/** Parts the phone from the driver. The next login makes a new device id. */
function signOff() {
  // sent while the session may still count
  mPaaSSetUserId('', getState().userModel.userInfo.phone)
  Analytics.profileSignOff()
  forgetLogins()
  endSession()
  removeStorage('w_openid')
  keepDriver()
  forgetDriver()
  appEventCenter().trigger('logout')
}

/** Ends the login at the service, then on the phone. Completes with false, and changes nothing, when the service refuses. */
async function endLogin() {
  const answer = await microLogOutApi({ mobile: getState().userModel.userInfo.phone ?? '' })
  if (!succeeded(answer)) {
    // the number may have been changed on another phone: the next try knows it
    getDispatch()({ type: 'userModel/getUserInfo' }).catch(() => undefined)
    return false
  }
  signOff()
  return true
}

export const logOut = () =>
  endLogin().catch(failure => {
    // the session is over, and the service lets this phone begin no other: nothing is left to end there
    if (!wasRefused(failure)) throw failure
    signOff()
    return true
  })

/** Where the driver was last seen, and what they have read about cars that can't be washed, with their id. */
const TRACES = [
  'w_userlat',
  'w_userlng',
  'Q_CWMini_SupportWashVehicle',
  'Q_CWMini_SupportWashVehicleId',
  'Q_CWMini_SupportWashVehicleUserId',
]

/** Applies for the end of the account, which the service takes a log-out for. */
export async function closeAccount() {
  const isClosing = await endLogin()
  if (isClosing) for (const key of TRACES) removeStorage(key)
  return isClosing
}
