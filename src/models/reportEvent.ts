/*
 * Adds the user's id as text, '0' while none is known; a `userid` in `more` replaces it.
 */
import { Analytics } from '@/api/analytics'
import { getState } from './storeFactory'

export const reportEvent = (event: string, more = {}, track = false) =>
  Analytics.onEventObject(event, { userid: String(getState().userModel.userInfo.userId || 0), ...more }, track)
