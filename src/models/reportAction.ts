import { Analytics } from '@/api/analytics'
import { getState } from './storeFactory'

/** Tells analytics what the driver did ("show", "click", "close", …) and with what. */
export const reportAction = (name: string, vdl_type: string, additional: object, more = {}) =>
  Analytics.onEventObject(name, {
    vdl_type,
    userid: String(getState().userModel.userInfo.userId || 0),
    additional: JSON.stringify(additional),
    ...more,
  })
