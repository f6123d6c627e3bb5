import { enum_micro_pay } from '@/constants/payment'
import { machineOrderRequest } from '@/machine/order/machineOrder'

type GantryOrder = Parameters<typeof machineOrderRequest>[0] & {
  bankTradeNo?: string
}

/** The bank's right pays for the whole order and is sent as a coupon. */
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
