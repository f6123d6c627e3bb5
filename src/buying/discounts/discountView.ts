/*
 * Turns the state of an order into the kind and text of its discount rows. loadingOf first reduces
 * sign-in, goods and the load to one word; the row functions return a fixed row for anything but
 * 'ready' and look at the actual data only after that.
 */
import type { RightsItem } from '@/api/machineInfo'
import { enum_micro_pay } from '@/constants/payment'
import type { OrderCoupon } from '@/models/orderCoupon'
import { priceText } from '@/utils/money'
import { isUpgrade } from '../coupons/couponFit'

export interface Discount {
  /** 'taken' is in use, 'offer' invites the driver to choose, 'none' leaves nothing to choose. */
  kind: 'loading' | 'failed' | 'taken' | 'offer' | 'none' | 'bind'
  text: string
}

type Loading = 'guest' | 'priceless' | 'loading' | 'failed' | 'ready'

interface Load {
  settled: boolean
  failed: boolean
}

export interface Buyer {
  signedIn?: boolean
  goods: 'loading' | 'missing' | 'ready'
}

/**
 * The first match wins: a guest is told to log in whatever else is wrong, and a failure shows even
 * if the load counts as settled. `signedIn` undefined and goods still loading don't decide
 * anything here; the load does.
 */
export function loadingOf({ signedIn, goods }: Buyer, load: Load): Loading {
  if (signedIn === false) return 'guest'
  if (goods === 'missing') return 'priceless'
  if (load.failed) return 'failed'
  return load.settled ? 'ready' : 'loading'
}

/**
 * Leaving 'ready' out of the keys makes the compiler insist that the row functions deal with it
 * before they look here.
 */
const unsettled: Record<Exclude<Loading, 'ready'>, Discount> = {
  guest: { kind: 'none', text: '请先登录' },
  priceless: { kind: 'none', text: '--' },
  loading: { kind: 'loading', text: '' },
  failed: { kind: 'failed', text: '加载失败，点击重试' },
}

export function couponRow(loading: Loading, usable: number, coupon: OrderCoupon | undefined, money: number): Discount {
  if (loading !== 'ready') return unsettled[loading]
  if (!coupon) return { kind: usable ? 'offer' : 'none', text: `${usable}张可用` }
  // An upgrade with another pay type is shown as an amount.
  const upgrades = coupon.payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ && isUpgrade(coupon)
  return { kind: 'taken', text: upgrades ? '已使用模式升级券' : `-¥${priceText(money)}` }
}

interface MemberPoints {
  supported: boolean
  owned: number
  money: number
}

export function pointsRow(loading: Loading, { supported, owned, money }: MemberPoints): Discount {
  if (loading !== 'ready') return unsettled[loading]
  if (!supported) return { kind: 'none', text: '不可用' }
  // Supported points that pay nothing show the balance, so 80 points with 0 yuan read '80积分'.
  return money ? { kind: 'taken', text: `-¥${priceText(money)}` } : { kind: 'none', text: `${owned}积分` }
}

export function rightsRow(loading: Loading, offered: RightsItem[], needsBind: boolean, money: number): Discount {
  if (loading !== 'ready') return unsettled[loading]
  // Comes before the money, so the invitation to bind shows even if a right already takes
  // something off.
  if (needsBind) return { kind: 'bind', text: '去绑定车牌，享0元洗车' }
  if (money) return { kind: 'taken', text: `-¥${priceText(money)}` }
  // One right without a reason against it is enough for "not used"; an empty list reads as not
  // available.
  return { kind: 'none', text: offered.some(({ disableUsedReason }) => !disableUsedReason) ? '未使用' : '不可用' }
}
