import { moment } from './readers'

/** In milliseconds. An answer takes some time to arrive, so small differences between the clocks don't count. */
const TOLERANCE = 30_000

/** By how many milliseconds the phone's clock is ahead of the service's. */
let lead = 0

export function compareClocks(found: number) {
  if (Math.abs(found - lead) > TOLERANCE) lead = found
}

/** Converts a time of the service for comparisons with the phone's clock. Drivers read the time as it was sent. */
export const onPhone = (time: number) => time + lead

/** For times that are only compared. */
export function phoneMoment(sent: Parameters<typeof moment>[0]) {
  const known = moment(sent)
  return known && onPhone(known)
}
