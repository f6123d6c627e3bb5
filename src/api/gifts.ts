import { get, post } from './endpoint'
import { type CreatedOrder, type IPointOrderCommand, type OrderLine, productFields } from './mall'
import { asSent, flag, list, maybe, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

/** A design of the card, or a greeting for it. */
const giftConfig = record({
  id: asSent<Id>,
  /** The greeting. */
  content: text,
  /** The card. */
  picture1: picture,
  /** The page behind it. */
  picture2: picture,
  picture3: picture,
})
type SentGiftConfig = Sent<typeof giftConfig>

/** Goods in a gift, with their number of pieces. */
const giftContent = record({ ...productFields, orderBuyNum: number })
export type GiftContent = ReturnType<typeof giftContent>

export const giftInfo = record({
  orderId: asSent<Id>,
  pointProductGiftInfoVOS: list(giftContent),
  orderContent: list(record({ count: number })),
  giftStyleConfigSimpleInfoVO: maybe(giftConfig),
  /** The poster, or the card without one. */
  picUrl: picture,
  greetings: text,
  userAvatar: text,
  userName: text,
  /** Somebody has received it. */
  collectionStatus: flag,
})
export type SentGiftInfo = Sent<typeof giftInfo>
export type IGiftInfo = ReturnType<typeof giftInfo>

export interface GiftOrderCommand extends IPointOrderCommand {
  giftInfoCommand: { greetings: string; picUrl: string; giftStyleConfigId: Id }
}

const giftPrice = record({ totalPrice: number })

export const feathGiftGoodsPriceApi = reading(
  post<{ skuCommands: OrderLine[] }, Sent<typeof giftPrice> | null>('/point/pointProduct/calculateProductPrice'),
  giftPrice,
)

export const createGiftOrderApi = post<GiftOrderCommand, CreatedOrder | null>('/point/pointOrder/v3/save')

/** Type "1" are greetings, "2" the cards. */
export const fetchGiftConfigApi = reading(
  get<{ type: '1' | '2' }, SentGiftConfig[] | null>('/point/giftStyleConfig/list'),
  list(giftConfig),
)

/** A text that stands for the order in a shared link. */
export const fetchGiftReceiveLinkApi = get<{ orderId: Id }, string | null>(
  '/point/giftShareRecord/createGiftReceiveLink',
)

export const fetchGiftOrderDetailApi = reading(
  get<{ orderId: Id }, SentGiftInfo | null>('/point/giftInfo/getGiftInfoByOrderId'),
  giftInfo,
)

/** By the text of a shared link. */
export const fetchGiftOrderDetail2Api = reading(
  get<{ encrypt: string }, SentGiftInfo | null>('/point/giftInfo/getGiftInfoByEncryptOrderId'),
  giftInfo,
)

export const fetchReceiveGiftApi = get<{ encrypt: string }, { orderId: Id } | null>('/point/giftInfo/receiveGift')
