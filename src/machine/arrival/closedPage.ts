/*
 * Builds the address of the web page that tells why a machine takes no orders, or gives undefined
 * when its status is 2000 and `rest` isn't set.
 */
import { settings } from '@/constants/settings'
import { enum_work_status } from '@/constants/station'
import type { StationOfMachine } from '@/models/machineStation'
import { pageAddress } from '@/utils/query'

const IN_BUSINESS = 2000

/** The operator's web page has its own numbers for the states of a machine. */
const workStatus: Record<number, number | undefined> = {
  1000: enum_work_status.building,
  1010: enum_work_status.building,
  1020: enum_work_status.unbuild,
  1090: enum_work_status.openingSoon,
  3000: enum_work_status.closed,
}

export function closedPage({ factoryDevice, rest }: Pick<StationOfMachine, 'factoryDevice' | 'rest'>) {
  const { deviceNo: factoryId, status = Number.NaN } = factoryDevice
  if (status === IN_BUSINESS && !rest) return undefined
  const f_status = workStatus[status]
  // A status of 1010 gives `f_status` for `building`. One that isn't in the table, such as 2000
  // with `rest` or a missing one (NaN), gives `simple: 0`.
  const reason = f_status === undefined ? { simple: 0 } : { f_status }
  return pageAddress(`${settings.webOrigin}/autowash/autowashPause.html`, { ...reason, factoryId })
}
