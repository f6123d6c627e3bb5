/*
 * Turns a wash mode and its prices into the request that creates an order, and chooses how that
 * order is paid. The general orderRequest does the work for ordinary payments, and its result is
 * rewritten only when partner points pay. wayToPay makes its choice from the total and the pay
 * type, without looking at the request.
 */
import type { MachineStation } from '@/api/machineInfo'
import type { PartnerPoints } from '@/api/partnerPayments'
import type { Id } from '@/api/records'
import type { CreateWashOrderRequest } from '@/api/washOrders'
import { type OrderedWash, orderRequest } from '@/buying/discounts/orderRequest'
import { PARTNER_WASH_POINTS } from '@/buying/payment/payOptions'
import { paidWithOrder, payByPartnerPoints, payByWallet, type WayToPay } from '@/buying/payment/waysToPay'
import { enum_micro_pay } from '@/constants/payment'
import type { WashMode } from '@/models/washMode'

/**
 * Only a missing specPrice falls back to the factory price, so an offer of 0 stays 0. A mode with
 * neither gives NaN.
 */
export const offerPrice = ({ specPrice, factoryPrice }: WashMode) => specPrice ?? factoryPrice ?? Number.NaN

interface MachineOrder extends Omit<OrderedWash, 'item' | 'fullPrice'> {
  avoidsRoof?: boolean
  /**
   * Required when points pay, although the cast in the point command hides a missing one from the
   * compiler.
   */
  userId?: Id
}

export function machineOrderRequest({ avoidsRoof, userId, ...order }: MachineOrder): CreateWashOrderRequest {
  const { mode, prices, payType } = order
  const extParam = avoidsRoof ? JSON.stringify({ taxiModelWash: 'TAXI_WASH' }) : undefined
  // The full price is the mode's own, while prices may already start from a lower offer. With 15
  // and 12, the request names a discount of 3.00.
  const request = orderRequest({ ...order, item: {}, fullPrice: mode.factoryPrice, extParam })
  if (payType !== enum_micro_pay.YJ_POINT || !(prices.total > 0)) return request
  // The spread has to come first so that the fields after it win. With 12 left to pay, payPrice
  // becomes 0, and the 12 move to discountPrice and the point command.
  return {
    ...request,
    payPrice: 0,
    discountPrice: request.payPrice,
    activityPayCommandList: [],
    ticketPayCommand: undefined,
    cashPayCommand: undefined,
    pointPayCommand: { point: PARTNER_WASH_POINTS, price: request.payPrice, type: payType, userId: userId as Id },
  }
}

interface Payment {
  total: number
  payType?: number
  partnerPoints?: PartnerPoints | null
  phone?: string
  station: Pick<MachineStation, 'id'>
  askPassword: () => Promise<string | undefined>
}

export function wayToPay({ total, payType, partnerPoints, phone = '', station, askPassword }: Payment): WayToPay {
  if (!(total > 0) || payType === enum_micro_pay.BALANCE_PAY) return paidWithOrder
  if (payType !== enum_micro_pay.YJ_POINT || !partnerPoints) return payByWallet
  // The password is passed on as a function, so choosing this way doesn't ask the driver for it
  // yet.
  return payByPartnerPoints({ points: partnerPoints, phone, factoryId: station.id, askPassword })
}
