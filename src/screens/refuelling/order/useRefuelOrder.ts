import { useEffect, useRef } from 'react'
import { type Answer, dataOf, messageOf, succeeded } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { getInServiceOrderOfCurrentUserApi, getOrderInfoApi, type NewRefuelOrder, saveOrderApi } from '@/api/refuelling'
import { purchaseKind } from '@/buying/payment/PurchaseWatch'
import { purchaseTexts } from '@/buying/payment/purchaseTexts'
import { explainInDialog, useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import { paidWithOrder } from '@/buying/payment/waysToPay'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { useIsOnTop, useLatest } from '@/platform/page'
import { isRefuelling, rememberRefuelling } from '@/running/refuelOrder'
import { inShortTime } from '@/utils/inTime'

/** Fuel is paid for after refuelling, so this purchase is complete with the order itself. */
const refuelPurchase = purchaseKind({
  name: 'refuelling',
  texts: purchaseTexts.refuelling,
  async ask({ orderId, facts: { stationId = '' }, news }) {
    // a driver who reads the news late isn't led to a robot that has finished
    if (news && !isRefuelling(await dataOf(getOrderInfoApi({ id: orderId })))) return { end: 'over' }
    return { end: 'begun', address: pages.refuelling.progress({ orderId, stationId }) }
  },
})

export function useRefuelOrder(stationId: string, userId?: Id) {
  async function findRunning() {
    const own = await dataOf(getInServiceOrderOfCurrentUserApi())
    const isHere = isRefuelling(own) && sameId(own?.stationId, stationId)
    return isHere && own?.id ? { orderId: own.id, isPaid: true } : undefined
  }
  const isOnTop = useIsOnTop()
  const withdraw = useRef(() => {})
  const placing = useRef<ReturnType<typeof saveOrderApi>>(undefined)
  async function findPlaced() {
    const { id } = (await placing.current)?.data ?? {}
    if (!id) throw new Error('no order')
    return { orderId: id, isPaid: true }
  }
  const { buy, busy, resume } = useOrderAndPay({
    subject: userId ? `refuel at ${stationId} ${userId}` : undefined,
    kind: refuelPurchase,
    facts: { stationId },
    onEnd: ({ address }) => address && navigateTo(address),
    // the robot may begin at once, and its page has the stop button: whichever answer comes first leads there
    findLost: () => Promise.any([findPlaced(), findRunning()]),
    explain(failure) {
      withdraw.current = explainInDialog(failure)
    },
  })

  // the page may have been loaded anew while the order was being placed
  const takeUp = useLatest(async () => {
    const running = await findRunning()
    if (running) resume(running.orderId)
  })
  useEffect(() => {
    if (userId) takeUp().catch(() => undefined)
  }, [userId, takeUp])

  /** An answer that comes too late still leads to the robot, unless the driver is there already. */
  function takeLate({ data }: Answer<{ id: Id } | null>) {
    if (!data?.id) return
    // the main page, which found no order before, then leads to the robot
    rememberRefuelling()
    if (!isOnTop()) return
    withdraw.current()
    resume(data.id)
  }

  async function create(order: NewRefuelOrder) {
    // the driver may have come back from the page of an order that is running
    const running = await inShortTime(findRunning()).catch(() => undefined)
    if (running) return { code: 200, data: { orderId: running.orderId } }
    rememberRefuelling()
    const placed = saveOrderApi(order)
    placing.current = placed
    placed.then(takeLate, () => undefined)
    const answer = await inShortTime(placed).catch((failure?: Answer<null>) => failure)
    const { id } = answer?.data ?? {}
    if (id) return { code: 200, data: { orderId: id } }
    // without a code, so that the app looks for the order: the robot may have begun all the same
    throw { message: succeeded(answer) ? '下单失败，请重试' : messageOf(answer) }
  }
  return {
    busy,
    order(request: NewRefuelOrder) {
      placing.current = undefined
      return buy(() => create(request), paidWithOrder)
    },
  }
}
