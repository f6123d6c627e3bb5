/*
 * Fills the shared order list with past orders of one driver, made from a short table without the
 * usual check and payment. Gifts get their card, and rights get their kind and, once received, the
 * places that the driver owns. The goods must be in the stock beforehand, since a row whose
 * product isn't found is skipped.
 */
import {
  enum_order_source,
  enum_product_type,
  enum_mall_order_status as mall,
  enum_order_status as older,
} from '../../src/constants/mall'
import { enum_client_type, enum_pay_type_new } from '../../src/constants/payment'
import { chinaTime } from '../../src/utils/dates'
import { drivers } from '../people/drivers'
import type { Users } from '../people/users'
import { startOfDay } from '../service/dates'
import { giftDesigns } from './giftPictures'
import type { PointOrder, PointOrders } from './pointOrders'
import type { Products } from './products'
import { type RightCalls, showPlaces } from './showPlaces'
import { wrapGift } from './wrapGift'

const { wx_app, zfb_app, point } = enum_pay_type_new

interface Sample {
  daysAgo: number
  skuId: number
  count?: number
  status: number
  payType?: number
  /**
   * A greeting is what makes the order a gift, and isReceived has an effect only together with it.
   */
  greeting?: string
  isReceived?: boolean
}

/** The oldest first. Some still have a status from the older table. */
const samples: Sample[] = [
  { daysAgo: 150, skuId: 9102, status: older.refunded },
  { daysAgo: 131, skuId: 9101, status: older.paid },
  { daysAgo: 120, skuId: 9103, count: 2, status: older.refunded, greeting: '乔迁之喜，洗去风尘' },
  { daysAgo: 96, skuId: 9104, status: mall.received, payType: point },
  { daysAgo: 64, skuId: 9001, status: mall.refunded, payType: zfb_app },
  { daysAgo: 48, skuId: 9101, count: 1, status: mall.received, greeting: '谢谢你一直以来的照顾', isReceived: true },
  { daysAgo: 23, skuId: 9005, status: mall.received, payType: zfb_app },
  { daysAgo: 9, skuId: 9101, count: 2, status: mall.paid, greeting: '恭喜提车，洗车我包了' },
  { daysAgo: 7, skuId: 9003, status: mall.received },
  { daysAgo: 2, skuId: 9105, status: mall.waitRefund },
]

interface Parts {
  users: Users
  products: Products
  pointOrders: PointOrders
  ownedRights: RightCalls
}

export function addSampleOrders({ users, products, ownedRights, pointOrders: { orders } }: Parts) {
  samples.forEach(({ daysAgo, skuId, count = 1, status, payType = wx_app, greeting, isReceived }, index) => {
    const found = products.find(skuId)
    if (!found) return
    const { cash, point, productCode, productType } = found.product
    // The designs take turns by row, starting again from the first when they run out.
    const design = giftDesigns[index % giftDesigns.length]
    // Without a greeting this is undefined, and spreading it into the command adds nothing.
    const gift = greeting && {
      giftInfoCommand: { greetings: greeting, picUrl: design.picture1, giftStyleConfigId: design.id },
    }
    // The price is rounded to cents, so two packs of 9101 come to 99.8. The time is 9 hours after
    // the start of the day plus one hour per row: 9:00 for the first row and 18:00 for the tenth.
    const order: PointOrder = {
      id: 510_000_001 + orders.length,
      userId: drivers.林小满.id,
      command: {
        orderContent: [{ skuId, count }],
        payPoint: point * count,
        payPrice: Math.round(cash * count * 100) / 100,
        payType,
        clientType: enum_client_type.android_app,
        source: enum_order_source.app,
        ...gift,
      },
      status,
      created: chinaTime(startOfDay(-daysAgo)) + (9 + index) * 3_600_000,
      delivered: {},
    }
    if (gift) {
      const collectionStatus = isReceived ? 1 : 0
      // wrapGift sets collectionStatus to 0, so the row's own value has to follow the spread.
      order.delivered.giftInfoVO = { ...wrapGift(order, [{ ...found, count }], users), collectionStatus }
    } else if (productType === enum_product_type.equity) {
      const kind = Number(productCode.split('-')[0])
      order.delivered.equitiesChangeRecords = { equitiesId: kind }
      // No right is given here. The order shows those of the same kind that the driver already
      // has, so they must exist before this runs.
      if (status === mall.received)
        showPlaces(
          order,
          ownedRights.seenBy(order.userId).filter(right => right.kind === kind),
          ownedRights,
        )
    }
    // The list must stay oldest first, because the app's order list and the desk panel both
    // reverse it.
    orders.push(order)
  })
}
