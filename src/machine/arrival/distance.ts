import type { Coordinates } from '@/platform/position'
import { getFlatternDistance } from '@/utils/gps'

/** Metres. */
const FARTHEST = 5000

/** Whether the driver can't be standing at the station. A station without a position keeps nobody out. */
export function isTooFar(here: Coordinates, { lat, lng }: { lat?: number; lng?: number }, farthest = FARTHEST) {
  return !!lat && !!lng && getFlatternDistance(here.latitude, here.longitude, lat, lng) > farthest
}
