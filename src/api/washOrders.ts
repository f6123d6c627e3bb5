import { get, post } from './endpoint'
import type { Id, Numeric } from './records'

export interface WashOrderDetail {
  orderId: Id
  orderNo: string
  /** A value of `enum_micro_order_status`. */
  orderStatus: number
  /** The wash mode's name. */
  orderTitle?: string
  /** JSON text of `OrderItem`s, or nothing. */
  orderContent?: string
  /** Milliseconds. */
  createDate: Numeric
  serviceStartTime?: number | null
  serviceEndTime?: Numeric | null
  /** Seconds in which a paid order may still start. */
  timeLeft?: number | null
  factoryId: Id
  /** The machine's device number. */
  factoryNo: string
  factoryName: string
  /** The machine's number at its station. */
  deviceNum?: Numeric
  isAlarm?: boolean | number
  /** Somebody stopped the machine, like emergency 1. */
  isEmergency?: boolean | number
  emergency?: number
  userId: Id
}

export interface OrderItem {
  skuId: Id
  /** Minutes at an in-bay machine, otherwise 1. */
  count: Numeric
  stationNum?: number | ''
  modeId?: Id
  a0Price?: Numeric
  carWashUnitTime?: Numeric
  carType?: Numeric
  /** Minutes of an extension, and its price in fen. */
  delayDuration?: Numeric
  delayAmount?: string
}

export interface WashOrderListItem {
  orderId: Id
  orderStatus: number
  orderTitle: string
  orderContent?: string
  factoryNo: string
  factoryName: string
  factoryAddress: string
  createDate: Numeric
  /** As in "[333]". */
  goodsSkuIds?: string
  carNo?: string
  payPrice: number
  /** There once the driver has evaluated the order. */
  evaluationVO?: object | null
}

/** The order as the order service keeps it; money in yuan. */
export interface MicroOrderDetail {
  orderId: Id
  orderNo: string
  orderTitle?: string
  factoryNo: string
  factoryId: Id
  price: number
  payPrice: number
  orderDetailsVO?: { content: string; createTime?: Numeric }
}

export interface OrderBaseInfo {
  orderNo: string
  orderStatus: number
  orderTitle?: string
  orderContent?: string
  factoryId: Id
  factoryNo: string
  factoryName: string
  factoryAddress: string
  price: number
  payPrice: number
  a0price?: number
  orderRenewal?: boolean | number
  /** Minutes. */
  orderRenewalTime?: Numeric
  orderRenewalPrice?: Numeric
  /** The partner that an order was paid through. */
  thirdPayType?: number | null
  isEmergency?: boolean | number
  /** Keys of the photos. */
  washCarBeforePic?: string
  washCarAfterPic?: string
  serviceStartTime?: Numeric
  serviceEndTime?: Numeric
}

export interface WashOrderDetailV2 {
  orderBaseInfo: OrderBaseInfo
  /** What each kind of payment covered. */
  orderPayDetailVOList: { payType: number; discountPrice: number; createTime: Numeric }[] | null
}

interface Payment {
  price: Numeric
  type: number
}

/** Money in yuan. */
export interface CreateWashOrderRequest {
  clientId: '10000'
  clientType: number
  deviceNo: string
  discountPrice: string
  factoryId: Id
  openId: string
  /** JSON text of `OrderItem`s. */
  orderContent: string
  orderTitle: string
  orderType: 1
  payPrice: Numeric
  price: Numeric
  remark: ''
  mode: string
  activityPayCommandList: (Payment & { tradeNo?: Id; payNo?: Id; payContent?: string })[]
  cashPayCommand?: Payment & { openId: string }
  cardPayCommand?: Payment
  ticketPayCommand?: Payment & { ticketCode: Id }
  pointPayCommand?: Payment & { point: number; userId: Id }
  /** JSON text. */
  extParam?: string
  carType?: number | ''
  carNo?: string
  source?: 'WASH000030'
}

/** The pay data and channel come when there is money to pay. */
export interface CreatedWashOrder {
  orderId: Id
  payInfo?: unknown
  type?: Numeric
}

export const createWashorderAPI = post<CreateWashOrderRequest, CreatedWashOrder | null>('/washorder/create')

export const getWashorderDetailAPI = get<{ orderId: Id }, WashOrderDetail | null>('/washorder/detail')

/** The driver's latest order. */
export const getWashorderLastAPI = get<void, WashOrderDetail | null>('/washorder/last')

/** The latest order at a machine, whoever's it is. */
export const getWashDeviceLastAPI = get<{ deviceNo: string }, WashOrderDetail | null>('/washorder/lastOrderByDeviceNo')

export const cancelWashorderAPI = get<{ orderId: Id }>('/washorder/cancel')

/** Asks the machine of a paid order to start once more. */
export const restartWashorderAPI = get<{ orderId: Id }>('/washorder/restart')

export const getOrderListApi = post<
  { mobile: string; current: number; size: number },
  { records: WashOrderListItem[]; total: number } | null
>('/washorder/getPageListForThreeMonth')

export const getWashorderDetailNewAPI = get<{ orderId: Id }, WashOrderDetailV2 | null>('/washorder/detailToC/V2')

export const getMicroOrderDetailAPI = get<{ orderId: Id }, MicroOrderDetail | null>('/order/detail')

/** Photos of the car before and after the wash: addresses, or paths on the host of pictures. */
export const getOrderCaptureAPI = get<{ orderId: Id }, { photoBefore?: string; photoAfter?: string } | null>(
  '/washorder/orderCaptureLog/get',
)
