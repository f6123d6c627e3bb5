import type { IGiftInfo } from '../../src/api/gifts'
import type { IPointProduct } from '../../src/api/mall'
import type { Users } from '../people/users'
import { giftDesigns } from './giftPictures'
import type { PointOrder } from './pointOrders'

/** What a paid gift order holds until somebody opens it. */
export function wrapGift(
  order: PointOrder,
  lines: { product: IPointProduct; count: number }[],
  users: Users,
): IGiftInfo {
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
