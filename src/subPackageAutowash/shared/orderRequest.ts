/*
 * Turns the driver's choices and the prices already worked out for them into the request that
 * creates a wash order. The price is split over up to three payments: a coupon, a right and, for
 * what is still due, money. Nothing is priced here, so choices and prices must belong together.
 * The function sends nothing itself; it reads the open id and the platform and returns a plain
 * object.
 */
import { getOpenId } from '@/api/analytics'
import type { MachineStation } from '@/api/machineInfo'
import type { Id } from '@/api/records'
import type { CreateWashOrderRequest, OrderItem } from '@/api/washOrders'
import { enum_client_type } from '@/constants/payment'
import type { RootState } from '@/models/storeTypes'
import { device } from '@/platform/device'
import { priceText } from '@/utils/money'
import { isOwnCoupon } from '@/wash/couponFit'
import type { priceOrder } from '@/wash/orderPrices'

export interface InBayOrder {
  /** The store may hold that of another page by now. */
  station: MachineStation
  deviceNo: string
  /** Empty when no plate was read. */
  plate: string
  /** What differs between the kinds of machine. */
  item: Partial<OrderItem>
  /** Channel for what there is to pay. */
  payType: number
}

type Prices = ReturnType<typeof priceOrder>
type Choices = RootState['autowashModel']

/**
 * A coupon that takes nothing off the price is left out of the order, so it isn't spent for
 * nothing.
 */
function ticketPayment({ currentCoupon: coupon }: Choices, { byCoupon }: Prices) {
  if (!coupon || !byCoupon) return undefined
  // Own coupons are known by their ticket id, those of partners by the code they carry: ticketId 7
  // in one case, 'Q1' in the other.
  const ticketCode = (isOwnCoupon(coupon) ? coupon.ticketId : coupon.qrCode) as Id
  return { price: byCoupon, ticketCode, type: coupon.payType }
}

/**
 * The service gets a list here, empty without a right. The right is named by its pay type, so one
 * without it is never sent.
 */
const rightPayment = ({ rights: right }: Choices, { byRights }: Prices) =>
  right?.payType
    ? [{ price: byRights, type: right.payType, tradeNo: right.equitiesId, payNo: right.userEquitiesId }]
    : []

/** The order for what the driver has chosen at an in-bay machine, paid without points. */
export function orderRequest(
  choices: Choices,
  prices: Prices,
  { station, deviceNo, plate, item, payType }: InBayOrder,
) {
  const { id: factoryId, factoryDevice } = station
  // The cast checks nothing: a wash must have been chosen before this is called, or reading its
  // fields below throws.
  const wash = choices.currentModel as NonNullable<Choices['currentModel']>
  const payPrice = priceText(prices.due)
  const openId = getOpenId() ?? ''
  // The item is spread last, so what a kind of machine sets replaces the value taken from the
  // wash.
  const content: OrderItem = {
    stationNum: factoryDevice.stationNum ?? '',
    count: wash.washSetDefaultTime ?? '',
    skuId: wash.id,
    a0Price: wash.a0Price,
    carWashUnitTime: wash.carWashUnitTime,
    ...item,
  }
  return {
    clientId: '10000',
    clientType: device.platform === 'ios' ? enum_client_type.ios_app : enum_client_type.android_app,
    deviceNo,
    discountPrice: (prices.initial - prices.due).toFixed(2),
    factoryId,
    openId,
    orderContent: JSON.stringify([content]),
    orderTitle: wash.carWashMode,
    orderType: 1,
    payPrice,
    price: prices.initial,
    remark: '',
    mode: wash.carWashModeCode,
    activityPayCommandList: rightPayment(choices, prices),
    carType: '',
    carNo: plate,
    source: 'WASH000030',
    cashPayCommand: prices.due > 0 ? { openId, price: payPrice, type: payType } : undefined,
    ticketPayCommand: ticketPayment(choices, prices),
  } satisfies CreateWashOrderRequest
}
