/*
 * Tells whether a position is more than `farthest` metres away; a missing or zero coordinate gives
 * false.
 */
import type { Coordinates } from '@/platform/position'
import { getFlatternDistance } from '@/utils/gps'

/** In metres. */
const FARTHEST = 5000

export function isTooFar(here: Coordinates, { lat, lng }: { lat?: number; lng?: number }, farthest = FARTHEST) {
  return !!lat && !!lng && getFlatternDistance(here.latitude, here.longitude, lat, lng) > farthest
}
