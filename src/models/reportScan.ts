/*
 * Without a reason the scan counts as successful; even an empty reason means failure.
 */
import { reportEvent } from './reportEvent'

export const reportScan = (reason?: string) =>
  reportEvent('scan', reason === undefined ? { status: 'success' } : { status: 'fail', reason: JSON.stringify(reason) })
