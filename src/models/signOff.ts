import { Analytics } from '@/api/analytics'
import { endSession } from '@/api/session'
import { appEventCenter } from '@/platform/eventCenter'
import { removeStorage } from '@/platform/storage'
import { forgetDriver } from './forgetDriver'
import { mPaaSSetUserId } from './push'
import { forgetLogins } from './silentLogin'
import { getState } from './storeFactory'

/** Parts the phone from the driver, once the service has ended the login. The next login makes a new device id. */
export function signOff() {
  // sent while the session may still count
  mPaaSSetUserId('', getState().userModel.userInfo.phone)
  Analytics.profileSignOff()
  forgetLogins()
  endSession()
  for (const key of ['w_openid', 'w_userid']) removeStorage(key)
  forgetDriver()
  appEventCenter().trigger('logout')
}
