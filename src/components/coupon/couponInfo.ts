/*
 * Turns a normalised coupon into the words on its card: the worth, the tags for its limits and the
 * warning that it ends soon. Each limit helper returns an empty string when there is no limit, and
 * these are filtered out before the tags are handed over. The limit of modes is also returned on
 * its own, because it serves as a reason why the coupon can't be used.
 */
import type { Coupon } from '@/api/coupons'
import { enum_ticket_status, enum_wash_channel, enum_wash_model } from '@/constants/products'
import { priceText } from '@/utils/money'

export interface ICouponDisplayInfo {
  /** The value, its unit and a label, such as 5, 元, 立减. */
  cvalue: string
  cunit: string
  cdesc: string
  tags: string[]
  /** The wash modes that the coupon is limited to; empty when it is good for all of them. */
  washError: string
  /**
   * True for an unused coupon that ends within four days, not for one that has already ended.
   */
  isExpired: boolean
}

/**
 * Four days in milliseconds.
 */
const SOON = 4 * 86_400_000
const EVERY_MODE = '全部模式可用'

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

/**
 * Without an amount the value stays empty, but the unit and the label remain.
 */
const yuan = (amount: number | undefined, cdesc: string): Worth => ({
  cvalue: amount === undefined ? '' : priceText(amount),
  cunit: '元',
  cdesc,
})

/** The Chinese way to name a discount: a share of 0.2 off is "8折", eight tenths of the price. */
export const tenthsOf = (share = 0) => priceText(10 * (1 - share))

/**
 * The first match wins: 5 yuan off gives 5, 元, 立减, and a share of 0.3 gives 7 and 折. A price of 0
 * falls through to the last line and counts as one wash, as does any other kind.
 */
function worthText({ worth, isPartners }: Coupon): Worth {
  if (worth.kind === 'off') return yuan(worth.yuan, isPartners ? '洗车抵扣券' : '立减')
  if (worth.kind === 'share') return { cvalue: tenthsOf(worth.share), cunit: '折', cdesc: '' }
  if (worth.kind === 'price' && worth.yuan !== 0) return yuan(worth.yuan, isPartners ? '智能洗车券' : '用券价')
  return { cvalue: '1', cunit: '次', cdesc: isPartners ? '免费洗车券' : '' }
}

/**
 * No codes, or the code for normal among them, means no limit. Unknown codes are dropped from the
 * names; if none is left, 指定 stands in, so that the limit doesn't vanish.
 */
function limitOfModes(codes: string[]) {
  if (!codes.length || codes.includes(enum_wash_model.MODEL_NORMAL)) return ''
  const names = codes.map(code => modeNames[code]).filter(Boolean)
  return `限${names.join('、') || '指定'}模式可用`
}

/**
 * Offline use hides the channels. Unknown channels are dropped, and without a known one there is
 * no tag at all.
 */
function limitOfChannels({ isOffline, channels }: Coupon) {
  const names = isOffline ? ['线下使用'] : channels.map(code => channelNames[code]).filter(Boolean)
  return names.length ? `限${names.join('、')}可用` : ''
}

/**
 * The minimum is mentioned only while the coupon isn't usable and the amount is above 0.
 */
const limitsOfPartner = ({ regionName, isUsable, minimum = 0 }: Coupon) => [
  regionName ? `限${regionName}地区使用` : '',
  !isUsable && minimum > 0 ? `订单金额需满${minimum}元可用` : '',
]

/**
 * A missing end becomes 0, which puts `left` far below zero and so never warns.
 */
function endsSoon({ ticketStatus, endTime = 0 }: Coupon) {
  const left = endTime - Date.now()
  return ticketStatus === enum_ticket_status.unused && left > 0 && left < SOON
}

export function genarateCouponInfo(coupon: Coupon): ICouponDisplayInfo {
  const washError = limitOfModes(coupon.modes)
  const limits = [
    washError || EVERY_MODE,
    limitOfChannels(coupon),
    ...(coupon.isPartners ? limitsOfPartner(coupon) : []),
  ]
  return { ...worthText(coupon), tags: limits.filter(Boolean), washError, isExpired: endsSoon(coupon) }
}
