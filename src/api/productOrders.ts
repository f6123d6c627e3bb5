/*
 * Reads the orders that a user has paid for in the mall, as pages or one by one, with their rights
 * and gifts. Both calls share `productOrder`, so an order has the same shape in the list and in
 * its details.
 */
import { enum_mall_order_status as mall, enum_order_status as older } from '@/constants/mall'
import { get } from './endpoint'
import { giftInfo } from './gifts'
import type { ProductOrderStatus } from './mall'
import { asSent, code, list, maybe, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { userEquity } from './rights'
import { withFixed } from './withFixed'

/**
 * `maybe` leaves out a missing change or gift, while `list` gives an empty list.
 */
const productOrder = record({
  id: asSent<Id>,
  orderStatus: code<ProductOrderStatus>(),
  payType: number,
  payPrice: number,
  createTime: moment,
  productName: text,
  productPic: picture,
  productDetails: list(record({ productName: text, productNum: number })),
  equitiesChangeRecords: maybe(record({ equitiesId: number })),
  userEquitiesVOList: list(userEquity),
  giftInfoVO: maybe(giftInfo),
})
export type SentProductOrder = Sent<typeof productOrder>
export type IProductOrderItem = ReturnType<typeof productOrder>

interface ProductOrderPage {
  current: number
  size: number
  /** "7": only gifts. */
  subOrderType: '7' | ''
}

/**
 * Joins the numbers of both enums, without their `create`, into one text. States of 1 and 2 beside
 * 2 and 5 would give "1,2,2,5"; repeats stay in.
 */
const EVERY_PAID = [older, mall].flatMap(({ create: _, ...paid }) => Object.values<number>(paid)).join()

/**
 * The fixed status keeps orders that are only created out of the list.
 */
export const getCardCouponsApi = reading(
  withFixed<ProductOrderPage, SentProductOrder[] | null>(get('/point/pointOrder/listProductOrderToC'), {
    orderStatus: EVERY_PAID,
  }),
  list(productOrder),
)

export const getCardCouponApi = reading(
  get<{ orderId: Id }, SentProductOrder | null>('/point/pointOrder/getPointOrderDetailInfoVO'),
  productOrder,
)
