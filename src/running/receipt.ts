import type { OrderBaseInfo, WashOrderDetailV2 } from '@/api/washOrders'
import { asset } from '@/constants/files'
import { enum_micro_order_status, MICRO_ORDER_STATUS_TITLE } from '@/constants/orders'
import { enum_wash_sku } from '@/constants/products'
import { priceText, round2 } from '@/utils/money'
import { A0Variant } from './inBay'
import { isCalledOff } from './washProgress'

/** A pay type belongs to the kind that its thousands say. */
const Kind = { coupon: 2, points: 3, rights: 6 }

type Payments = WashOrderDetailV2['orderPayDetailVOList']

const ofKind = (payments: Payments, kind: number) =>
  payments.filter(({ payType = 0 }) => Math.floor(payType / 1000) === kind)

export function discountsOf(payments: Payments) {
  const sumOf = (kind: number) =>
    round2(ofKind(payments, kind).reduce((sum, { discountPrice = 0 }) => sum + discountPrice, 0))
  return { coupon: sumOf(Kind.coupon), points: sumOf(Kind.points), rights: sumOf(Kind.rights) }
}

/** What a refund gives back; undefined if the wash was free. `payPrice` only counts money. */
export function refundable({ payPrice }: Pick<OrderBaseInfo, 'payPrice'>, payments: Payments = []) {
  if (payPrice !== 0) return '费用'
  return ofKind(payments, Kind.points).length > 0 ? '积分' : undefined
}

type Status = Pick<OrderBaseInfo, 'orderStatus'>

export const isComplete = ({ orderStatus }: Status) => orderStatus === enum_micro_order_status.ORDER_COMPLETE

/** Lists ask the driver to rate a complete order; all other places only say that it is complete. */
export function statusText(order: Status, isPaid: boolean) {
  if (isComplete(order)) return '已完成'
  // an order that cost nothing has no refund
  const status = isCalledOff(order) && !isPaid ? enum_micro_order_status.ORDER_CLOSE : order.orderStatus
  return (status && MICRO_ORDER_STATUS_TITLE[status]) ?? '--'
}

export const amountText = (price?: number) => priceText(price && Math.max(0, price))

/** Every yuan earns a point, but a payment of one yuan or less earns none. */
export const pointsEarned = (paid: number) => (paid > 1 ? Math.floor(paid) : 0)

const modePictures: Record<string, string> = {
  [`[${enum_wash_sku.SKU_FAST}]`]: 'fast_wash',
  [`[${enum_wash_sku.SKU_REGULAR}]`]: 'standard_wash',
  [`[${enum_wash_sku.SKU_BETTER}]`]: 'wax_wash',
}

/** `skus` are all modes of the order. An order with several modes has no picture of its own. */
export const modePicture = (order: Pick<OrderBaseInfo, 'orderContent'>, skus = `[${order.orderContent?.skuId}]`) =>
  asset(`/carwash/v4/factory/${modePictures[skus] ?? 'default_wash'}_circle.png`)

export interface ModePrice {
  price: string
  more?: string
}

/** In a bay that runs for a time, this is the price of one unit of time. */
export function modePrice(order: OrderBaseInfo, variant?: A0Variant): ModePrice {
  if (!variant) return { price: `¥${amountText(order.price)}` }
  if (variant === A0Variant.robot) {
    const { a0price, orderRenewal, orderRenewalPrice } = order
    return {
      price: `¥${a0price ?? '--'}`,
      more: orderRenewal && orderRenewalPrice ? `¥${orderRenewalPrice}` : undefined,
    }
  }
  const { carWashUnitTime, a0Price, count } = order.orderContent ?? {}
  const unitPrice = count && order.price !== undefined ? (order.price / count).toFixed(2) : '--'
  return {
    price: `${carWashUnitTime || 10}分钟/${a0Price || unitPrice}元`,
    more: carWashUnitTime && count ? `${count}分钟` : undefined,
  }
}
