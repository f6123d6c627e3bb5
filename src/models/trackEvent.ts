/*
 * Reports an event with the time, the user and the open id. It returns without waiting, and a
 * failed request is dropped, so tracking can't disturb the caller.
 */
import { getOpenId } from '@/api/analytics'
import { type TrackEvent, trackEventApi } from '@/api/track'
import { getDateFormat } from '@/utils/dates'
import { getState } from './storeFactory'

export function trackEvent(event: Pick<TrackEvent, 'pointNameEn' | 'pointNameCn' | 'extend1'>) {
  const happenTime = getDateFormat(0, 'Y-M-D H:I:S')
  // 0 stands for a guest as well as for a user who isn't known yet.
  const userId = getState().userModel.userInfo.userId || 0
  trackEventApi({ ...event, happenTime, userId, thirdSign: getOpenId() ?? '' }).catch(() => undefined)
}
