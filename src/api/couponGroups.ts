/*
 * Loads the usable coupons for a factory id in groups, and brings three different shapes into the
 * one `Coupon`. `couponGroup` chooses a reader by the group's pay type. `oldCoupon` and
 * `partnersCoupon` mainly rename fields and then call `coupon`, so the rules for dates, worth and
 * modes stay in one place, and a change there reaches all three shapes.
 */
import { enum_micro_pay } from '@/constants/payment'
import { type Coupon, coupon, PARTNERS, PARTNERS_PRICE, type SentCoupon, type SentNumber } from './coupons'
import { get } from './endpoint'
import { flag, list, number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { withFixed } from './withFixed'

const APP = 1

/** Older coupons have other field names. */
type SentOldCoupon = Pick<SentCoupon, 'usableStatus' | 'factoryType'> & {
  /**
   * Any name that begins with `f_` satisfies this type, so a misspelt one in `oldCoupon` compiles
   * and reads as undefined.
   */
  [name in `f_${string}` | 'ticketSetStartTime' | 'ticketEndTime']?: SentNumber
}

/**
 * Values stay as sent, because `coupon` does the reading. The old times go into `takeEffectTime`
 * and `invalidTime`, which `coupon` uses when `startTime` and `endTime` are absent.
 */
const oldCoupon = (sent: SentOldCoupon) =>
  coupon({
    ticketId: sent.f_ticket_id,
    ticketName: sent.f_ticket_name,
    ticketType: sent.f_dpromotion_mode,
    ticketParam1: sent.f_ticket_set_param1,
    ticketParam2: sent.f_ticket_set_param2,
    applyService: sent.f_apply_service,
    takeEffectTime: sent.f_ticket_set_start_time,
    invalidTime: sent.f_ticket_set_end_time,
    startTimeNewCoupon: sent.ticketSetStartTime,
    endTimeNewCoupon: sent.ticketEndTime,
    screenType: sent.f_screen_type,
    regionName: sent.f_region_name,
    factoryName: sent.f_factory_name,
    factoryType: sent.factoryType,
    usableStatus: sent.usableStatus,
  })

export interface SentPartnerCoupon {
  id: string
  money?: SentNumber
  discountType?: SentNumber
  full?: SentNumber
  use?: boolean | SentNumber
  isUse?: boolean | SentNumber
  washType?: string | null
  imageUrl?: string | null
  starttime?: string | null
  endtime?: string | null
}

const { TICKET_PAY, TICKET_PAY_VDL_HXYZ, TICKET_PAY_AHZSH, TICKET_PAY_TZZYCX } = enum_micro_pay

/**
 * Takes the pay type first, so that the result is a reader for one coupon that fits `list`. One
 * pay type overrides `discountType`: its coupon with `money` 5 becomes a price of 5 yuan, not 5
 * yuan off. Another tells in `isUse` instead of `use` whether the coupon is usable. If neither yes
 * nor no can be read, the coupon counts as not usable.
 */
const partnersCoupon = (payType: number | undefined) => (sent: SentPartnerCoupon) =>
  coupon({
    thirdTicketType: PARTNERS,
    qrCode: sent.id,
    money: sent.money,
    discountType: payType === TICKET_PAY_AHZSH ? PARTNERS_PRICE : sent.discountType,
    full: sent.full,
    usableStatus: flag(payType === TICKET_PAY_TZZYCX ? sent.isUse : sent.use) ?? false,
    applyService: sent.washType,
    startTime: sent.starttime,
    endTime: sent.endtime,
    imageUrl: sent.imageUrl,
  })

const couponSource = record({
  payType: number,
  type: text,
  typeName: text,
})

/** The pay type decides which fields the coupons have. */
export type SentCouponGroup = Sent<typeof couponSource> & {
  coupon?: (SentCoupon | SentOldCoupon | SentPartnerCoupon)[] | null
}

export function couponGroup(sent: SentCouponGroup) {
  const source = couponSource(sent)
  // The parameter type `never` lets readers with different inputs share one table. The compiler
  // therefore can't check that coupons and reader match; that rests on the pay type alone.
  const forms: Record<number, (sent: never) => Coupon> = { [TICKET_PAY]: coupon, [TICKET_PAY_VDL_HXYZ]: oldCoupon }
  // A pay type outside the table goes to the partners' reader. The 0 stands in for a missing one,
  // because undefined can't be used as a key here.
  const read = forms[source.payType ?? 0] ?? partnersCoupon(source.payType)
  return { ...source, coupons: list(read)(sent.coupon as never) }
}
export type CouponGroup = ReturnType<typeof couponGroup>

export const getMicroUnusedTicketListApi = reading(
  withFixed<{ factoryId: Id }, SentCouponGroup[] | null>(get('/ticket/app/getAllUsableTicket'), {
    platformType: APP,
  }),
  list(couponGroup),
)
