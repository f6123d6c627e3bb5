import type { WashModeItem } from '@/api/machineInfo'
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import type { OrderCoupon } from '@/models/orderCoupon'

const UPGRADE = '60'

type Mode = Pick<WashModeItem, 'carWashModeCode'>

export const isOwnCoupon = ({ payType }: OrderCoupon) =>
  payType === enum_micro_pay.TICKET_PAY || payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ

/** When a coupon can be used at last, where the service offers it too early. */
export const startOf = ({ payType, ticketSetStartTime }: OrderCoupon) => {
  const start = payType === enum_micro_pay.TICKET_PAY_VDL_HXYZ ? Number(ticketSetStartTime) : 0
  return start > Date.now() ? start : undefined
}

/** A coupon that turns the mode into a better one instead of taking money off. */
export const isUpgrade = ({ dpromotionMode }: OrderCoupon) => String(dpromotionMode) === UPGRADE

/** Whether a coupon may pay for a mode; `modes` are those that the machine sells. */
export function verifyMicroServiceUsed(coupon: OrderCoupon, mode: Mode, modes: Mode[]) {
  const sold = ({ carWashModeCode }: Mode) => carWashModeCode === coupon.ticketSetParam2
  if (isOwnCoupon(coupon) && isUpgrade(coupon) && !modes.some(sold)) return false
  const { applyService } = coupon
  return (
    !applyService || applyService.includes(enum_wash_model.MODEL_NORMAL) || applyService.includes(mode.carWashModeCode)
  )
}

/** Marks the coupons that don't fit the chosen mode; `effectList` holds those that can be used. */
export function getCouponFucMicro(coupons: OrderCoupon[], mode: Mode | undefined, modes: Mode[]) {
  const couponsList = coupons.map(coupon =>
    mode && verifyMicroServiceUsed(coupon, mode, modes) ? coupon : { ...coupon, serviceStatus: 0, usableStatus: 0 },
  )
  return { couponsList, effectList: couponsList.filter(({ usableStatus }) => usableStatus === 1) }
}
