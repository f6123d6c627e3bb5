import { Analytics } from '@/api/analytics'
import { getState } from './storeFactory'

/** Tells analytics what the driver does. */
export const reportEvent = (event: string, more = {}) =>
  Analytics.onEventObject(event, { userid: String(getState().userModel.userInfo.userId || 0), ...more })
