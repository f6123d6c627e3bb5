/*
 * Decides whether the driver may switch points on for an order, and which text says so. The first
 * check that applies wins, so their order sets which reason is shown.
 */
import { enum_micro_pay, enum_pay_type } from '@/constants/payment'
import type { priceOrder } from './orderPrices'

interface MemberPoints {
  supported: boolean
  points: number
  baseNum?: number
  rightsType?: number
  payType?: number
  prices: Pick<ReturnType<typeof priceOrder>, 'due' | 'byPoints' | 'pointsSpent'>
}

const yearCards: (number | undefined)[] = [enum_pay_type.PAY_YEAR, enum_micro_pay.YEAR_CARD]

export function pointsStatus({ supported, points, baseNum, rightsType, payType, prices }: MemberPoints) {
  // A baseNum of 0 falls back to 20 as well, not only a missing one.
  const fewest = baseNum || 20
  const isFree = prices.due === 0 || rightsType === enum_micro_pay.PAY_CCB_COUPON || yearCards.includes(payType)
  if (!supported) return { locked: true, text: '该站点不支持使用积分' }
  if (points < fewest) return { locked: true, text: `满${fewest}积分才可用` }
  // Must come before the next check: with nothing due byPoints is 0 too, and the text would
  // wrongly call the amount too low.
  if (isFree) return { locked: true, text: '本单0元无需抵用积分' }
  if (!prices.byPoints) return { locked: true, text: '金额过低不能使用' }
  return { locked: false, text: `${prices.pointsSpent}积分抵用${prices.byPoints}元` }
}
