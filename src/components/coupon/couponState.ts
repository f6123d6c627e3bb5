import type { ITicket } from '@/api/coupons'
import { chinaTime, getDateFormat } from '@/utils/dates'
import { getServiceName } from '@/utils/serviceName'
import type { ICouponDisplayInfo } from './couponInfo'

const ONE_STATION = 13
const ownership: Record<number, string | undefined> = { 0: 'Vandrel加盟', 1: 'Vandrel直营' }

/** A partner's coupons have no ids, only codes. */
export const isChosen = (coupon: ITicket, current?: ITicket) =>
  current?.thirdTicketType === 1
    ? !!current.qrCode && coupon.qrCode === current.qrCode
    : !!current?.ticketId && String(coupon.ticketId) === String(current.ticketId)

/** For an order the service alone decides; in the driver's own list a used or expired coupon is over. */
export const isUnusable = ({ usableStatus, ticketStatus }: ITicket, choosing?: boolean) =>
  usableStatus === 0 || (!choosing && ticketStatus !== 0)

/** Why an unused coupon can't be used now. */
export function reasonOf(coupon: ITicket, washError: string) {
  const { unusableList, screenType, factoryType = -1, factoryName, applyService } = coupon
  if (unusableList?.length) return unusableList.map(({ msg }) => msg).join()
  if (washError) return washError
  const limits = [
    screenType === ONE_STATION ? factoryName && `${factoryName}专用` : ownership[factoryType],
    applyService && getServiceName(applyService),
  ].filter(Boolean)
  return limits.length ? ['限', ...limits].join() : ''
}

const write = (moment: string, template: string) =>
  chinaTime(moment) ? getDateFormat(chinaTime(moment), template) : moment

export function validityOf({ startTimeStr, endTimeStr, isExpired }: ICouponDisplayInfo) {
  if (isExpired) return `有效期至 ${write(endTimeStr, 'Y/M/D H:I')}`
  return endTimeStr && `${write(startTimeStr, 'Y/M/D')}-${write(endTimeStr, 'Y/M/D')}`
}
