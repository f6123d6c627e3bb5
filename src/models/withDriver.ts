import { endLoading, showLoading, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { topPage } from '@/platform/pageStack'
import { logInSoon } from './quietLogin'
import { getState } from './storeFactory'

const driver = () => getState().userModel.userInfo.userId

/**
 * Does what only a driver can do, and leads a guest to the login. Just after the start nobody knows yet who holds the
 * phone: then it waits for that, unless another page is opened meanwhile.
 */
export async function withDriver(run: () => void) {
  if (driver() === undefined) {
    const page = topPage()?.key
    showLoading()
    await logInSoon().catch(() => undefined)
    endLoading()
    if (topPage()?.key !== page) return
    if (driver() === undefined) return showToast('网络异常，请重试')
  }
  if (driver()) run()
  else navigateTo('/pages/login/login')
}
