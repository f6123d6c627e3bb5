/*
 * Covers the buying of more time: finding out whether a machine sells it, pricing a number of
 * units and building the order request. The strings from priceExtension feed extensionRequest, so
 * the sum shown to the driver is the sum ordered.
 */
import { getOpenId } from '@/api/analytics'
import { dataOf } from '@/api/answer'
import { featchExtraPriceAPI, getExtendInfoAPI } from '@/api/inBayMachines'
import type { OrderItem } from '@/api/orderContent'
import type { Id } from '@/api/records'
import type { CreateWashOrderRequest } from '@/api/washOrders'
import { clientType } from '@/buying/discounts/orderRequest'
import { enum_wash_sku } from '@/constants/products'
import { round2, transYuanToFen } from '@/utils/money'

export interface ExtendParams {
  /** In minutes. */
  delayUnitDuration: number
  /** In yuan. */
  delayUnitPrice: number
  /** The part of the price that the driver pays: 0.8 means 20 % off. */
  discountRate?: number
}

/** False if the machine sells no more time, null while the price is missing. */
export async function loadExtension(deviceNo: string, orderId: Id): Promise<ExtendParams | false | null> {
  const { delayUnitDuration, delayUnitPrice } =
    (await dataOf(getExtendInfoAPI({ deviceNo })))?.washModelExtraAttributive ?? {}
  // Zero counts as not sold here, and the second request is then spared.
  if (!delayUnitDuration || !delayUnitPrice) return false
  const price = await dataOf(featchExtraPriceAPI({ deviceNo, count: 1, orderId }))
  // Unlike above, a price of 0 passes, since only a missing one makes the offer incomplete.
  if (!price?.delayUnitDuration || price.delayUnitPrice === undefined) return null
  return {
    delayUnitDuration: price.delayUnitDuration,
    delayUnitPrice: price.delayUnitPrice,
    discountRate: price.delayUnitPriceDiscountRate,
  }
}

export function priceExtension({ delayUnitDuration, delayUnitPrice, discountRate }: ExtendParams, count: number) {
  // The full price is rounded before the rate is applied and the total once more after it. Two
  // units at 5 yuan with a rate of 0.8 give 10, then 8.00 to pay and a discount of 2.00.
  const full = round2(delayUnitPrice * count)
  const total = discountRate === undefined ? full : round2(full * discountRate)
  return {
    totalTime: (delayUnitDuration * count).toFixed(2),
    totalPrice: total.toFixed(2),
    discount: (full - total).toFixed(2),
  }
}

/**
 * Time is in minutes and the price in yuan, both as the two-decimal strings that priceExtension
 * returns.
 */
interface ExtensionOrder {
  orderId: string
  deviceNo: string
  factoryId: Id
  totalTime: string
  totalPrice: string
  payType: number
}

export function extensionRequest(order: ExtensionOrder): CreateWashOrderRequest & { id: Id } {
  const { orderId, deviceNo, factoryId, totalTime, totalPrice, payType } = order
  const openId = getOpenId()
  // The units are folded into one item: count stays 1, and the duration and amount carry the
  // totals. The amount is in fen, so 19.99 yuan becomes 1999.
  const item: OrderItem = {
    count: 1,
    skuId: enum_wash_sku.SKU_A0SELF,
    delayDuration: totalTime,
    delayAmount: transYuanToFen(totalPrice),
  }
  // The id of the running order ties the extension to it. The prices at this level stay in yuan,
  // unlike the item's amount.
  return {
    id: orderId,
    clientId: '10000',
    clientType: clientType(),
    deviceNo,
    discountPrice: '0',
    factoryId,
    openId,
    orderContent: JSON.stringify([item]),
    orderTitle: '社区自助续费订单',
    orderType: 1,
    payPrice: totalPrice,
    price: totalPrice,
    mode: enum_wash_sku.SKU_A0SELF,
    remark: '',
    activityPayCommandList: [],
    source: 'WASH000030',
    cashPayCommand: { openId, price: totalPrice, type: payType },
  }
}
