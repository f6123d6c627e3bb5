import { pages } from '@/constants/pages'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { pageStack, topPage } from '@/platform/pageStack'
import { newestOnly } from './newestOnly'
import { logInSoon } from './quietLogin'
import { getState } from './storeFactory'

const driver = () => getState().userModel.userInfo.userId
const tap = newestOnly()

/** Runs after the login has led back to the page, unless the driver came back without logging in. */
function goOnAfterLogin(page: number | undefined, run: () => void) {
  const stop = pageStack.subscribe(({ pages: open }) => {
    if (open.at(-1)?.key !== page && open.some(({ key }) => key === page)) return
    stop()
    // the page gets to know its driver only after this change
    setTimeout(() => topPage()?.key === page && driver() && run())
  })
}

/**
 * Runs something that only drivers can do; guests log in first. Just after the start the app doesn't know yet whether
 * there is a driver. It waits for that, and gives up if the driver opens another page or taps something else meanwhile.
 */
export async function withDriver(run: () => void) {
  const isNewest = tap()
  const page = topPage()?.key
  if (driver() === undefined) {
    const endLoading = showLoading()
    await logInSoon().catch(() => undefined)
    endLoading()
    if (topPage()?.key !== page || !isNewest()) return
    if (driver() === undefined) return showToast('网络异常，请重试')
  }
  if (driver()) return run()
  navigateTo(pages.login())
  goOnAfterLogin(page, () => isNewest() && run())
}
