/*
 * Settles which way to pay applies to an order, and tells why a bill can't be paid yet.
 */
import type { PayTypeOption } from '@/buying/payment/payOptions'
import { enum_micro_pay } from '@/constants/payment'

interface PayChoice {
  options: PayTypeOption[]
  price: number
  restAmount?: number
  chosen?: number
  /** Null if the driver has to choose. */
  preset?: number | null
}

export function settlePayType({ options, price, restAmount = 0, chosen, ...choice }: PayChoice) {
  const { preset = enum_micro_pay.WXPAY_APP } = choice
  const offered = (payType?: number) => options.find(({ type, enable }) => enable && type === payType)?.type
  if (offered(chosen)) return chosen
  const [only, ...others] = options
  // A lone option is settled before `preset` is looked at, so it is taken even where the driver
  // has to choose. An empty list gives undefined.
  if (others.length === 0) return only?.enable ? only.type : undefined
  if (preset === null) return undefined
  return (restAmount >= price && offered(enum_micro_pay.BALANCE_PAY)) || offered(preset)
}

interface Bill {
  payType?: number
  total: number
  restAmount?: number
}

export function payObstacle({ payType, total, restAmount = 0 }: Bill) {
  // Zero, negative and NaN totals count as nothing to pay, even without a way to pay.
  if (!(total > 0)) return undefined
  if (payType === undefined) return '请先选择支付方式'
  return payType === enum_micro_pay.BALANCE_PAY && restAmount < total ? '余额不足，请选择其它支付方式' : undefined
}
