/*
 * Turns the raw numbers of an order into the texts of the order page, and works out who holds its
 * rights and which of them still need a plate. Refunds and binding both go by the name of the
 * status, so renaming a status in stateName changes the outcome here.
 */
import type { IProductOrderItem } from '@/api/productOrders'
import { stateName } from '@/components/order/productOrder'
import { enum_pay_type_new as Pay } from '@/constants/payment'

export function payTypeName(payType = 0) {
  // The ranges below include both ends and depend on the order of the numbers in the enum.
  if (payType === Pay.point) return '泡泡兑换'
  if (payType >= Pay.zfb_app && payType <= Pay.zfb_mini) return '支付宝'
  return payType >= Pay.wx_app && payType <= Pay.wx_mini ? '微信支付' : '未知'
}

export function refundNote({ orderStatus, payPrice }: Pick<IProductOrderItem, 'orderStatus' | 'payPrice'>) {
  const state = stateName(orderStatus)
  if (!payPrice) return undefined
  if (state === '已退款') return `¥${payPrice} 已退回原支付账户`
  return state === '退款中' ? `¥${payPrice} 将退回原支付账户` : undefined
}

/** Rights with a higher id are for one car each. */
const LAST_WITHOUT_CAR = 2

export function rightsOf({ orderStatus, equitiesChangeRecords, userEquitiesVOList }: IProductOrderItem) {
  // The phone goes before the plate, and a right with neither is dropped.
  const holders = userEquitiesVOList.map(({ mobile, carNo }) => mobile || carNo).filter(Boolean)
  // One holder is enough to rule out binding. Kind 3 without holders is free, kind 2 isn't.
  const isFree = !holders.length && (equitiesChangeRecords?.equitiesId ?? 0) > LAST_WITHOUT_CAR
  return {
    holders: holders.join(),
    toBind: isFree && stateName(orderStatus) === '已完成' ? userEquitiesVOList.map(({ id }) => id).join() : '',
  }
}
