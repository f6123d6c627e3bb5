import { enum_micro_pay } from '@/constants/payment'
import { machineOrderRequest } from '@/machine/order/machineOrder'

type GantryOrder = Parameters<typeof machineOrderRequest>[0] & {
  /** With which the bank pays, where its right is chosen. */
  bankTradeNo?: string
}

/** The order of a wash under a gantry. The bank's right pays the whole of it as a ticket. */
export function gantryOrderRequest({ bankTradeNo, ...order }: GantryOrder) {
  const request = machineOrderRequest(order)
  if (!bankTradeNo) return request
  const type = enum_micro_pay.PAY_CCB_COUPON
  return {
    ...request,
    activityPayCommandList: [],
    pointPayCommand: undefined,
    ticketPayCommand: { price: order.prices.initial, ticketCode: bankTradeNo, type },
  }
}
