/*
 * Decides which coupons fit the wash mode being bought. Each coupon is held against the chosen
 * mode and the modes on sale; one that doesn't fit stays in the list as a copy marked unusable,
 * and a second list leaves the unusable ones out.
 */
import type { WashModeItem } from '@/api/machineInfo'
import { isUnusable } from '@/components/coupon/couponState'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { OrderCoupon } from '@/models/orderCoupon'

type Mode = Pick<WashModeItem, 'carWashModeCode'>

export const isOwnCoupon = ({ payType }: OrderCoupon) =>
  payType === enum_micro_pay.TICKET_PAY || payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ

/** The service also offers coupons that can't be used yet. For those this returns their start. */
export const startOf = ({ payType, startTime }: OrderCoupon) => {
  // With any other pay type a start in the future is ignored.
  const start = payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ ? startTime : undefined
  return start && start > Date.now() ? start : undefined
}

export const isUpgrade = ({ worth }: OrderCoupon) => worth.kind === 'upgrade'

export function verifyMicroServiceUsed({ worth, modes: paid }: OrderCoupon, mode: Mode, modes: Mode[]) {
  // The target of an upgrade must be on sale, whichever mode is chosen.
  if (worth.kind === 'upgrade' && !modes.some(({ carWashModeCode }) => carWashModeCode === worth.mode)) return false
  // An empty list fits every mode, and so does one that holds MODEL_NORMAL.
  return !paid.length || paid.includes(enum_wash_model.MODEL_NORMAL) || paid.includes(mode.carWashModeCode)
}

/**
 * Without a chosen mode all coupons are marked unusable. The given objects aren't changed, and
 * their order is kept.
 */
export function getCouponFucMicro(coupons: OrderCoupon[], mode: Mode | undefined, modes: Mode[]) {
  const couponsList = coupons.map(coupon =>
    mode && verifyMicroServiceUsed(coupon, mode, modes) ? coupon : { ...coupon, isUsable: false },
  )
  return { couponsList, effectList: couponsList.filter(coupon => !isUnusable(coupon, true)) }
}
