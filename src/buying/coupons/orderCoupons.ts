import type { CouponGroup, ITicket, OldTicket, PartnerTicket } from '@/api/coupons'
import type { MachineStation } from '@/api/machineInfo'
import { withNumbers } from '@/components/coupon/couponCodes'
import { asset } from '@/constants/files'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { OrderCoupon } from '@/models/orderCoupon'
import { chinaTime } from '@/utils/dates'
import { readRecord } from '@/utils/records'

const { TICKET_PAY, TICKET_PAY_VDL_HXYZ, TICKET_PAY_HNSH, TICKET_PAY_AHZSH } = enum_micro_pay
const { TICKET_PAY_TZZYCX, TICKET_PAY_SHJY, TICKET_PAY_YINTAI } = enum_micro_pay
const { MODEL_NORMAL, MODEL_FAST, MODEL_BETTER, MODEL_FAST_REGULAR, MODEL_A0SELF } = enum_wash_model

interface Station extends Pick<MachineStation, 'id'> {
  factoryDevice?: Pick<MachineStation['factoryDevice'], 'factoryBrief'>
}

const logo = (name: string) => asset(`/static-web-new/wechat/images/couponLogo/${name}.png`)
const OWN_LOGO = logo('vdl_coupon_logo')
const PARTNER_LOGO = logo('zhongshihua_coupon_logo')

const fromOwn = (ticket: ITicket): OrderCoupon => ({
  ...ticket,
  payType: TICKET_PAY,
  logo: OWN_LOGO,
  applyService: ticket.washModelList?.join() ?? '',
  dpromotionMode: ticket.ticketType,
  ticketSetParam1: ticket.ticketParam1,
  ticketSetParam2: ticket.ticketParam2,
  ticketSetStartTime: chinaTime(ticket.receiveTime) || undefined,
  ticketSetEndTime: chinaTime(ticket.invalidTime) || undefined,
})

/** Where the older records keep a coupon's fields. */
const olderNames = {
  ticketId: 'f_ticket_id',
  ticketName: 'f_ticket_name',
  ticketDescribe: 'f_ticket_desc',
  applyService: 'f_apply_service',
  dpromotionMode: 'f_dpromotion_mode',
  ticketSetParam1: 'f_ticket_set_param1',
  ticketSetParam2: 'f_ticket_set_param2',
  ticketType: 'f_dpromotion_mode',
  ticketParam1: 'f_ticket_set_param1',
  ticketParam2: 'f_ticket_set_param2',
  ticketSetStartTime: 'f_ticket_set_start_time',
  ticketSetEndTime: 'f_ticket_set_end_time',
  screenType: 'f_screen_type',
  regionName: 'f_region_name',
  factoryName: 'f_factory_name',
  factoryType: 'factoryType',
  usableStatus: 'usableStatus',
  startTimeNewCoupon: 'ticketSetStartTime',
  endTimeNewCoupon: 'ticketEndTime',
} satisfies Partial<Record<keyof OrderCoupon, string>>

/** What the card says about wash modes comes from this list. */
const modeList = (applyService?: string) => (applyService ? applyService.split(',') : undefined)

function fromOlder(ticket: OldTicket): OrderCoupon {
  const read = readRecord<Pick<OrderCoupon, keyof typeof olderNames>>(olderNames, ticket as Record<string, unknown>)
  return {
    ...read,
    payType: TICKET_PAY_VDL_HXYZ,
    logo: OWN_LOGO,
    washModelList: modeList(read.applyService),
  }
}

/** Stations whose partner coupons pay for other modes than elsewhere. */
const stationModes: Record<string, string | undefined> = Object.fromEntries([
  ...[10839, 1253, 7415].map(id => [id, MODEL_NORMAL]),
  ...[4602, 5296, 6485, 3967, 3969, 3983, 4178, 4417, 5500].map(id => [id, MODEL_FAST]),
  ...[5703, 5704, 6281, 6547, 6953, 7049, 7317, 7318, 7545].map(id => [id, MODEL_FAST]),
])

function partnerModes(payType: number, washType: string, { id, factoryDevice }: Station) {
  if (washType.includes(MODEL_A0SELF)) return washType
  if (payType === TICKET_PAY_SHJY && washType === '1') return MODEL_BETTER
  return stationModes[id] ?? (Number(factoryDevice?.factoryBrief) > 0 ? MODEL_NORMAL : MODEL_FAST_REGULAR)
}

const isTrue = (flag: unknown) => flag === true || Number(flag) === 1

function fromPartner(ticket: PartnerTicket, { payType, typeName = '' }: CouponGroup, station: Station): OrderCoupon {
  const applyService = partnerModes(payType, String(ticket.washType ?? ''), station)
  const fixedAmount = payType === TICKET_PAY_HNSH && station.factoryDevice?.factoryBrief
  return {
    payType,
    thirdTicketType: 1,
    logo: ticket.imageUrl || PARTNER_LOGO,
    ticketName: payType === TICKET_PAY_YINTAI ? typeName : '',
    typeName: `${typeName}专用`,
    qrCode: ticket.id,
    money: fixedAmount || ticket.money,
    discountType: payType === TICKET_PAY_AHZSH ? 2 : (ticket.discountType ?? 1),
    full: ticket.full ?? 0,
    startTime: ticket.starttime,
    endTime: ticket.endtime,
    usableStatus: isTrue(payType === TICKET_PAY_TZZYCX ? ticket.isUse : ticket.use) ? 1 : 0,
    applyService,
    washModelList: modeList(applyService),
  }
}

/** Reads the coupons of all sources, each in a form of its own, into one list. */
export const transformCouponList = (groups: CouponGroup[], station: Station): OrderCoupon[] =>
  groups
    .flatMap(group => {
      const coupons = group.coupon ?? []
      const payType = Number(group.payType)
      if (payType === TICKET_PAY) return (coupons as ITicket[]).map(fromOwn)
      if (payType === TICKET_PAY_VDL_HXYZ) return (coupons as OldTicket[]).map(fromOlder)
      return (coupons as PartnerTicket[]).map(ticket => fromPartner(ticket, { ...group, payType }, station))
    })
    .map(withNumbers)
