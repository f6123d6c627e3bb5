import { readUrl } from '@/utils/readUrl'

/** Such an address would run as a part of the app. */
const RUNS_HERE = /^(javascript|data):$/

/** Opens an address outside the app: a web page in a tab of its own, anything else in the phone's app for it. */
export function openLink(address: string) {
  if (RUNS_HERE.test(readUrl(address)?.protocol ?? '')) throw new Error('not an address outside the app')
  const tab = /^https?:/i.test(address) ? open(address, '_blank') : null
  if (tab) tab.opener = null
  else location.assign(address)
}
