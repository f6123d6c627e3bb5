import dayjs from 'dayjs'
import type { IGiftInfo } from '../../src/api/gifts'
import type { IPointProduct } from '../../src/api/mall'
import { enum_product_type } from '../../src/constants/mall'
import type { Users } from '../people/users'
import { giftDesigns } from './giftPictures'
import type { PointOrder } from './pointOrders'

/** Coupons in a gift end when they would have ended for the giver. */
const LASTS = 90

/** What a paid gift order holds until somebody opens it. */
export function wrapGift(
  order: PointOrder,
  lines: { product: IPointProduct; count: number }[],
  users: Users,
): IGiftInfo {
  const { greetings = '', picUrl = '', giftStyleConfigId } = order.command.giftInfoCommand ?? {}
  const giver = users.users.get(order.userId)
  const end = dayjs(order.created).add(LASTS, 'day').format('YYYY-MM-DD 23:59:59')
  return {
    orderId: order.id,
    pointProductGiftInfoVOS: lines.map(({ product, count }) => ({
      ...product,
      limitEndTime: product.productType === enum_product_type.equity ? '' : end,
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
