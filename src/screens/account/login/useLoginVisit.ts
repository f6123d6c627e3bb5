/*
 * Reports how the driver came to the login page, and tells a waiting page when the visit is over.
 * Both effects depend only on page parameters, so a new render with the same values repeats
 * nothing.
 */
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { trackPageApi } from '@/api/track'
import { LOGIN_TYPE } from '@/constants/app'
import { keepDeviceId } from '@/models/silentLogin'
import { appEventCenter } from '@/platform/eventCenter'
import { getDateFormat } from '@/utils/dates'

export function useLoginVisit(source?: string, loginType?: string) {
  useEffect(() => {
    if (source === 'tunnel') {
      const openTime = getDateFormat(0, 'Y-M-D H:I:S')
      trackPageApi({ pointNameEn: 'DL', openTime, thirdSign: keepDeviceId(), sourcePageNameEn: source }).catch(
        () => undefined,
      )
    }
    if (source) {
      const mode = source === 'tunnel' ? 'tunnel' : 'normal'
      Analytics.onEventObject('login_show', { vdl_type: 'fromAutowash', mode })
    }
  }, [source])
  useEffect(() => {
    if (Number(loginType) !== LOGIN_TYPE.LOGIN_SEND_COUPON_MODEL) return
    // Triggered as cleanup, so the waiting page can go on even if the driver leaves without
    // logging in. After a successful login loginHandle has already triggered the same event, so
    // listeners may hear it twice.
    return () => appEventCenter().trigger('openActCoupon')
  }, [loginType])
}
