import { reportEvent } from './reportEvent'

/** Tells analytics what became of a scan: a failure has a reason. */
export const reportScan = (reason?: string) =>
  reportEvent('scan', reason === undefined ? { status: 'success' } : { status: 'fail', reason: JSON.stringify(reason) })
