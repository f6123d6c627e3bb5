/*
 * Takes the login pages off the page stack after a login and ends on the nearest other page below
 * them, on backPath if it is given, or on the main page if nothing lies below.
 */
import { pages } from '@/constants/pages'
import { navigateBack, redirectTo } from '@/platform/navigation'
import { getCurrentPages, type Page } from '@/platform/pageStack'

const isLoginPage = ({ path }: Page) => path.startsWith('/pages/login/')

export function leaveLogin(backPath?: string) {
  const open = getCurrentPages()
  const last = open.findLastIndex(isLoginPage)
  // Without a login page on the stack nothing happens, even if a backPath was given.
  if (last < 0) return
  const below = open.findLastIndex((page, index) => index < last && !isLoginPage(page))
  const target = backPath || (below < 0 ? pages.main() : '')
  // With one ordinary page under two login pages, below is 0 and delta is 2, which uncovers the
  // ordinary page. With a backPath delta is 1: one login page remains, and redirectTo replaces it.
  // A single login page alone gives 0, so only the redirect happens.
  const delta = open.length - 1 - below - (target ? 1 : 0)
  if (delta) navigateBack({ delta })
  if (target) redirectTo(target)
}
