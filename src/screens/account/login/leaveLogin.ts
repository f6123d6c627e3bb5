import { navigateBack, redirectTo } from '@/platform/navigation'
import { getCurrentPages, MAIN_PAGE, type Page } from '@/platform/pageStack'

const isLoginPage = ({ path }: Page) => path.startsWith('/pages/login/')

/** Closes the login pages, unless the driver has left them already; the page below goes on, or the named one opens. */
export function leaveLogin(backPath?: string) {
  const pages = getCurrentPages()
  const last = pages.findLastIndex(isLoginPage)
  if (last < 0) return
  const below = pages.findLastIndex((page, index) => index < last && !isLoginPage(page))
  const target = backPath || (below < 0 ? MAIN_PAGE : '')
  const delta = pages.length - 1 - below - (target ? 1 : 0)
  if (delta) navigateBack({ delta })
  if (target) redirectTo(target)
}
