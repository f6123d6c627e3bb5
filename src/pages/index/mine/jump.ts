import { getState } from '@/models/storeFactory'
import { navigateTo, openAddress } from '@/platform/navigation'

export const isSignedIn = () => !!getState().userModel.userInfo.userId

/** Opens a page or a web page; a guest comes to the login page first where the target is for drivers only. */
export function jump(target: string, needsLogin = true) {
  if (needsLogin && !isSignedIn()) navigateTo('/pages/login/login')
  else openAddress(target)
}
