import { readUrl } from '@/utils/readUrl'

/** The browser would run such an address as a script of the app. */
const RUNS_HERE = /^(javascript|data):$/

export function openLink(address: string) {
  if (RUNS_HERE.test(readUrl(address)?.protocol ?? '')) throw new Error('not an address outside the app')
  // a shell opens it outside, and says nothing of a new window
  const tab = !window.carwashShell && /^https?:/i.test(address) ? open(address, '_blank') : null
  if (tab) tab.opener = null
  else location.assign(address)
}
