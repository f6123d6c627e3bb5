/*
 * Flattens groups of coupons into the single list that an order works with, giving each coupon the
 * pay type of its group. Coupons of the two own pay types only have their logo replaced. All
 * others get names, a worth and modes that depend on the pay type and the station.
 */
import type { CouponGroup } from '@/api/couponGroups'
import type { Coupon } from '@/api/coupons'
import type { MachineStation } from '@/api/machineInfo'
import { asset } from '@/constants/files'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { OrderCoupon } from '@/models/orderCoupon'

const { TICKET_PAY, TICKET_PAY_VDL_HXYZ, TICKET_PAY_HNSH, TICKET_PAY_SHJY, TICKET_PAY_YINTAI } = enum_micro_pay
const { MODEL_NORMAL, MODEL_FAST, MODEL_REGULAR, MODEL_BETTER, MODEL_A0SELF } = enum_wash_model

interface Station extends Pick<MachineStation, 'id'> {
  /**
   * A station without this counts as one whose factoryBrief is 0.
   */
  factoryDevice?: Pick<MachineStation['factoryDevice'], 'factoryBrief'>
}

const logo = (name: string) => asset(`/static-web-new/wechat/images/couponLogo/${name}.png`)
const OWN_LOGO = logo('vdl_coupon_logo')
const PARTNER_LOGO = logo('zhongshihua_coupon_logo')

/** At these stations partner coupons pay for other modes than elsewhere. */
const stationModes: Record<string, string[] | undefined> = Object.fromEntries([
  ...[10839, 1253, 7415].map(id => [id, [MODEL_NORMAL]]),
  ...[4602, 5296, 6485, 3967, 3969, 3983, 4178, 4417, 5500].map(id => [id, [MODEL_FAST]]),
  ...[5703, 5704, 6281, 6547, 6953, 7049, 7317, 7318, 7545].map(id => [id, [MODEL_FAST]]),
])

/** Partner coupons name their mode only for self-service bays. Elsewhere it depends on the station. */
function partnerModes(payType: number, named: string[], { id, factoryDevice }: Station) {
  // Must come first: a list with MODEL_A0SELF is kept whole, whatever the station's own rules are.
  if (named.includes(MODEL_A0SELF)) return named
  // Matches only a list whose single entry is '1'.
  if (payType === TICKET_PAY_SHJY && named.join() === '1') return [MODEL_BETTER]
  // An entry for the station wins over its factoryBrief. Station 7545 with factoryBrief 3 gets
  // MODEL_FAST, while station 1 with the same value has no entry and gets MODEL_NORMAL.
  return stationModes[id] ?? ((factoryDevice?.factoryBrief ?? 0) > 0 ? [MODEL_NORMAL] : [MODEL_FAST, MODEL_REGULAR])
}

function ofPartner(coupon: Coupon, payType: number, typeName: string, station: Station): Coupon {
  const { worth } = coupon
  // Falsy for other pay types and for a factoryBrief of 0 or none, and the coupon then keeps its
  // own worth. Otherwise the amount replaces `yuan` only in a worth that has that field; the kind
  // stays.
  const agreed = payType === TICKET_PAY_HNSH && station.factoryDevice?.factoryBrief
  return {
    ...coupon,
    ticketName: payType === TICKET_PAY_YINTAI ? typeName : '',
    typeName: `${typeName}专用`,
    worth: agreed && 'yuan' in worth ? { ...worth, yuan: agreed } : worth,
    modes: partnerModes(payType, coupon.modes, station),
    logo: coupon.logo || PARTNER_LOGO,
  }
}

export const transformCouponList = (groups: CouponGroup[], station: Station): OrderCoupon[] =>
  groups.flatMap(({ payType, typeName, coupons }) => {
    // A group without a pay type is dropped with all its coupons.
    if (!payType) return []
    const isOwn = payType === TICKET_PAY || payType === TICKET_PAY_VDL_HXYZ
    const taken = (coupon: Coupon) =>
      isOwn ? { ...coupon, logo: OWN_LOGO } : ofPartner(coupon, payType, typeName, station)
    // The pay type is spread last, so the group's value wins over one in the coupon.
    return coupons.map(coupon => ({ ...taken(coupon), payType }))
  })
