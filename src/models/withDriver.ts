import { pages } from '@/constants/pages'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { topPage } from '@/platform/pageStack'
import { newestOnly } from './newestOnly'
import { logInSoon } from './quietLogin'
import { getState } from './storeFactory'

const driver = () => getState().userModel.userInfo.userId
const tap = newestOnly()

/**
 * Does what only a driver can do, and leads a guest to the login. Just after the start nobody knows yet who holds the
 * phone: then it waits for that, unless another page is opened or something else is tapped meanwhile.
 */
export async function withDriver(run: () => void) {
  const isNewest = tap()
  if (driver() === undefined) {
    const page = topPage()?.key
    const endLoading = showLoading()
    await logInSoon().catch(() => undefined)
    endLoading()
    if (topPage()?.key !== page || !isNewest()) return
    if (driver() === undefined) return showToast('网络异常，请重试')
  }
  if (driver()) run()
  else navigateTo(pages.login())
}
