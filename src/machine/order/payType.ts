import type { PayTypeOption } from '@/buying/payment/payOptions'
import { enum_micro_pay } from '@/constants/payment'

interface PayChoice {
  options: PayTypeOption[]
  /** Of the chosen mode, in yuan. */
  price: number
  /** On the driver's account. */
  restAmount?: number
  /** What the driver tapped. */
  chosen?: number
  /** What the order starts with where nothing speaks for another one; null has the driver choose. */
  preset?: number | null
}

/** How the order is paid: as the driver wants while that is offered, else without a question if that is possible. */
export function settlePayType({ options, price, restAmount = 0, chosen, ...choice }: PayChoice) {
  const { preset = enum_micro_pay.WXPAY_APP } = choice
  const offered = (payType?: number | null) => options.find(({ type, enable }) => enable && type === payType)?.type
  if (offered(chosen)) return chosen
  const [only, ...others] = options
  if (others.length === 0) return only?.enable ? only.type : undefined
  return (restAmount >= price && offered(enum_micro_pay.BALANCE_PAY)) || offered(preset)
}

interface Bill {
  payType?: number
  /** What there is to pay, in yuan. */
  total: number
  restAmount?: number
}

/** Why an order can't be paid as it stands. */
export function payObstacle({ payType, total, restAmount = 0 }: Bill) {
  if (!(total > 0)) return undefined
  if (payType === undefined) return '请先选择支付方式'
  return payType === enum_micro_pay.BALANCE_PAY && restAmount < total ? '余额不足，请选择其它支付方式' : undefined
}
