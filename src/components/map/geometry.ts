import type { Step } from '@/api/stationFinder'

export interface LatLng {
  lat: number
  lng: number
}

/** The line of a drive, whose steps hold longitudes first. */
export const lineOf = (steps: Step[] | null | undefined): LatLng[] =>
  (steps ?? [])
    .flatMap(({ polyline }) => (polyline ?? '').split(';'))
    .map(point => {
      const [lng = Number.NaN, lat = Number.NaN] = point.split(',').map(Number.parseFloat)
      return { lat, lng }
    })
    .filter(({ lat, lng }) => Number.isFinite(lat) && Number.isFinite(lng))

/** Longitude first, as routes take their ends. */
export const lngLat = ({ lat, lng }: LatLng) => `${lng},${lat}`

interface Pin extends Partial<Record<'zIndex', number>> {
  latitude: number
  longitude: number
}

const HALF = 20
const ABOVE = 42
const BELOW = 8

/** The pin under a finger, which is no pencil: of several the one whose middle is nearest. */
export function pinAt<Marker extends Pin>(
  markers: Marker[],
  [x = 0, y = 0]: number[],
  pixelOf: (marker: Marker) => number[] | null,
) {
  let found: Marker | undefined
  let best = Number.POSITIVE_INFINITY
  for (const marker of markers) {
    const [left, top] = pixelOf(marker) ?? []
    if (left === undefined || top === undefined) continue
    const [right, down] = [x - left, y - top]
    const far = Math.hypot(right, down + ABOVE / 2)
    if (Math.abs(right) > HALF || down < -ABOVE || down > BELOW || far >= best) continue
    found = marker
    best = far
  }
  return found
}

interface Far {
  lat: number | string
  lng: number | string
  distance?: number | string
}

/** The place to which the way is shortest. */
export function nearestOf(places: Far[]): LatLng | undefined {
  const far = ({ distance }: Far) => Number(distance ?? Number.POSITIVE_INFINITY)
  const [nearest] = places.toSorted((one, other) => far(one) - far(other))
  return nearest && { lat: Number(nearest.lat), lng: Number(nearest.lng) }
}
