import { useRef } from 'react'
import { type Answer, dataOf, messageOf, succeeded } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { getInServiceOrderOfCurrentUserApi, type NewRefuelOrder, saveOrderApi } from '@/api/refuelling'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { explainInDialog, useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { useIsOnTop } from '@/platform/page'
import { isRefuelling, rememberRefuelling } from '@/running/refuelOrder'
import { inShortTime } from '@/utils/inTime'

/** Fuel is paid for afterwards: the order is all that is bought. */
const refuelPurchase = purchaseKind({
  name: 'refuelling',
  texts: purchaseTexts.refuelling,
  ask: async ({ orderId, facts: { stationId = '' } }) => ({
    end: 'begun',
    address: pages.refuelling.progress({ orderId, stationId }),
  }),
})

/** Orders once, however often the button is tapped, and leads to where the robot can be watched. */
export function useRefuelOrder(stationId: string, userId?: Id) {
  async function findRunning() {
    const own = await dataOf(getInServiceOrderOfCurrentUserApi())
    const isHere = isRefuelling(own) && sameId(own?.stationId, stationId)
    return isHere && own?.id ? { orderId: own.id, isPaid: true } : undefined
  }
  const isOnTop = useIsOnTop()
  const withdraw = useRef(() => {})
  const late = useRef<Id>(undefined)
  const { buy, busy, resume } = useOrderAndPay({
    subject: userId ? `refuel at ${stationId} ${userId}` : undefined,
    kind: refuelPurchase,
    facts: { stationId },
    onEnd: ({ address }) => address && navigateTo(address),
    findLost: findRunning,
    explain(failure) {
      // the order's own answer may have come while the order was looked for
      if (late.current) resume(late.current)
      else withdraw.current = explainInDialog(failure)
    },
  })

  /** An order that took longer than the driver waits still leads to its robot, unless they are there already. */
  function takeLate({ data }: Answer<{ id: Id } | null>) {
    late.current = data?.id
    if (!data?.id || !isOnTop()) return
    withdraw.current()
    resume(data.id)
  }

  async function create(order: NewRefuelOrder) {
    // the driver may have come back from the page where the robot can be watched
    const running = await inShortTime(findRunning()).catch(() => undefined)
    if (running) return { code: 200, data: { orderId: running.orderId } }
    rememberRefuelling()
    late.current = undefined
    const placed = saveOrderApi(order)
    placed.then(takeLate, () => undefined)
    const answer = await inShortTime(placed).catch((failure?: Answer<null>) => failure)
    const { id } = answer?.data ?? {}
    if (id) return { code: 200, data: { orderId: id } }
    // the robot may have begun all the same: only after a failure without a code is its order looked for
    throw { message: succeeded(answer) ? '下单失败，请重试' : messageOf(answer) }
  }
  return { busy, order: (request: NewRefuelOrder) => buy(() => create(request), paidWithOrder) }
}
