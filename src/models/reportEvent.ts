import { Analytics } from '@/api/analytics'
import { getState } from './storeFactory'

/** Tells analytics what the driver does; with `track` the operator's own track service too. */
export const reportEvent = (event: string, more = {}, track = false) =>
  Analytics.onEventObject(event, { userid: String(getState().userModel.userInfo.userId || 0), ...more }, track)
