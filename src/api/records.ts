/** An id longer than a double can hold arrives as text. */
export type Id = number | string

export interface Position {
  lat: number | string
  lng: number | string
}

/** The position under the names of the bay and refuelling services. */
export interface SourcePosition {
  sourceLongitude: number | string
  sourceLatitude: number | string
}
