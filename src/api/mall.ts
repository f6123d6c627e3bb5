import type {
  enum_mall_order_status,
  enum_order_source,
  enum_order_status,
  enum_product_status,
  enum_product_type,
  enum_shelf,
} from '@/constants/mall'
import { coupon } from './coupons'
import { get, post } from './endpoint'
import { asSent, code, list, maybe, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id, Position } from './records'

/** What every record of goods has. */
export const productFields = {
  id: asSent<Id>,
  /** The part before the first "-" is the id of the right that the product gives. */
  productCode: text,
  skuId: asSent<Id>,
  productName: text,
  productDesc: text,
  productType: code<enum_product_type>(),
  platformType: code<enum_shelf>(),
  /** Yuan to pay. */
  cash: number,
  /** Points to pay. */
  point: number,
  /** Yuan before the discount. */
  price: number,
  pictureUrl: picture,
  previewImage: picture,
  status: code<enum_product_status>(),
  /** The lowest member level that may buy. */
  limitLevel: number,
  /** When the special offer ends. */
  limitEndTime: moment,
  /** Milliseconds until then. */
  countdownTime: number,
  tenantId: asSent<string | null | undefined>,
  tenantName: text,
  /** Of a right: the days that it can be used. */
  extend1: text,
}

/** Anything that is sold for money, for points or for both. */
export const pointProduct = record(productFields)
export type SentPointProduct = Sent<typeof pointProduct>
export type IPointProduct = ReturnType<typeof pointProduct>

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
  source: enum_order_source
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

/** The older table or the mall's own. */
export type ProductOrderStatus = enum_order_status | enum_mall_order_status

const pointOrder = record({
  id: asSent<Id>,
  orderStatus: code<ProductOrderStatus>(),
  userEquities: list(record({ userEquitiesId: asSent<Id> })),
})
export type SentPointOrder = Sent<typeof pointOrder>
export type IPointOrder = ReturnType<typeof pointOrder>

const nearestStation = record({
  id: asSent<Id>,
  name: text,
  address: text,
  /** Metres. */
  distance: number,
})
export type SentNearestStation = Sent<typeof nearestStation>
export type NearestStation = ReturnType<typeof nearestStation>

/** What can be used somewhere, with the nearest station that takes it. */
export const usable = record({ nearestUsableFactory: maybe(nearestStation) })
export type SentUsable = Sent<typeof usable>
export type Usable = ReturnType<typeof usable>

const packageTemplate = record({ templateId: asSent<Id | null | undefined> })
export type SentPackageCoupon = Sent<typeof coupon> & SentUsable & Sent<typeof packageTemplate>
const packageCoupon = (sent: SentPackageCoupon) => ({ ...coupon(sent), ...usable(sent), ...packageTemplate(sent) })
export type IPackageCoupon = ReturnType<typeof packageCoupon>

/** The goods of a shelf; without one, the packages of coupons. */
export const getVipProductList = reading(
  get<{ platformType?: number; tenantId?: string }, SentPointProduct[] | null>('/point/pointProduct/list'),
  list(pointProduct),
)

export const getVipProductDetail = reading(
  get<{ productCode: string }, SentPointProduct | null>('/point/pointProduct/getInfo'),
  pointProduct,
)

/** The coupons of a package. */
export const getProductPackageMicro = reading(
  get<{ ticketPackageCode: string } & Partial<Position>, SentPackageCoupon[] | null>(
    '/ticket/ticketPackage/detailByPoint',
  ),
  list(packageCoupon),
)

export const createOrder = post<IPointOrderCommand, CreatedOrder | null>('/point/pointOrder/v2/save')

export const getOrderInfo = reading(
  get<{ id: Id; tenantId?: string | null }, SentPointOrder | null>('/point/pointOrder/get'),
  pointOrder,
)
