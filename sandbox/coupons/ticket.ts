/*
 * Describes a coupon as the sandbox keeps it, adding optional fields to the sent form, and decides
 * whether a station takes it.
 */
import type { SentCoupon } from '../../src/api/coupons'

export interface Ticket extends SentCoupon {
  ticketId?: number
  ticketName?: string
  ticketStatus?: number
  qrCode?: string
  money?: number
  takeEffectTime?: string
  invalidTime?: string
  washModelList?: string[]
  batchNo?: string
  userId?: number
  ticketDescribe?: string
}

const ONE_STATION = 13

/**
 * Only `screenType` 13 ties a coupon to a station, by its exact name; with another value or none,
 * `factoryName` is ignored.
 */
export const takesCoupon = ({ name }: { name: string }, { screenType, factoryName }: Ticket) =>
  screenType !== ONE_STATION || factoryName === name
