/*
 * Answers what a coupon's state means for the driver: whether it is the chosen one, whether it can
 * be used, why not, and how long it is valid. The functions are pure and work on the normalised
 * coupon.
 */
import type { Coupon } from '@/api/coupons'
import { sameId } from '@/api/records'
import { enum_ticket_screen, enum_ticket_status } from '@/constants/products'
import { enum_factory_type } from '@/constants/station'
import { getDateFormat } from '@/utils/dates'
import { getServiceName } from '@/utils/serviceName'

const { franchise, own } = enum_factory_type
const ownership = { [franchise]: 'Vandrel加盟', [own]: 'Vandrel直营' }

export const idOf = ({ ticketId, qrCode }: Coupon) => ticketId ?? qrCode

/**
 * The current coupon decides how to compare: a partner's goes by its code, and an empty code
 * matches nothing.
 */
export const isChosen = (coupon: Coupon, current?: Coupon) =>
  current?.isPartners
    ? !!current.qrCode && coupon.qrCode === current.qrCode
    : sameId(coupon.ticketId, current?.ticketId)

/** For an order only the service decides; in the driver's own list, used and expired coupons are unusable. */
export const isUnusable = ({ isUsable, ticketStatus }: Coupon, choosing?: boolean) =>
  isUsable === false || (!choosing && ticketStatus !== enum_ticket_status.unused)

/**
 * The service's own obstacles come first, then the limit of modes, and only then a reason built
 * from station and service. A station named 'X' gives "限,X专用".
 */
export function reasonOf({ obstacles, screenType, factoryType, factoryName, modes }: Coupon, washError: string) {
  if (obstacles.length) return obstacles.join()
  if (washError) return washError
  const limits = [
    screenType === enum_ticket_screen.someStations
      ? factoryName && `${factoryName}专用`
      : factoryType !== undefined && ownership[factoryType],
    getServiceName(modes.join()),
  ].filter(Boolean)
  return limits.length ? ['限', ...limits].join() : ''
}

const day = (moment: number | undefined) => getDateFormat(moment, 'Y/M/D')

/**
 * Without an end there is no text. The hour is added only when the end is near.
 */
export function validityOf({ startTime, endTime }: Coupon, endsSoon = false) {
  if (!endTime) return ''
  if (endsSoon) return `有效期至 ${getDateFormat(endTime, 'Y/M/D H:I')}`
  return startTime ? `${day(startTime)}-${day(endTime)}` : `有效期至 ${day(endTime)}`
}
