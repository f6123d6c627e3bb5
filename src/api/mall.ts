/*
 * Describes the mall's products, packages of coupons and orders, and the calls that fetch or
 * create them. A `record` says field by field how a sent value is read; from it follow both the
 * `Sent…` type, which is what the service may send, and the type that callers get. `reading` joins
 * an endpoint with such a reader, so an answer's data is converted before the caller sees it.
 * `createOrder` has no reader: its data arrives as sent, and the id in it is what `getOrderInfo`
 * asks with.
 */
import type {
  enum_mall_order_status,
  enum_order_source,
  enum_order_status,
  enum_product_status,
  enum_product_type,
  enum_shelf,
} from '@/constants/mall'
import { coupon } from './coupons'
import { get, ORDER, post, QUIET } from './endpoint'
import { asSent, code, list, maybe, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id, Position } from './records'

/**
 * A plain object of readers, so it can also be spread into a larger record. The keys are the
 * service's own field names: a renamed key compiles here but reads a field that is never sent.
 */
export const productFields = {
  id: asSent<Id>,
  /** The part before the first "-" is the id of the right that is sold. */
  productCode: text,
  skuId: asSent<Id>,
  productName: text,
  productDesc: text,
  productType: code<enum_product_type>(),
  platformType: code<enum_shelf>(),
  cash: number,
  point: number,
  /** Before the discount. */
  price: number,
  pictureUrl: picture,
  previewImage: picture,
  status: code<enum_product_status>(),
  limitLevel: number,
  limitEndTime: moment,
  /** In milliseconds. */
  countdownTime: number,
  tenantId: asSent<string | null | undefined>,
  tenantName: text,
  /** For how many days a right is valid. */
  extend1: text,
}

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
  payPrice: number
  payType: number
  clientType: number
  source: enum_order_source
  /** The user who has shared the product. */
  extend1?: string
  /** The plate for a right. */
  extend5?: string
}

/**
 * No reader converts this, so `cashPayResponse` has to be narrowed before use.
 */
export interface CreatedOrder {
  id: Id
  cashPayResponse?: unknown
}

/** Older orders have other status numbers than those of the mall. */
export type ProductOrderStatus = enum_order_status | enum_mall_order_status

/**
 * `userEquities` sent as null reads as an empty list, but its first entry can still be missing.
 */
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
  distance: number,
})
export type SentNearestStation = Sent<typeof nearestStation>
export type NearestStation = ReturnType<typeof nearestStation>

/**
 * `maybe` keeps a null station missing, instead of making a station with empty fields.
 */
export const usable = record({ nearestUsableFactory: maybe(nearestStation) })
export type SentUsable = Sent<typeof usable>
export type Usable = ReturnType<typeof usable>

const packageTemplate = record({ templateId: asSent<Id | null | undefined> })
export type SentPackageCoupon = Sent<typeof coupon> & SentUsable & Sent<typeof packageTemplate>
/**
 * Three readers pick their own fields from the same sent record. If two of them give the same
 * name, the later one wins, so a `templateId` here always comes from `packageTemplate`.
 */
const packageCoupon = (sent: SentPackageCoupon) => ({ ...coupon(sent), ...usable(sent), ...packageTemplate(sent) })
export type IPackageCoupon = ReturnType<typeof packageCoupon>

/** Without `platformType`, answers with the packages of coupons. */
export const getVipProductList = reading(
  get<{ platformType?: number; tenantId?: string }, SentPointProduct[] | null>('/point/pointProduct/list'),
  list(pointProduct),
)

export const getVipProductDetail = reading(
  get<{ productCode: string }, SentPointProduct | null>('/point/pointProduct/getInfo'),
  pointProduct,
)

/**
 * Every part of the position may be left out of the query.
 */
export const getProductPackageMicro = reading(
  get<{ ticketPackageCode: string } & Partial<Position>, SentPackageCoupon[] | null>(
    '/ticket/ticketPackage/detailByPoint',
  ),
  list(packageCoupon),
)

/**
 * The data can be null, so check it before using the id.
 */
export const createOrder = post<IPointOrderCommand, CreatedOrder | null>('/point/pointOrder/v2/save', ORDER)

/**
 * The status can come from either of two numberings, so compare it with both enums.
 */
export const getOrderInfo = reading(
  get<{ id: Id; tenantId?: string | null }, SentPointOrder | null>('/point/pointOrder/get', QUIET),
  pointOrder,
)
