import { pages } from '@/constants/pages'
import type { Query } from '@/utils/query'
import { changeTopPage, getCurrentPages, openAboveFirst, openPage, popPages, replacePage } from './pageStack'

const REPEAT = 500
const DEEPEST = 8

export type Target = string | { url: string }

/** Ignores a second tap that would open the same address again. */
function guardRepeats<More extends unknown[]>(open: (address: string, ...more: More) => void) {
  let last = ''
  let reset: ReturnType<typeof setTimeout>
  return (address: string, ...more: More) => {
    clearTimeout(reset)
    reset = setTimeout(() => {
      last = ''
    }, REPEAT)
    if (!address || address === last) return
    last = address
    open(address, ...more)
  }
}

const urlOf = (target: Target) => (typeof target === 'string' ? target : target.url)

const navigate = guardRepeats(address => (getCurrentPages().length > DEEPEST ? replacePage : openPage)(address))
const redirect = guardRepeats(replacePage)

export const navigateTo = (target: Target) => navigate(urlOf(target))
export const redirectTo = (target: Target) => redirect(urlOf(target))
export const navigateBack = ({ delta }: { delta?: number } = {}) => popPages(delta || 1)

export function backTo(address: string) {
  if (getCurrentPages().at(-2)?.path === address.split('?')[0]) popPages(1)
  else redirectTo(address)
}

export const reLaunch = (target: Target) => (getCurrentPages().length > 1 ? openAboveFirst : replacePage)(urlOf(target))

export const navigateToWeb = guardRepeats((webUrl, query?: Query) => {
  openPage(pages.web({ ...query, webUrl }))
  // on pages of other websites the title in the address is ignored, because anybody may have written it
  if (query?.title) setNavigationBarTitle({ title: String(query.title) })
})
export const redirectToWeb = guardRepeats(webUrl => replacePage(pages.web({ webUrl })))

export const openAddress = (address: string) =>
  /^https?:\/\//.test(address) ? navigateToWeb(address) : navigateTo(address)

export const setNavigationBarTitle = ({ title }: { title: string }) => changeTopPage({ title })

/** Waits for a moment, because the page that is on top by then is meant. */
export const setNavigationBarColor = (colors: { frontColor: string; backgroundColor: string }) =>
  void setTimeout(() => changeTopPage({ textColor: colors.frontColor, headerColor: colors.backgroundColor }))
