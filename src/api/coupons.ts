import { get } from './endpoint'
import { withPictures } from './pictures'
import type { Id, Numeric } from './records'

/** Fields that still have their older names. */
interface OlderFields {
  [name: `f_${string}`]: Numeric | null | undefined
}

/** The service's flags of what keeps a coupon from being used for an order; 1 is fine. */
interface Usability {
  usableStatus?: number
  factoryTypeStatus?: number
  factorycategoryStatus?: number
  screenStatus?: number
  timeStatus?: number
  businessCategory?: string
  factoryType?: number
}

export interface ITicket extends OlderFields, Usability {
  ticketId?: Id
  ticketName?: string
  typeName?: string
  /** 0 unused, 1 used, 2 and 3 no longer valid. */
  ticketStatus?: number
  unusableList?: { msg: string }[]
  /** 2: a merchant takes it by hand. */
  useType?: number
  /** How the two parameters read. */
  ticketType?: Numeric
  ticketParam1?: Numeric
  ticketParam2?: Numeric
  washModelList?: string[]
  applyService?: string
  platformTypeList?: number[]
  /** 13: only at the station factoryName. */
  screenType?: number
  factoryName?: string
  ticketDescribe?: string
  ticketPackageCode?: string
  batchNo?: string
  isUsed?: number
  userId?: Id
  receiveTime?: string
  takeEffectTime?: string
  invalidTime?: string
  ticketSetStartTime?: Numeric
  ticketSetEndTime?: Numeric
  startDateTime?: Numeric
  endDateTime?: Numeric
  useTimeDTO?: { startTime?: string; endTime?: string } | null
  startTimeNewCoupon?: string
  endTimeNewCoupon?: string
  /** 1: a partner's coupon, which the fields below describe. */
  thirdTicketType?: number
  discountType?: number
  money?: Numeric
  full?: Numeric
  regionName?: string
  startTime?: string
  endTime?: string
  qrCode?: string
}

/** The operator's coupons before they got names of their own. */
export interface OldTicket extends OlderFields, Usability {
  ticketSetStartTime?: Numeric
  ticketEndTime?: Numeric
}

export interface PartnerTicket {
  id: string
  money?: Numeric
  /** 1 money off, 2 a fixed price. */
  discountType?: number
  full?: Numeric
  count?: number
  use?: boolean | number
  isUse?: boolean | number
  washType?: string
  imageUrl?: string
  starttime?: string
  endtime?: string
}

/** The coupons of one source; the pay type tells their form: 2008 new, 2501 old, any other a partner's. */
export interface CouponGroup<Coupon = ITicket | OldTicket | PartnerTicket> {
  payType: number
  /** The partner's letter, as among the station's partners. */
  type?: string
  typeName?: string
  ticketSourceType?: number
  coupon?: Coupon[]
}

export const getTicketUseFactoryApi = get<{ ticketId?: Id; templateId?: Id }, Id[] | null>(
  '/ticket/app/getTicketUseFactory',
)

export const getUserTicketListApi = get<
  { ticketStatus: number; pageSize: number; pageNum: number },
  { records: ITicket[] } | null
>('/ticket/app/listByStatus')

export const getUserTicketNumApi = get<{ type: number; status: number }, number | null>('/ticket/app/getUsableCount')

/** The driver's coupons that a station takes. */
export const getMicroUnusedTicketListApi = withPictures(
  get<{ factoryId: Id; platformType: number }, CouponGroup[] | null>('/ticket/app/getAllUsableTicket'),
)

/** Claims the coupons of a campaign. */
export const getWashTicket2 = get<{ packageCode: string; sourceId: number; reason: string }>('/ticket/app/getTicket')
