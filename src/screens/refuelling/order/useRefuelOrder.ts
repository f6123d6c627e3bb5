import { dataOf, succeeded } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { getInServiceOrderOfCurrentUserApi, type NewRefuelOrder, saveOrderApi } from '@/api/refuelling'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { isRefuelling, rememberRefuelling } from '@/running/refuelOrder'
import { inShortTime } from '@/utils/inTime'

/** Fuel is paid for afterwards: the order is all that is bought. */
const refuelPurchase = purchaseKind({
  name: 'refuelling',
  texts: purchaseTexts.refuelling,
  async ask({ orderId, facts: { stationId = '' } }) {
    rememberRefuelling()
    return { end: 'begun', address: pages.refuelling.progress({ orderId, stationId }) }
  },
})

/** Orders once, however often the button is tapped, and leads to where the robot can be watched. */
export function useRefuelOrder(stationId: string, userId?: Id) {
  async function findRunning() {
    const own = await dataOf(getInServiceOrderOfCurrentUserApi())
    const isHere = isRefuelling(own) && sameId(own?.stationId, stationId)
    return isHere && own?.id ? { orderId: own.id, isPaid: true } : undefined
  }
  const { buy, busy } = useOrderAndPay({
    subject: userId ? `refuel at ${stationId} ${userId}` : undefined,
    kind: refuelPurchase,
    facts: { stationId },
    onEnd: ({ address }) => address && navigateTo(address),
    findLost: findRunning,
  })

  async function create(order: NewRefuelOrder) {
    // the driver may have come back from the page where the robot can be watched
    const running = await inShortTime(findRunning()).catch(() => undefined)
    if (running) return { code: 200, data: { orderId: running.orderId } }
    const answer = await saveOrderApi(order)
    const { id } = answer.data ?? {}
    if (id) return { code: 200, data: { orderId: id } }
    // without its id, it may have been placed all the same
    throw succeeded(answer) ? { message: '下单失败，请重试' } : answer
  }
  return { busy, order: (request: NewRefuelOrder) => buy(() => create(request), paidWithOrder) }
}
