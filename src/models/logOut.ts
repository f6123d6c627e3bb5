import { Analytics } from '@/api/analytics'
import { succeeded } from '@/api/answer'
import { endSession } from '@/api/session'
import { microLogOutApi } from '@/api/user'
import { appEventCenter } from '@/platform/eventCenter'
import { removeStorage } from '@/platform/storage'
import { forgetDriver } from './forgetDriver'
import { mPaaSSetUserId } from './push'
import { forgetLogins } from './silentLogin'
import { getState } from './storeFactory'

/** Parts the phone from the driver. The next login makes a new device id. */
function signOff() {
  // sent while the session may still count
  mPaaSSetUserId('', getState().userModel.userInfo.phone)
  Analytics.profileSignOff()
  forgetLogins()
  endSession()
  for (const key of ['w_openid', 'w_userid']) removeStorage(key)
  forgetDriver()
  appEventCenter().trigger('logout')
}

/** Ends the login at the service, then on the phone. Completes with false, and changes nothing, when the service refuses. */
export async function logOut() {
  const answer = await microLogOutApi({ mobile: getState().userModel.userInfo.phone ?? '' })
  if (!succeeded(answer)) return false
  signOff()
  return true
}
