import { settings } from '@/constants/settings'
import { readUrl } from '@/utils/readUrl'

/** What a web page asks the app to do, or tells of itself. */
export interface WebMessage {
  /** Replaces the web page by this page of the app. */
  redirectUrl?: string
  functionName?: string
  data?: unknown
  /** Pages on another address than the app's can't be read, so the operator's tell what they are called. */
  webPage?: { title: string }
}

const originsOf = (hosts: string[]) => hosts.map(host => `https://${host}`)

const trustedOrigins = [settings.webOrigin, ...originsOf(settings.partnerWebHosts)]
const bankOrigins = originsOf(settings.bankWebHosts)

/** Whose pages the app leads to by itself; any other may not be made for a frame. */
const expectedOrigins = [
  ...trustedOrigins,
  ...bankOrigins,
  ...originsOf([settings.partnerPageHost]),
  settings.companyOrigin,
  settings.storePartnerOrigin,
]

export const isExpected = (webUrl: string) => expectedOrigins.includes(readUrl(webUrl)?.origin ?? '')

const LONGEST_NAME = 24

/** What a page of somebody else is called, whatever a link says; nothing for the operator, its partners and banks. */
export function foreignName(webUrl: string) {
  const { origin = '', hostname = '' } = readUrl(webUrl) ?? {}
  if ([...trustedOrigins, ...bankOrigins].includes(origin)) return undefined
  // its end tells whose it is
  return hostname.length > LONGEST_NAME ? `…${hostname.slice(-LONGEST_NAME)}` : hostname
}

/** What a frame may use without asking the driver anew: camera and position only on pages that the operator names. */
export function allowedIn(frame: 'page' | 'identityCheck') {
  const origins = frame === 'page' ? trustedOrigins : [settings.webOrigin, ...bankOrigins]
  return `autoplay; clipboard-write; camera ${origins.join(' ')}; geolocation ${origins.join(' ')}`
}

/** The message of an event, when a trusted page sent it; anything else counts as silence. */
export function readMessage({ origin, data }: Pick<MessageEvent, 'origin' | 'data'>): WebMessage | undefined {
  if (!trustedOrigins.includes(origin)) return undefined
  try {
    const message = typeof data === 'string' ? JSON.parse(data) : undefined
    return message && typeof message === 'object' && !Array.isArray(message) ? message : undefined
  } catch {
    return undefined
  }
}

/** The operator's own pages learn which phone shows them; nobody else does. */
export function addressFor(webUrl: string, openId: string) {
  if (readUrl(webUrl)?.origin !== settings.webOrigin) return webUrl
  const [page = '', ...fragment] = webUrl.split('#')
  const address = `${page}${page.includes('?') ? '&' : '?'}CWMiniopenid=${encodeURIComponent(openId)}`
  return [address, ...fragment].join('#')
}
