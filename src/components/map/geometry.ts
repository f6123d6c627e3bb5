/*
 * Holds the calculations for the map that need no map library: text for coordinates, the pin under
 * a finger and the nearest place.
 */
import type { LatLng } from '@/api/records'

/** The route service expects the longitude first. */
export const lngLat = ({ lat, lng }: LatLng) => `${lng},${lat}`

interface Pin extends Partial<Record<'zIndex', number>> {
  latitude: number
  longitude: number
}

/**
 * In px around the tip of a pin: a tap counts up to 20 to each side, 42 above and 8 below.
 */
const HALF = 20
const ABOVE = 42
const BELOW = 8

/** A finger may touch several pins at once; the one whose middle is nearest counts. */
export function pinAt<Marker extends Pin>(
  markers: Marker[],
  [x = 0, y = 0]: number[],
  pixelOf: (marker: Marker) => number[] | null,
) {
  let found: Marker | undefined
  let best = Number.POSITIVE_INFINITY
  for (const marker of markers) {
    // A pin without a pixel position is skipped.
    const [left, top] = pixelOf(marker) ?? []
    if (left === undefined || top === undefined) continue
    const [right, down] = [x - left, y - top]
    // Measured from the middle of the pin, 21 px above its tip. A tap 18 px right of the tip and
    // 20 px above it is about 18 px away.
    const far = Math.hypot(right, down + ABOVE / 2)
    if (Math.abs(right) > HALF || down < -ABOVE || down > BELOW || far >= best) continue
    found = marker
    best = far
  }
  return found
}

interface Far extends Partial<LatLng> {
  distance?: number
}

export function nearestOf(places: Far[]): LatLng | undefined {
  const far = ({ distance = Number.POSITIVE_INFINITY }: Far) => distance
  // `toSorted` leaves the caller's array as it is. Places without a distance come last, in their
  // given order.
  const [nearest] = places.toSorted((one, other) => far(one) - far(other))
  return nearest?.lat && nearest.lng ? { lat: nearest.lat, lng: nearest.lng } : undefined
}
