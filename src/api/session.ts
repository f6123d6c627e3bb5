import { settings } from '@/constants/settings'
import { getStorage, setStorage } from '@/platform/storage'

/** The bay, operations and refuelling services have a token of their own. */
const usesBayToken = (url: string) => /\/(ks|omc|hv\/ext)\//.test(url)

const isOperators = (url: string) => url.startsWith(`${settings.serviceOrigin}/`)

export function credentials(url: string): Record<string, string> {
  if (!isOperators(url)) return {}
  const bayToken = getStorage('authorizationKestro')
  return {
    accesstoken: getStorage('accessToken') ?? '',
    ...(bayToken && usesBayToken(url) ? { Authorization: bayToken } : {}),
  }
}

/** Keeps the session id and the access token that the operator's service hands out. */
export function collectSession(url: string, data: unknown) {
  if (!isOperators(url) || !data || typeof data !== 'object') return
  const { jsessionid, accessToken } = data as { jsessionid?: string; accessToken?: string }
  if (jsessionid && !getStorage('jsessionid')?.includes(jsessionid))
    setStorage('jsessionid', `SHAREJSESSIONID=${jsessionid}`)
  // the camera's token comes under the same name
  if (accessToken && !usesBayToken(url) && !url.includes('/iotcard/')) setStorage('accessToken', accessToken)
}
