import { settings } from '@/constants/settings'
import { readUrl } from '@/utils/readUrl'

export interface WebMessage {
  redirectUrl?: string
  functionName?: string
  data?: unknown
  /** The app can't read the title of a page on another address, so the operator's pages send it. */
  webPage?: { title?: unknown }
}

const originsOf = (hosts: string[]) => hosts.map(host => `https://${host}`)

const trustedOrigins = [settings.webOrigin, ...originsOf(settings.partnerWebHosts)]
const bankOrigins = originsOf(settings.bankWebHosts)

/** The app itself leads to pages on these hosts. Any other page may refuse to be shown in a frame. */
const expectedOrigins = [
  ...trustedOrigins,
  ...bankOrigins,
  ...originsOf([settings.partnerPageHost]),
  settings.companyOrigin,
  settings.storePartnerOrigin,
]

export const isExpected = (webUrl: string) => expectedOrigins.includes(readUrl(webUrl)?.origin ?? '')

const LONGEST_NAME = 24

/** A link can't pretend that a stranger's page is the operator's: the header shows its host name. */
export function foreignName(webUrl: string) {
  const { origin = '', hostname = '' } = readUrl(webUrl) ?? {}
  if ([...trustedOrigins, ...bankOrigins].includes(origin)) return undefined
  // the end of a host name says whom it belongs to
  return hostname.length > LONGEST_NAME ? `…${hostname.slice(-LONGEST_NAME)}` : hostname
}

/** A web page may use camera and position only if the operator names its host. */
export function allowedIn(frame: 'page' | 'identityCheck') {
  const origins = frame === 'page' ? trustedOrigins : [settings.webOrigin, ...bankOrigins]
  return `autoplay; clipboard-write; camera ${origins.join(' ')}; geolocation ${origins.join(' ')}`
}

export function readMessage({ origin, data }: Pick<MessageEvent, 'origin' | 'data'>): WebMessage | undefined {
  if (!trustedOrigins.includes(origin)) return undefined
  try {
    const message = typeof data === 'string' ? JSON.parse(data) : undefined
    return message && typeof message === 'object' && !Array.isArray(message) ? message : undefined
  } catch {
    return undefined
  }
}

/** Only the operator's own pages get the phone's id. */
export function addressFor(webUrl: string, openId: string) {
  if (readUrl(webUrl)?.origin !== settings.webOrigin) return webUrl
  const [page = '', ...fragment] = webUrl.split('#')
  const address = `${page}${page.includes('?') ? '&' : '?'}CWMiniopenid=${encodeURIComponent(openId)}`
  return [address, ...fragment].join('#')
}
