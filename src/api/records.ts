/** An id that is too long for a JavaScript number comes as text. */
export type Id = number | string

/** A missing id is equal to nothing, not even to another missing one. */
export const sameId = (one?: Id | null, other?: Id | null) =>
  one != null && other != null && String(one) === String(other)

/** The service sends some numbers as text. */
export type Numeric = number | string

export interface Position {
  lat: Numeric
  lng: Numeric
}

export interface LatLng {
  lat: number
  lng: number
}

/** The bay and refuelling services have other names for a position. */
export interface SourcePosition {
  sourceLongitude: Numeric
  sourceLatitude: Numeric
}
