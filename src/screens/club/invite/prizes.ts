/*
 * Turns the coupons of an invitation's reward into texts for display, and a number of seconds into
 * clock parts. prizesOf formats the end date once, asks textOf for the words of each coupon and
 * leaves out those that have none.
 */
import type { InviteReward } from '@/api/activities'
import type { CouponWorth } from '@/api/coupons'
import { tenthsOf } from '@/components/coupon/couponInfo'
import { getDateFormat } from '@/utils/dates'

export interface Prize {
  figure: string | number
  unit: string
  title: string
  scope: string
  until: string
}

function textOf(worth: CouponWorth): Omit<Prize, 'until'> | undefined {
  const scope = '全部模式可用'
  if (worth.kind === 'price' && worth.yuan !== undefined)
    return { figure: worth.yuan, unit: '元', title: `夜间${worth.yuan}元立洗券`, scope }
  if (worth.kind === 'off' && worth.yuan !== undefined)
    return { figure: worth.yuan, unit: '元', title: `${worth.yuan}元夜间洗车抵扣券`, scope }
  // A price or an amount off whose yuan is missing also ends here, so no title can read
  // "undefined元".
  if (worth.kind !== 'share') return undefined
  // A share of 0.7 off leaves 3 tenths to pay, shown as 3折.
  const tenths = tenthsOf(worth.share)
  return { figure: tenths, unit: '折', title: `${tenths}折精洗优惠券`, scope: '精洗模式可用' }
}

export function prizesOf(reward?: InviteReward | null): Prize[] {
  const until = getDateFormat(reward?.endTime, 'Y/M/D') || '--'
  return (reward?.ticketTemplateDetailVOList ?? []).flatMap(({ worth }) => {
    const text = textOf(worth)
    // flatMap drops the empty array, so a coupon without a text leaves no gap in the list.
    return text ? { ...text, until } : []
  })
}

/**
 * 3661 seconds give 1.01 hours, cut to 1 and padded to '01'. Numbers with more than two digits
 * keep them all.
 */
const two = (count: number) => String(Math.floor(count)).padStart(2, '0')

/** A day counts as 24 hours, so that the hours may go beyond 24. */
export const clockOf = (seconds: number) => [two(seconds / 3600), two((seconds / 60) % 60), two(seconds % 60)]
