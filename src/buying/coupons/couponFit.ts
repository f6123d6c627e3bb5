import type { WashModeItem } from '@/api/machineInfo'
import { isUnusable } from '@/components/coupon/couponState'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { OrderCoupon } from '@/models/orderCoupon'

type Mode = Pick<WashModeItem, 'carWashModeCode'>

export const isOwnCoupon = ({ payType }: OrderCoupon) =>
  payType === enum_micro_pay.TICKET_PAY || payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ

/** When a coupon can be used at last, where the service offers it too early. */
export const startOf = ({ payType, startTime }: OrderCoupon) => {
  const start = payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ ? startTime : undefined
  return start && start > Date.now() ? start : undefined
}

/** A coupon that turns the mode into a better one instead of taking money off. */
export const isUpgrade = ({ worth }: OrderCoupon) => worth.kind === 'upgrade'

/** Whether a coupon may pay for a mode; `modes` are those that the machine sells. */
export function verifyMicroServiceUsed({ worth, modes: paid }: OrderCoupon, mode: Mode, modes: Mode[]) {
  if (worth.kind === 'upgrade' && !modes.some(({ carWashModeCode }) => carWashModeCode === worth.mode)) return false
  return !paid.length || paid.includes(enum_wash_model.MODEL_NORMAL) || paid.includes(mode.carWashModeCode)
}

/** Marks the coupons that don't fit the chosen mode; `effectList` holds those that can be used. */
export function getCouponFucMicro(coupons: OrderCoupon[], mode: Mode | undefined, modes: Mode[]) {
  const couponsList = coupons.map(coupon =>
    mode && verifyMicroServiceUsed(coupon, mode, modes) ? coupon : { ...coupon, isUsable: false },
  )
  return { couponsList, effectList: couponsList.filter(coupon => !isUnusable(coupon, true)) }
}
