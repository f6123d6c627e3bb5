import { Analytics } from '@/api/analytics'
import { getState } from './storeFactory'

/** Tells analytics what became of a scan: a failure has a reason. */
export function reportScan(reason?: string) {
  const outcome = reason === undefined ? { status: 'success' } : { status: 'fail', reason: JSON.stringify(reason) }
  Analytics.onEventObject('scan', { ...outcome, userid: String(getState().userModel.userInfo.userId || 0) })
}
