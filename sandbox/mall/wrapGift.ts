/*
 * Builds the record of a gift card from the order's greeting, its product lines and the giver's
 * profile. The card starts with collectionStatus 0, which a caller can replace.
 */
import type { SentGiftInfo } from '../../src/api/gifts'
import type { Users } from '../people/users'
import { giftDesigns } from './giftPictures'
import type { PointOrder } from './pointOrders'
import type { Product } from './products'

export function wrapGift(order: PointOrder, lines: { product: Product; count: number }[], users: Users): SentGiftInfo {
  // An order without gift data still gets a card, with the first design, which also stands in for
  // an unknown design id.
  const { greetings = '', picUrl = '', giftStyleConfigId } = order.command.giftInfoCommand ?? {}
  const giver = users.users.get(order.userId)
  return {
    orderId: order.id,
    pointProductGiftInfoVOS: lines.map(({ product, count }) => ({
      ...product,
      orderBuyNum: count,
    })),
    orderContent: order.command.orderContent,
    giftStyleConfigSimpleInfoVO:
      giftDesigns.find(({ id }) => String(id) === String(giftStyleConfigId)) ?? giftDesigns[0],
    picUrl,
    greetings,
    userAvatar: giver?.avatar,
    userName: giver?.nickName,
    collectionStatus: 0,
  }
}
