import type { ITicket } from '@/api/coupons'
import type { Numeric } from '@/api/records'
import { enum_wash_channel, enum_wash_model } from '@/constants/products'
import { chinaTime, getDateFormat } from '@/utils/dates'

/** What every screen says of a coupon. */
export interface ICouponDisplayInfo {
  /** The big value with its unit and, perhaps, a label: 5 元 立减. */
  cvalue: Numeric
  cunit: string
  cdesc: string
  /** Validity; empty when unknown. */
  startTimeStr: string
  endTimeStr: string
  /** The hours of a day in which the coupon can be used. */
  start_time: string
  end_time: string
  /** Where and how the coupon can be used. */
  tags: string[]
  /** The wash modes it is limited to; empty when all are allowed. */
  washError: string
  /** It is about to expire, and hasn't yet. */
  isExpired: boolean
}

const DAY = 86_400_000
const EVERY_MODE = '全部模式可用'
const OFFLINE = 2

const modeNames: Record<string, string | undefined> = {
  [enum_wash_model.MODEL_FAST]: '快洗',
  [enum_wash_model.MODEL_REGULAR]: '普洗',
  [enum_wash_model.MODEL_BETTER]: '精洗',
  [enum_wash_model.MODEL_A0SELF]: '自助洗',
}

const channelNames: Record<number, string | undefined> = {
  [enum_wash_channel.APP]: 'app',
  [enum_wash_channel.WECHAT]: '微信小程序',
  [enum_wash_channel.ALIPAY]: '支付宝小程序',
  [enum_wash_channel.H5]: '网页',
  [enum_wash_channel.ABC]: '农行APP',
}

type Worth = Pick<ICouponDisplayInfo, 'cvalue' | 'cunit' | 'cdesc'>

const yuan = (cvalue: Numeric = '', cdesc = '立减'): Worth => ({ cvalue, cunit: '元', cdesc })
const once = (cdesc = ''): Worth => ({ cvalue: 1, cunit: '次', cdesc })

function ownWorth({ ticketType, ticketParam1, ticketParam2 }: ITicket): Worth {
  switch (String(ticketType)) {
    case '10':
      return yuan(ticketParam2)
    case '20':
      return yuan(ticketParam1)
    case '30':
      return { cvalue: Number((10 * (1 - Number(ticketParam1 ?? 0))).toFixed(2)), cunit: '折', cdesc: '' }
    case '50':
      return ticketParam1 === '0' ? once() : yuan(ticketParam1, '用券价')
    default:
      return once()
  }
}

function partnerWorth({ discountType, money }: ITicket): Worth {
  if (discountType === 2 && Number(money) === 0) return once('免费洗车券')
  return yuan(money, discountType === 1 ? '洗车抵扣券' : '智能洗车券')
}

function limitOfModes(codes: ITicket['washModelList']) {
  if (!codes?.length || codes.includes(enum_wash_model.MODEL_NORMAL)) return ''
  const names = codes.map(code => modeNames[code]).filter(Boolean)
  return `限${names.join('、') || '指定'}模式可用`
}

function limitOfChannels({ useType, platformTypeList }: ITicket) {
  const names = useType === OFFLINE ? ['线下使用'] : platformTypeList?.map(code => channelNames[code]).filter(Boolean)
  return names?.length ? `限${names.join('、')}可用` : ''
}

const limitsOfPartner = ({ regionName, usableStatus, full }: ITicket) => [
  regionName ? `限${regionName}地区使用` : '',
  usableStatus !== 1 && Number(full) > 0 ? `订单金额需满${full}元可用` : '',
]

/** The first of the moments that can be read. */
function write(...moments: (Numeric | undefined)[]) {
  const moment = moments.map(chinaTime).find(Boolean)
  return moment ? getDateFormat(moment, 'Y-M-D H:I:S') : ''
}

const endsWithin = (days: number, end?: Numeric) => {
  const left = chinaTime(end) - Date.now()
  return left > 0 && left < days * DAY
}

export function genarateCouponInfo(coupon: ITicket): ICouponDisplayInfo {
  const { takeEffectTime, invalidTime, ticketSetStartTime, ticketSetEndTime, ticketStatus } = coupon
  const isPartner = coupon.thirdTicketType === 1
  const [start, end] = isPartner && coupon.startTime && coupon.endTime ? [coupon.startTime, coupon.endTime] : []
  const washError = limitOfModes(coupon.washModelList)
  const limits = [washError || EVERY_MODE, limitOfChannels(coupon), ...(isPartner ? limitsOfPartner(coupon) : [])]
  return {
    ...(isPartner ? partnerWorth(coupon) : ownWorth(coupon)),
    startTimeStr: write(start) || takeEffectTime || write(ticketSetStartTime, coupon.startDateTime),
    endTimeStr: write(end) || invalidTime || write(ticketSetEndTime, coupon.endDateTime),
    start_time: coupon.useTimeDTO?.startTime ?? coupon.startTimeNewCoupon ?? '',
    end_time: coupon.useTimeDTO?.endTime ?? coupon.endTimeNewCoupon ?? '',
    tags: limits.filter(Boolean),
    washError,
    isExpired:
      (ticketStatus === 0 && endsWithin(4, invalidTime || ticketSetEndTime)) ||
      (!!end && !ticketStatus && endsWithin(3, ticketSetEndTime)),
  }
}
