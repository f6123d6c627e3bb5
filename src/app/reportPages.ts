/*
 * Reports the top path to analytics; a change that keeps this path is ignored, and the old page
 * ends before the next starts.
 */
import { Analytics } from '@/api/analytics'
import { pageStack, topPage } from '@/platform/pageStack'

export function reportPages() {
  let seen = topPage()?.path ?? ''
  Analytics.onPageStart(seen)
  pageStack.subscribe(() => {
    const path = topPage()?.path ?? ''
    if (path === seen) return
    Analytics.onPageEnd(seen)
    Analytics.onPageStart(path)
    seen = path
  })
}
