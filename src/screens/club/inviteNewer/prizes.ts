/*
 * Turns the coupon templates of an invitation's reward into texts for display, and seconds into
 * clock parts. prizesOf works out one end date for the whole reward, and textOf picks the words by
 * the template's type.
 */
import type { IInviteCouponTemplate, InviteReward } from '@/api/activities'
import type { Numeric } from '@/api/records'
import { chinaTime, getDateFormat } from '@/utils/dates'

export interface Prize {
  figure: Numeric
  unit: string
  title: string
  scope: string
  until: string
}

/** How a coupon reads; kinds that the campaign doesn't know aren't shown. */
function textOf({ ticketType, ticketParam1 = '' }: IInviteCouponTemplate): Omit<Prize, 'until'> | undefined {
  const everywhere = '全部模式可用'
  // Rounding removes floating point noise: 1 - 0.7 isn't exactly 0.3, but the result is 3, and
  // 0.85 gives 1.5. It is calculated for every type, though only '30' uses it.
  const tenths = Number((10 * (1 - Number(ticketParam1))).toFixed(2))
  // The type may be a number or a text, and case compares strictly, so 20 has to become '20'
  // first.
  switch (String(ticketType)) {
    case '50':
      return { figure: ticketParam1, unit: '元', title: `夜间${ticketParam1}元立洗券`, scope: everywhere }
    case '20':
      return { figure: ticketParam1, unit: '元', title: `${ticketParam1}元夜间洗车抵扣券`, scope: everywhere }
    case '30':
      return { figure: tenths, unit: '折', title: `${tenths}折精洗优惠券`, scope: '精洗模式可用' }
    default:
      return undefined
  }
}

export function prizesOf(reward?: InviteReward | null): Prize[] {
  const end = chinaTime(reward?.endTime)
  const until = end ? getDateFormat(end, 'Y/M/D') : '--'
  // A missing reward or list gives no prizes rather than an error.
  return (reward?.ticketTemplateDetailVOList ?? []).flatMap(template => {
    const text = textOf(template)
    return text ? { ...text, until } : []
  })
}

/**
 * Cuts fractions off instead of rounding, so 59.9 seconds stay '59' and never read '60'.
 */
const two = (count: number) => String(Math.floor(count)).padStart(2, '0')

/** Hours, minutes and seconds; a day and an hour are 25 hours. */
export const clockOf = (seconds: number) => [two(seconds / 3600), two((seconds / 60) % 60), two(seconds % 60)]
