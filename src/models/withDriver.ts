import { pages } from '@/constants/pages'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { pageStack, topPage } from '@/platform/pageStack'
import { newestOnly } from './newestOnly'
import { logInSoon } from './quietLogin'
import { getState } from './storeFactory'

const driver = () => getState().userModel.userInfo.userId
const tap = newestOnly()

/** Goes on when the login leads back to the page; whoever comes back as a guest has changed their mind. */
function goOnAfterLogin(page: number | undefined, run: () => void) {
  const stop = pageStack.subscribe(({ pages: open }) => {
    if (open.at(-1)?.key !== page && open.some(({ key }) => key === page)) return
    stop()
    // by then the page knows its driver
    setTimeout(() => topPage()?.key === page && driver() && run())
  })
}

/**
 * Does what only a driver can do; a guest logs in first. Just after the start nobody knows yet who holds the
 * phone: then it waits for that, unless another page is opened or something else is tapped meanwhile.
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
