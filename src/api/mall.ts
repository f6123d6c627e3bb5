import type { ITicket } from './coupons'
import { get, post } from './endpoint'
import { withPictures } from './pictures'
import type { Id, Position } from './records'

/** Anything that is sold for money, for points or for both. */
export interface IPointProduct {
  id: Id
  /** The part before the first "-" is the id of the right that the product gives. */
  productCode: string
  skuId: Id
  productName: string
  productDesc?: string
  productType: number
  platformType?: number
  /** Yuan to pay. */
  cash: number
  /** Points to pay. */
  point: number
  /** Yuan before the discount. */
  price: number
  pictureUrl: string
  previewImage?: string
  /** 1: on sale. */
  status: number
  /** The lowest member level that may buy; empty: anyone. */
  limitLevel?: string
  limitStartTime?: string
  limitEndTime?: string
  limitTime?: number
  /** Milliseconds until the special offer ends. */
  countdownTime?: number
  productNum?: number
  tenantId?: string
  tenantName?: string
  brandType?: number
  brandTypeName?: string
  background?: string
  sort?: number
  createTime?: string
  /** Of a right: the days that it can be used. */
  extend1?: string
}

export interface OrderLine {
  skuId: Id
  count: number
}

export interface IPointOrderCommand {
  orderContent: OrderLine[]
  payPoint: number
  /** Yuan. */
  payPrice: number
  payType: number
  clientType: number
  /** 2: the phone app. */
  source: number
  /** Who shared the product. */
  extend1?: string
  /** The plate for a right. */
  extend5?: string
}

/** Payment parameters come when there is money to pay. */
export interface CreatedOrder {
  id: Id
  cashPayResponse?: unknown
}

export interface IPointOrder {
  id: Id
  orderStatus: number
  userEquities?: { userEquitiesId: Id }[] | null
}

export interface NearestStation {
  id: Id
  name: string
  address?: string
  /** Metres. */
  distance: number
}

export interface IPackageCoupon extends ITicket {
  templateId?: Id
  nearestUsableFactory?: NearestStation | null
}

/** Shelves: 4 rights and gifts, 6 monthly cards, 7 washes for points, 8 the club; without one, coupon packages. */
export const getVipProductList = withPictures(
  get<{ platformType?: number; tenantId?: string }, IPointProduct[] | null>('/point/pointProduct/list'),
)

export const getVipProductDetail = withPictures(
  get<{ productCode: string }, IPointProduct | null>('/point/pointProduct/getInfo'),
)

/** The coupons of a package. */
export const getProductPackageMicro = get<{ ticketPackageCode: string } & Partial<Position>, IPackageCoupon[] | null>(
  '/ticket/ticketPackage/detailByPoint',
)

export const createOrder = post<IPointOrderCommand, CreatedOrder | null>('/point/pointOrder/v2/save')

export const getOrderInfo = get<{ id: Id; tenantId?: string }, IPointOrder | null>('/point/pointOrder/get')
