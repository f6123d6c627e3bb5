import type { GiftOrderCommand } from '@/api/gifts'
import type { IPointOrderCommand, ProductOrderStatus } from '@/api/mall'
import type { Id } from '@/api/records'
import { enum_mall_order_status, enum_order_source, enum_order_status } from '@/constants/mall'
import { clientType } from '../discounts/orderRequest'

export interface PointPurchase {
  goods: { skuId?: Id | null; count: number }[]
  /** The whole price in yuan, which can be 0. While it is undefined, nothing is sold. */
  cash?: number
  /** The whole price in points. */
  point?: number
  /** Who has shared the product with the driver. */
  shareId?: string
  /** The plate of the car, for a right. */
  plate?: string
  gift?: GiftOrderCommand['giftInfoCommand']
}

/** Undefined while the goods or their price aren't known. */
export function pointOrderOf(purchase: PointPurchase, payType: number): IPointOrderCommand | undefined {
  const { goods, cash: payPrice, point = 0, shareId = '', plate = '', gift } = purchase
  const orderContent = goods.flatMap(({ skuId, count }) => (skuId && count > 0 ? [{ skuId, count }] : []))
  if (payPrice === undefined || !orderContent.length || orderContent.length < goods.length) return undefined
  return {
    orderContent,
    payPoint: point,
    payPrice,
    payType,
    clientType: clientType(),
    source: enum_order_source.app,
    extend1: shareId,
    extend5: plate,
    ...(gift && { giftInfoCommand: gift }),
  }
}

const { paid, received, waitRefund, refunded, receiveFailed } = enum_order_status
const mall = enum_mall_order_status

/** Undefined while the order hasn't ended. */
export function outcomeOf(code?: ProductOrderStatus) {
  if ([paid, received, mall.paid, mall.received].some(known => known === code)) return 'delivered'
  if ([waitRefund, refunded, mall.waitRefund, mall.refunded].some(known => known === code)) return 'refunded'
  if (code === receiveFailed || code === mall.receiveFailed) return 'undelivered'
  return undefined
}
