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

function signOff() {
  // the service needs the session for this call, so it comes before the session ends
  mPaaSSetUserId('', getState().userModel.userInfo.phone)
  Analytics.profileSignOff()
  forgetLogins()
  endSession()
  removeStorage('w_openid')
  keepDriver()
  forgetDriver()
  appEventCenter().trigger('logout')
}

/** Returns false and changes nothing on the phone if the service refuses. */
async function endLogin() {
  const answer = await microLogOutApi({ mobile: getState().userModel.userInfo.phone ?? '' })
  if (!succeeded(answer)) {
    // the driver may have changed the number on another phone; the next try then uses the new one
    getDispatch()({ type: 'userModel/getUserInfo' }).catch(() => undefined)
    return false
  }
  signOff()
  return true
}

export const logOut = () =>
  endLogin().catch(failure => {
    // the session is over and the service starts no new one, so there is nothing left to end at the service
    if (!wasRefused(failure)) throw failure
    signOff()
    return true
  })

/** These also go when an account is closed: the driver's last position and notices that the driver has read. */
const TRACES = [
  'w_userlat',
  'w_userlng',
  'Q_CWMini_SupportWashVehicle',
  'Q_CWMini_SupportWashVehicleId',
  'Q_CWMini_SupportWashVehicleUserId',
]

/** The service closes an account when its driver logs out. */
export async function closeAccount() {
  const isClosing = await endLogin()
  if (isClosing) for (const key of TRACES) removeStorage(key)
  return isClosing
}
