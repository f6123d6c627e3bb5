import type { Position } from '@/api/records'
import type { Coordinates } from '@/platform/position'
import { getFlatternDistance } from '@/utils/gps'

/** Metres. */
const FARTHEST = 5000

/** Whether the driver can't be standing at the station. A station without a position keeps nobody out. */
export function isTooFar(here: Coordinates, station: Partial<Position>, farthest = FARTHEST) {
  const [lat, lng] = [Number(station.lat), Number(station.lng)]
  return !!lat && !!lng && getFlatternDistance(here.latitude, here.longitude, lat, lng) > farthest
}
