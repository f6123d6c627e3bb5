/*
 * Tells how many points an order earns, one for each full yuan paid, and whether they lift the
 * member to the next level. The result is undefined when there is nothing to announce.
 */
import type { IUserVipInfo } from '@/api/member'
import { enum_micro_pay } from '@/constants/payment'

interface EarningOrder {
  member: Pick<IUserVipInfo, 'currentShowPoint' | 'distancePoint' | 'nextLevelName'>
  price: number
  payType?: number
  /** Without gifts, which earn no points. */
  realRestAmount: number
  factoryType?: number
}

const OWN_STATION = 1
const TOP_LEVEL = 'max'

export function earningText({ member, price, payType, realRestAmount, factoryType }: EarningOrder) {
  const paid = payType === enum_micro_pay.BALANCE_PAY ? Math.min(price, realRestAmount) : price
  const points = payType === enum_micro_pay.YJ_POINT ? 0 : Math.floor(paid)
  // Written as a negation so that a price that is NaN earns nothing either.
  if (!(points > 0) || factoryType !== OWN_STATION) return undefined
  const { currentShowPoint, nextLevelName } = member
  const { distancePoint: missing = 0 } = member
  // The points have to exceed the missing ones. An absent distancePoint counts as 0, which
  // announces no rise.
  const rises = currentShowPoint !== TOP_LEVEL && missing > 0 && points > missing
  return `+${points}积分${rises ? `，可升${nextLevelName}，领取升级礼包` : ''}`
}
