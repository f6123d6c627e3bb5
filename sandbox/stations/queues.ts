/*
 * Works out how many cars wait at a station from the hour, the station's id and a slow drift,
 * without storing any queue.
 */
import { hourInChina } from '../../src/utils/dates'
import { isOutsideHours } from '../../src/utils/openingHours'
import type { Station } from './sites'

/** For each hour of the day: most drivers come before work, at noon and after work. */
const crowdOf = [0, 0, 0, 0, 0, 0, 1, 3, 5, 4, 3, 2, 4, 3, 2, 2, 3, 5, 6, 5, 3, 2, 1, 0]
const BUSY = 4

const startedAt = Date.now()
const taste = ({ id }: Station) => (id * 7) % 3

export function queueAt(station: Station, hoursAhead = 0) {
  const moment = Date.now() + hoursAhead * 3_600_000
  // Zero also makes `isFree` true for a station that isn't working.
  if (station.workStatus || isOutsideHours(station.hours, new Date(moment))) return 0
  // Moves the present queue by at most one car; forecasts stay steady.
  const drift = hoursAhead ? 0 : Math.round(Math.sin((Date.now() - startedAt) / 90_000 + station.id))
  return Math.max(0, crowdOf[hourInChina(moment)] + taste(station) - 1 + drift)
}

export const isFree = (station: Station, hoursAhead?: number) => queueAt(station, hoursAhead) < BUSY
