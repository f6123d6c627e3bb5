import { Analytics } from '@/api/analytics'
import { getState } from '@/models/storeFactory'

/** Tells analytics what the driver does on the map. */
export const report = (event: string, more = {}) =>
  Analytics.onEventObject(event, { userid: String(getState().userModel.userInfo.userId || 0), ...more })
