import { dataOf } from '@/api/answer'
import { getWashCountDownAPI } from '@/api/inBayMachines'
import type { Id } from '@/api/records'
import { getWashorderDetailNewAPI } from '@/api/washOrders'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { hasOrderEnded } from '@/constants/orders'
import { pages } from '@/constants/pages'

/** Seconds by which the time left may seem to grow although nothing was bought. */
const LEEWAY = 5

/** The orders of some machines name only the last extension, so the time that is left is compared, too. */
async function readTime(orderId: Id = '') {
  const [order, seconds] = await Promise.all([
    dataOf(getWashorderDetailNewAPI({ orderId })),
    dataOf(getWashCountDownAPI({ orderId })),
  ])
  const has = { minutes: order?.orderBaseInfo.orderRenewalTime ?? 0, left: seconds ?? 0 }
  return { has, hasEnded: hasOrderEnded(order?.orderBaseInfo.orderStatus) }
}

const hasGrown = (before: Record<string, number> | undefined, now: { minutes: number; left: number }) =>
  now.minutes > (before?.minutes ?? 0) || (before?.left !== undefined && now.left > before.left + LEEWAY)

export const robotTimePurchase = purchaseKind({
  name: 'robotTime',
  texts: purchaseTexts.robotTime,
  async ask({ facts: { orderId = '', deviceNo }, before }) {
    const { has, hasEnded } = await readTime(orderId)
    if (!hasGrown(before, has)) return hasEnded ? { end: 'undelivered' } : 'unpaid'
    return hasEnded ? { end: 'over' } : { end: 'begun', address: pages.inBay.robot({ orderId, deviceNo }), has }
  },
  count: async ({ orderId }) => (await readTime(orderId)).has,
})
