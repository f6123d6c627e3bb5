/*
 * Sends usage events to the platform's analytics and, on request, to the operator's own service as
 * well. Phone details and the time are added to each event here, so callers give only what is
 * special to it.
 */
import { device } from '@/platform/device'
import { native } from '@/platform/native'
import { getStorage } from '@/platform/storage'
import { getDateFormat } from '@/utils/dates'
import { trackEventApi } from './track'

const LONGEST_EXTRA = 500

export const getOpenId = () => getStorage('w_openid') ?? ''

const phoneAndTime = () => ({
  brand: device.brand,
  model: device.model,
  system_version: device.version,
  happen_time: getDateFormat(0, 'Y-M-D H:I:S'),
})

export const Analytics = {
  /** With `track`, the event also goes to the operator's own service. */
  onEventObject(name: string, properties: Record<string, unknown> = {}, track = false) {
    const common = { third_sign: getOpenId(), ...phoneAndTime() }
    // The caller's properties come last and so replace a common field of the same name.
    const event = { ...common, ...properties }
    native.analytics.onEventObject(name, event)
    if (!track) return
    // These three are taken out because they have fields of their own below or needn't be
    // repeated; the rest goes into extend5 as JSON, cut to 500 characters.
    const { third_sign, happen_time, userid, ...rest } = event as typeof event & { userid?: string }
    // Nobody waits for this request, and its failure is swallowed, so tracking can't disturb the
    // page.
    trackEventApi({
      pointNameEn: name,
      server: common.brand === 'Apple' ? 4 : 5,
      happenTime: common.happen_time,
      userId: userid ?? 0,
      thirdSign: common.third_sign,
      extend5: JSON.stringify(rest).slice(0, LONGEST_EXTRA),
    }).catch(() => undefined)
  },
  /** Without the phone's id, because the log must not show whose request has failed. */
  onFailure: (log: string) => native.analytics.onEventObject('api_error_log', { ...phoneAndTime(), log }),
  onPageStart: (path: string) => native.analytics.onPageStart(path),
  onPageEnd: (path: string) => native.analytics.onPageEnd(path),
  profileSignInWithPUID: (userId: string) => native.analytics.profileSignInWithPUID(userId),
  profileSignOff: () => native.analytics.profileSignOff(),
}
