/** An id longer than a double can hold arrives as text. */
export type Id = number | string

/** The service sends some numbers as text. */
export type Numeric = number | string

export interface Position {
  lat: Numeric
  lng: Numeric
}

/** The position under the names of the bay and refuelling services. */
export interface SourcePosition {
  sourceLongitude: Numeric
  sourceLatitude: Numeric
}
