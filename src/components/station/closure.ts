/*
 * Decides whether a station is closed to drivers and why, from its two state codes and the
 * optional opening info. The checks run from the strongest reason to the weakest, and undefined
 * means that nothing speaks against a visit.
 */
import type { StationOpenInfo } from '@/api/stationRecords'
import { enum_status, enum_work_status } from '@/constants/station'
import { isOutsideHours } from '@/utils/openingHours'

interface StationState {
  status?: enum_status
  workStatus?: enum_work_status
}

/** `soon` hasn't opened yet, `stopped` is out of service, `resting` is outside its opening hours. */
export interface Closure {
  kind: 'soon' | 'stopped' | 'resting'
  tip?: string
}

const { defend, frost, closed } = enum_work_status
/**
 * Typed as unknown so that has also accepts a missing workStatus.
 */
const stopped = new Set<unknown>([defend, frost, closed])

export function stationClosure(
  { status, workStatus }: StationState,
  info?: StationOpenInfo | null,
): Closure | undefined {
  if (status === enum_status.notOpen) return { kind: 'soon' }
  const isClosed = status === enum_status.closed
  // A missing or unfamiliar status yields no closure.
  if (status !== enum_status.opening && !isClosed) return undefined
  // Comes before the hours, so a shutdown at night reads as stopped, not resting.
  if (isClosed || stopped.has(workStatus) || info?.shutDownInfo)
    return { kind: 'stopped', tip: info?.shutDownInfo?.homeTip || undefined }
  return isOutsideHours(info?.openTimeList) ? { kind: 'resting' } : undefined
}
