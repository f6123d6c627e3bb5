import { moment } from './readers'

/** An answer takes time itself: clocks that differ by less count as the same. */
const TOLERANCE = 30_000

/** Milliseconds by which the phone's clock runs ahead of the service's. */
let lead = 0

/** Learns from an answer how far the phone's clock runs ahead; NaN where that can't be told. */
export function compareClocks(found: number) {
  if (Math.abs(found - lead) > TOLERANCE) lead = found
}

/** A moment that the service sends, on the phone's clock: orders are compared with the phone's time. */
export function phoneMoment(sent: Parameters<typeof moment>[0]) {
  const known = moment(sent)
  return known && known + lead
}
