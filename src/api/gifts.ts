import { get, post } from './endpoint'
import type { CreatedOrder, IPointOrderCommand, IPointProduct, OrderLine } from './mall'
import { withPictures } from './pictures'
import type { Id } from './records'

export interface GiftDesign {
  id: Id
  /** The card. */
  picture1: string
  /** The page behind it. */
  picture2: string
  picture3?: string
}

/** Goods in a gift, with their number of pieces. */
export type GiftContent = IPointProduct & { orderBuyNum: number }

export interface IGiftInfo {
  orderId: Id
  pointProductGiftInfoVOS?: GiftContent[] | null
  orderContent?: OrderLine[] | null
  giftStyleConfigSimpleInfoVO?: GiftDesign | null
  /** The poster, or the card without one. */
  picUrl: string
  greetings: string
  userAvatar?: string
  userName?: string
  /** 1: somebody has received it. */
  collectionStatus: number
}

export interface GiftOrderCommand extends IPointOrderCommand {
  giftInfoCommand: { greetings: string; picUrl: string; giftStyleConfigId: Id }
}

export const feathGiftGoodsPriceApi = post<{ skuCommands: OrderLine[] }, { totalPrice: number } | null>(
  '/point/pointProduct/calculateProductPrice',
)

export const createGiftOrderApi = post<GiftOrderCommand, CreatedOrder | null>('/point/pointOrder/v3/save')

/** Type "1" are greetings, "2" the cards. */
export const fetchGiftConfigApi = <Type extends '1' | '2'>(data: { type: Type }) =>
  withPictures(
    get<typeof data, (Type extends '1' ? { id: Id; content: string } : GiftDesign)[] | null>(
      '/point/giftStyleConfig/list',
    ),
  )(data)

/** A text that stands for the order in a shared link. */
export const fetchGiftReceiveLinkApi = get<{ orderId: Id }, string | null>(
  '/point/giftShareRecord/createGiftReceiveLink',
)

export const fetchGiftOrderDetailApi = withPictures(
  get<{ orderId: Id }, IGiftInfo | null>('/point/giftInfo/getGiftInfoByOrderId'),
)

/** By the text of a shared link. */
export const fetchGiftOrderDetail2Api = withPictures(
  get<{ encrypt: string }, IGiftInfo | null>('/point/giftInfo/getGiftInfoByEncryptOrderId'),
)

export const fetchReceiveGiftApi = get<{ encrypt: string }, { orderId: Id } | null>('/point/giftInfo/receiveGift')
