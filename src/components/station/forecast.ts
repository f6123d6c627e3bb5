import { generateTimeStrings } from '@/utils/dates'

/** An hour to come: 1 is free, 0 busy, anything else unknown. */
export interface TimeSlot {
  time: string
  factoryFree?: number
}

/** The next 24 hours, the present one first. Hours that the service left out have no state. */
export const slotsOf = (entries: { factoryFree?: number }[] | null | undefined): TimeSlot[] =>
  entries?.length
    ? generateTimeStrings().map((time, hour) => ({
        time: hour ? time : '现在',
        factoryFree: entries[hour]?.factoryFree,
      }))
    : []
