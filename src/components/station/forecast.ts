import type { StationQueue } from '@/api/stations'
import { generateTimeStrings } from '@/utils/dates'

export interface TimeSlot {
  time: string
  /** Undefined for hours that the service left out. */
  isFree?: boolean
}

export const slotsOf = (queue: StationQueue | undefined): TimeSlot[] =>
  queue?.length
    ? generateTimeStrings().map((time, hour) => ({ time: hour ? time : '现在', isFree: queue[hour]?.factoryFree }))
    : []
