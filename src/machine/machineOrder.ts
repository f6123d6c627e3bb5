/*
 * Builds the request that creates a wash order from a mode and its prices, and chooses how the
 * created order is paid. The request starts from the general orderRequest; then either partner
 * points take over the whole payment, or the station's offer and a price of zero are added as
 * activities. wayToPay decides separately, from the total and the pay type.
 */
import type { MachineStation } from '@/api/machineInfo'
import type { PartnerPoints } from '@/api/partnerPayments'
import type { Id } from '@/api/records'
import type { CreateWashOrderRequest } from '@/api/washOrders'
import { type OrderedWash, orderRequest } from '@/buying/discounts/orderRequest'
import { PARTNER_WASH_POINTS } from '@/buying/payment/payOptions'
import { paidWithOrder, payByPartnerPoints, payByWallet, type WayToPay } from '@/buying/payment/waysToPay'
import { enum_micro_pay } from '@/constants/payment'
import type { WashMode } from '@/models/autowashModel'
import { readAmount, round2 } from '@/utils/money'

/** What a mode costs at a machine that has offers of its own. */
export const offerPrice = ({ specPrice, factoryPrice }: WashMode) => readAmount(specPrice ?? factoryPrice)

interface MachineOrder extends Omit<OrderedWash, 'item'> {
  /** The machine leaves out the roof and what stands on it. */
  avoidsRoof?: boolean
  /**
   * Has to be given when points pay: the point command takes it through a cast, so the compiler
   * doesn't report a missing one.
   */
  userId?: Id
}

type Request = CreateWashOrderRequest

const activity = (type: number, price: Request['price'], more = {}) => ({ type, price, ...more })

/** The order of a mode, whose price may be lower than the mode's own by an offer of the station. */
export function machineOrderRequest({ avoidsRoof, userId, ...order }: MachineOrder): Request {
  const { mode, prices, payType } = order
  const extParam = avoidsRoof ? JSON.stringify({ taxiModelWash: 'TAXI_WASH' }) : undefined
  const request: Request = orderRequest({ ...order, item: {}, extParam })
  const price = readAmount(mode.factoryPrice)
  // The offer is the part of the discount that comes before any coupon. With a mode price of 15,
  // an initial price of 12 and a total of 9, the offer is 3 and the whole discount 6.
  const offer = round2(price - prices.initial)
  const discount = round2(price - prices.total)
  // Points pay all that is left, so the activities, the ticket and the cash are emptied, and the
  // amount moves from payPrice to discountPrice and the point command. A total of 0 leaves nothing
  // for points to pay and takes the path below.
  if (payType === enum_micro_pay.YJ_POINT && prices.total > 0)
    return {
      ...request,
      price,
      payPrice: 0,
      discountPrice: request.payPrice as string,
      activityPayCommandList: [],
      ticketPayCommand: undefined,
      cashPayCommand: undefined,
      pointPayCommand: { point: PARTNER_WASH_POINTS, price: request.payPrice, type: payType, userId: userId as Id },
    }
  // The offer comes first and only if it lowers the price. The zero activity depends on the mode's
  // own price, so a mode of 15 that an offer lowers to 0 gets the offer activity and not this one.
  const activities = [
    ...(offer > 0 ? [activity(enum_micro_pay.ACTIVITY_SUPER, offer.toFixed(2))] : []),
    ...request.activityPayCommandList,
    ...(price === 0 ? [activity(enum_micro_pay.ACTIVITY_ZERO, 0, { payContent: '0元订单' })] : []),
  ]
  return { ...request, price, discountPrice: discount.toFixed(2), activityPayCommandList: activities }
}

interface Payment {
  /** In yuan. */
  total: number
  payType?: number
  partnerPoints?: PartnerPoints | null
  phone?: string
  station: Pick<MachineStation, 'id'>
  askPassword: () => Promise<string | undefined>
}

/** How the created order gets its money. */
export function wayToPay({ total, payType, partnerPoints, phone = '', station, askPassword }: Payment): WayToPay {
  // With nothing left to pay, or with the balance, no further payment step follows the order.
  if (!(total > 0) || payType === enum_micro_pay.BALANCE_PAY) return paidWithOrder
  if (payType !== enum_micro_pay.YJ_POINT || !partnerPoints) return payByWallet
  return payByPartnerPoints({ points: partnerPoints, phone, factoryId: station.id, askPassword })
}
