import { get } from './endpoint'
import { giftInfo } from './gifts'
import type { ProductOrderStatus } from './mall'
import { asSent, code, list, maybe, moment, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'
import { userEquity } from './rights'

/** An order of coupons, cards, rights or gifts; money in yuan. */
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
  /** Joined by ",". */
  orderStatus: string
  /** "7" for gifts. */
  subOrderType: '7' | ''
}

export const getCardCouponsApi = reading(
  get<ProductOrderPage, SentProductOrder[] | null>('/point/pointOrder/listProductOrderToC'),
  list(productOrder),
)

export const getCardCouponApi = reading(
  get<{ orderId: Id }, SentProductOrder | null>('/point/pointOrder/getPointOrderDetailInfoVO'),
  productOrder,
)
