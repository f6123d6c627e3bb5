/*
 * Turns the service's coupons, whose field names vary by source, into one `Coupon` that callers
 * can use without knowing the source. `ticket` reads the raw fields one by one; `coupon` then
 * chooses among fields that tell the same thing and works out the worth, with a separate rule for
 * partners' coupons. The list request applies this to a page of coupons, and `couponGroups` ends
 * in `coupon` too, after renaming fields.
 */
import type { enum_ticket_screen, enum_ticket_status, enum_wash_channel } from '@/constants/products'
import type { enum_factory_type } from '@/constants/station'
import { get } from './endpoint'
import { asSent, code, flag, list, maybe, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

/**
 * Check `kind` first, because it decides which detail exists. Even then `yuan` and `share` can be
 * undefined, if the service sent no usable number.
 */
export type CouponWorth =
  | { kind: 'off' | 'price'; yuan?: number }
  /** 0.2 means 20 % off. */
  | { kind: 'share'; share?: number }
  | { kind: 'free' }
  | { kind: 'upgrade'; mode: string }
  | { kind: 'unknown' }

export interface Coupon {
  /**
   * A partner's coupon has none, because `partnersCoupon` fills only `qrCode`; don't use this as
   * the sole key of a mixed list.
   */
  ticketId?: Id
  qrCode: string
  isPartners: boolean
  ticketName: string
  typeName: string
  worth: CouponWorth
  ticketStatus?: enum_ticket_status
  /** Undefined if the coupons weren't loaded for an order. */
  isUsable?: boolean
  obstacles: string[]
  /** A merchant accepts the coupon, not the app. */
  isOffline: boolean
  startTime?: number
  endTime?: number
  /** The coupon is only valid between these hours of the day, as in 10:00. */
  from: string
  until: string
  /** Empty if the coupon is valid for all modes. */
  modes: string[]
  channels: enum_wash_channel[]
  screenType?: enum_ticket_screen
  stationIds: string[]
  factoryName: string
  factoryType?: enum_factory_type
  regionName: string
  minimum?: number
  logo: string
}

/**
 * Two codes mean an amount off and differ in where it stands: '10' has it in the second parameter,
 * '20' in the first.
 */
const ticketType = { off2: '10', off1: '20', share: '30', free: '40', price: '50', upgrade: '60' } as const
/** `thirdTicketType` of a partner's coupon, and the `discountType` that means a fixed price. */
export const PARTNERS = 1
export const PARTNERS_PRICE = 2
const OFFLINE = 2

export type SentNumber = Parameters<typeof number>[0]

/**
 * Builds all worths and picks one by its code. With the parameters '100' and '20', type '10' gives
 * 20 yuan off, but type '20' gives 100 yuan off. An unlisted or missing code gives 'unknown', so
 * callers needn't handle undefined.
 */
export const couponWorth = (kind: SentNumber, param1: SentNumber, param2: SentNumber): CouponWorth => {
  const worths: Record<string, CouponWorth> = {
    [ticketType.off2]: { kind: 'off', yuan: number(param2) },
    [ticketType.off1]: { kind: 'off', yuan: number(param1) },
    [ticketType.share]: { kind: 'share', share: number(param1) },
    [ticketType.free]: { kind: 'free' },
    [ticketType.price]: { kind: 'price', yuan: number(param1) },
    [ticketType.upgrade]: { kind: 'upgrade', mode: text(param2) },
  }
  return worths[text(kind)] ?? { kind: 'unknown' }
}

/**
 * There are just two kinds here: a missing or unlisted `discountType` counts as an amount off.
 */
const partnersWorth = (discountType: number | undefined, money: number | undefined): CouponWorth => ({
  kind: discountType === PARTNERS_PRICE ? 'price' : 'off',
  yuan: money,
})

/**
 * Splits a comma list and drops empty parts and the words "null" and "undefined": 'A,,null,B'
 * gives ['A', 'B']. Nothing is trimmed after the split, so 'A, B' keeps the space before B.
 */
const parts = (sent: SentNumber) =>
  text(sent)
    .split(',')
    .filter(part => !['', 'null', 'undefined'].includes(part))

/**
 * Holds the field names of several sources side by side, five of them for the start alone. A
 * further name needs a reader here and a place in the order of preference in `coupon`.
 */
const ticket = record({
  ticketType: text,
  ticketParam1: text,
  ticketParam2: text,
  ticketId: asSent<Id | null | undefined>,
  qrCode: text,
  thirdTicketType: number,
  discountType: number,
  money: number,
  full: number,
  ticketName: text,
  typeName: text,
  ticketStatus: code<enum_ticket_status>(),
  usableStatus: flag,
  unusableList: list(record({ msg: text })),
  useType: number,
  startTime: moment,
  takeEffectTime: moment,
  ticketSetStartTime: moment,
  startDateTime: moment,
  receiveTime: moment,
  endTime: moment,
  invalidTime: moment,
  ticketSetEndTime: moment,
  endDateTime: moment,
  useTimeDTO: maybe(record({ startTime: text, endTime: text })),
  startTimeNewCoupon: text,
  endTimeNewCoupon: text,
  washModelList: list(text),
  applyService: parts,
  platformTypeList: list(code<enum_wash_channel>()),
  screenType: code<enum_ticket_screen>(),
  f_screen_type: code<enum_ticket_screen>(),
  f_screen_param1: parts,
  factoryName: text,
  factoryType: code<enum_factory_type>(),
  regionName: text,
  imageUrl: picture,
})
export type SentCoupon = Sent<typeof ticket>

/**
 * Where several fields tell the same thing, the order of the operands decides. If `takeEffectTime`
 * and `receiveTime` are sent without `startTime`, the coupon starts at `takeEffectTime`. Times use
 * `??`, which passes over null and undefined only; the hours of the day use `||`, which passes
 * over an empty text too. `applyService` counts only if `washModelList` is empty, and channels
 * that can't be read are left out.
 */
export function coupon(sent: SentCoupon): Coupon {
  const read = ticket(sent)
  const isPartners = read.thirdTicketType === PARTNERS
  return {
    ticketId: read.ticketId ?? undefined,
    qrCode: read.qrCode,
    isPartners,
    ticketName: read.ticketName,
    typeName: read.typeName,
    worth: isPartners
      ? partnersWorth(read.discountType, read.money)
      : couponWorth(read.ticketType, read.ticketParam1, read.ticketParam2),
    ticketStatus: read.ticketStatus,
    isUsable: read.usableStatus,
    obstacles: read.unusableList.map(({ msg }) => msg),
    isOffline: read.useType === OFFLINE,
    startTime:
      read.startTime ?? read.takeEffectTime ?? read.ticketSetStartTime ?? read.startDateTime ?? read.receiveTime,
    endTime: read.endTime ?? read.invalidTime ?? read.ticketSetEndTime ?? read.endDateTime,
    from: read.useTimeDTO?.startTime || read.startTimeNewCoupon,
    until: read.useTimeDTO?.endTime || read.endTimeNewCoupon,
    modes: read.washModelList.length ? read.washModelList : read.applyService,
    channels: read.platformTypeList.flatMap(channel => channel ?? []),
    screenType: read.screenType ?? read.f_screen_type,
    stationIds: read.f_screen_param1,
    factoryName: read.factoryName,
    factoryType: read.factoryType,
    regionName: read.regionName,
    minimum: read.full,
    logo: read.imageUrl,
  }
}

/**
 * Both keys are optional, so the compiler accepts a call with neither. The ids come as sent, and
 * the data can be null.
 */
export const getTicketUseFactoryApi = get<{ ticketId?: Id; templateId?: Id }, Id[] | null>(
  '/ticket/app/getTicketUseFactory',
)

/**
 * Reads nothing but the coupons of the page, so a caller gets no total from it.
 */
const couponPage = record({ records: list(coupon) })

export const getUserTicketListApi = reading(
  get<{ ticketStatus: enum_ticket_status; pageSize: number; pageNum: number }, Sent<typeof couponPage> | null>(
    '/ticket/app/listByStatus',
  ),
  couponPage,
)

/**
 * The data is the bare count and not an object, so `number` itself serves as the reader.
 */
export const getUserTicketNumApi = reading(
  get<{ type: number; status: enum_ticket_status }, SentNumber>('/ticket/app/getUsableCount'),
  number,
)

export const getWashTicket2 = get<{ packageCode: string; sourceId: number; reason: string }>('/ticket/app/getTicket')
