/** An id longer than a double can hold arrives as text. */
export type Id = number | string

/** Whether two ids name the same thing; one that is missing names nothing. */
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

/** The position under the names of the bay and refuelling services. */
export interface SourcePosition {
  sourceLongitude: Numeric
  sourceLatitude: Numeric
}
