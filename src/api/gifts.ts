import { get, ORDER, post } from './endpoint'
import { type CreatedOrder, type IPointOrderCommand, type OrderLine, productFields } from './mall'
import { asSent, flag, list, maybe, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

/** Either a design of the gift card or a greeting. */
const giftConfig = record({
  id: asSent<Id>,
  content: text,
  /** The card. */
  picture1: picture,
  /** The background of the page that shows the card. */
  picture2: picture,
  picture3: picture,
})
type SentGiftConfig = Sent<typeof giftConfig>

const giftContent = record({ ...productFields, orderBuyNum: number })
export type GiftContent = ReturnType<typeof giftContent>

export const giftInfo = record({
  orderId: asSent<Id>,
  pointProductGiftInfoVOS: list(giftContent),
  orderContent: list(record({ count: number })),
  giftStyleConfigSimpleInfoVO: maybe(giftConfig),
  picUrl: picture,
  greetings: text,
  userAvatar: text,
  userName: text,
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

export const createGiftOrderApi = post<GiftOrderCommand, CreatedOrder | null>('/point/pointOrder/v3/save', ORDER)

/** "1": greetings; "2": designs of the card. */
export const fetchGiftConfigApi = reading(
  get<{ type: '1' | '2' }, SentGiftConfig[] | null>('/point/giftStyleConfig/list'),
  list(giftConfig),
)

export const fetchGiftReceiveLinkApi = get<{ orderId: Id }, string | null>(
  '/point/giftShareRecord/createGiftReceiveLink',
)

export const fetchGiftOrderDetailApi = reading(
  get<{ orderId: Id }, SentGiftInfo | null>('/point/giftInfo/getGiftInfoByOrderId'),
  giftInfo,
)

export const fetchGiftOrderDetail2Api = reading(
  get<{ encrypt: string }, SentGiftInfo | null>('/point/giftInfo/getGiftInfoByEncryptOrderId'),
  giftInfo,
)

export const fetchReceiveGiftApi = get<{ encrypt: string }, { orderId: Id } | null>('/point/giftInfo/receiveGift')
