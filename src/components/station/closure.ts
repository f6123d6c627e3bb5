import type { Numeric } from '@/api/records'
import type { IFactoryOpenInfo } from '@/api/stations'
import { enum_status, enum_work_status } from '@/constants/station'
import { isOutsideHours } from '@/utils/openingHours'

interface StationState {
  status?: Numeric
  workStatus?: Numeric
}

/** Why nobody can wash at a station now: it opens soon, it is out of service, or these aren't its hours. */
export interface Closure {
  kind: 'soon' | 'stopped' | 'resting'
  /** The operator's own words. */
  tip?: string
}

const { defend, frost, closed } = enum_work_status
const stopped = new Set<number>([defend, frost, closed])

export function stationClosure(
  { status, workStatus }: StationState,
  info?: IFactoryOpenInfo | null,
): Closure | undefined {
  if (Number(status) === enum_status.notOpen) return { kind: 'soon' }
  const isClosed = Number(status) === enum_status.closed
  if (Number(status) !== enum_status.opening && !isClosed) return undefined
  if (isClosed || stopped.has(Number(workStatus)) || info?.shutDownInfo)
    return { kind: 'stopped', tip: info?.shutDownInfo?.homeTip || undefined }
  return isOutsideHours(info?.openTimeList) ? { kind: 'resting' } : undefined
}
