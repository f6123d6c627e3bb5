import type { StationQueue } from '@/api/stations'
import { generateTimeStrings } from '@/utils/dates'

/** An hour to come. */
export interface TimeSlot {
  time: string
  /** Unknown for hours that the service left out. */
  isFree?: boolean
}

/** The next 24 hours, the present one first. */
export const slotsOf = (queue: StationQueue | undefined): TimeSlot[] =>
  queue?.length
    ? generateTimeStrings().map((time, hour) => ({ time: hour ? time : '现在', isFree: queue[hour]?.factoryFree }))
    : []
