import { get } from './endpoint'
import type { IGiftInfo } from './gifts'
import { withPictures } from './pictures'
import type { Id, Numeric } from './records'
import type { IUserEquity } from './rights'

/** An order of coupons, cards, rights or gifts; money in yuan. */
export interface IProductOrderItem {
  id: Id
  orderStatus: number
  payType?: number
  payPrice: number
  createTime: Numeric
  productName: string
  productPic?: string
  productDetails?: { productName: string; productNum: number }[]
  equitiesChangeRecords?: { equitiesId: Id } | null
  userEquitiesVOList?: IUserEquity[] | null
  giftInfoVO?: IGiftInfo | null
}

interface ProductOrderPage {
  current: number
  size: number
  /** Joined by ",". */
  orderStatus: string
  /** "7" for gifts. */
  subOrderType: '7' | ''
}

export const getCardCouponsApi = withPictures(
  get<ProductOrderPage, IProductOrderItem[] | null>('/point/pointOrder/listProductOrderToC'),
)

export const getCardCouponApi = withPictures(
  get<{ orderId: Id }, IProductOrderItem | null>('/point/pointOrder/getPointOrderDetailInfoVO'),
)
