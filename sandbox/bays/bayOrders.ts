/*
 * Keeps the orders of all bays in memory and decides who is being served. An order starts unpaid,
 * is served once its first purchase is paid, and finishes as done, stopped or cancelled. Paying is
 * the step that settles a contest for a bay, so at most one order per bay is served at a time. The
 * clock ends overdue orders and pauses machines whose paid time is over.
 */
import type { SentBayOrder } from '../../src/api/bayOrders'
import { BayWallet, BayOrderState as Status } from '../../src/constants/bays'
import { ArmWork } from '../../src/constants/machine'
import type { Clock } from '../service/clock'
import { dateText } from '../service/dates'
import { SiteRefusal } from '../service/siteEnvelope'
import type { Bay } from './bays'

interface Purchase {
  orderDetailId: string
  minutes: number
  /** In fen. */
  price: number
  payType: BayWallet
  isPaid: boolean
  /**
   * In fen like the price, and 0 until an order is stopped early.
   */
  refund: number
}

export interface BayOrder {
  id: string
  bay: Bay
  userId: number
  status: Status
  /** The driver has confirmed that nobody else uses the bay. */
  takesOver: boolean
  purchases: Purchase[]
  startedAt: number
  /**
   * Both times are 0 until the first payment.
   */
  endsAt: number
  evaluation?: SentBayOrder['ksOrderEvaluation']
}

/** Prices in fen. */
export const offers = { 1: { minutes: 30, price: 1500 }, 2: { minutes: 15, price: 800 } } as const

/**
 * For 30 minutes after the paid time the order stays in service and can be extended.
 */
const GRACE = 30 * 60_000
const MINUTE = 60_000
/** In milliseconds: the clock's steps are never exact. */
const LEEWAY = 1500

/**
 * Moving both times back lets time pass for one order without touching the real clock.
 */
export function age(order: BayOrder, milliseconds: number) {
  order.startedAt -= milliseconds
  order.endsAt -= milliseconds
}

export const isOverdue = ({ endsAt }: BayOrder) => Date.now() > endsAt + GRACE

export function keepBayOrders(clock: Clock, bays: Bay[]) {
  const orders: BayOrder[] = []
  const serving = (bay: Bay) => orders.find(order => order.bay === bay && order.status === Status.serving)

  function create(bay: Bay, userId: number, takesOver = false) {
    // Orders are not removed from the list, so its length gives a fresh id.
    const id = `35${String(260_000_001 + orders.length)}`
    const status = Status.unpaid
    const order: BayOrder = { id, bay, userId, status, takesOver, purchases: [], startedAt: 0, endsAt: 0 }
    orders.push(order)
    return order
  }

  function addPurchase(order: BayOrder, kind: keyof typeof offers) {
    // Numbered within the order: the first purchase of order 35260000001 is 352600000011.
    const orderDetailId = `${order.id}${order.purchases.length + 1}`
    const purchase = { orderDetailId, ...offers[kind], payType: BayWallet.wechat, isPaid: false, refund: 0 }
    order.purchases.push(purchase)
    return purchase
  }

  function end(order: BayOrder, status: Status = Status.done) {
    if (order.status !== Status.serving) return
    const total = order.purchases.reduce((sum, { isPaid, minutes }) => sum + (isPaid ? minutes : 0), 0)
    // The unused share covers all paid purchases together. With 45 minutes paid and 9 left it is
    // 0.2, which gives back 300 of 1500 fen and 160 of 800. The fallback to 1 avoids dividing by
    // zero when nothing was paid.
    const unused = Math.min(1, Math.max(0, order.endsAt - Date.now()) / (total * MINUTE || 1))
    if (status === Status.stopped)
      for (const purchase of order.purchases) if (purchase.isPaid) purchase.refund = Math.round(purchase.price * unused)
    // An early end is moved to now, while an end already past stays where it was.
    Object.assign(order, { status, endsAt: Math.min(order.endsAt, Date.now()) })
    // Resting already tells the bay's listeners, so the other branch has to do it itself.
    if (order.bay.machine.state.work === ArmWork.washing) order.bay.machine.rest()
    else order.bay.tell('1')
  }

  /** Returns false when the money has to go back. */
  function pay(order: BayOrder, purchase: Purchase) {
    const isFirst = order.status === Status.unpaid
    // A purchase paid twice, or one for an order that has ended, is turned down.
    if (purchase.isPaid || (!isFirst && order.status !== Status.serving)) return false
    const current = serving(order.bay)
    const isOlder = !!current && orders.indexOf(current) < orders.indexOf(order)
    // Taking over needs the driver's confirmation, and the current order must be older and
    // somebody else's. Otherwise a late payment for an old order could push out a driver who began
    // after it.
    if (isFirst && current && !(order.takesOver && isOlder && current.userId !== order.userId)) {
      order.status = Status.cancelled
      return false
    }
    purchase.isPaid = true
    if (isFirst) {
      // Has to run before the status changes: at a free bay it would otherwise find this very
      // order and end it.
      takeOver(order.bay)
      Object.assign(order, { status: Status.serving, startedAt: Date.now() })
    }
    // New time is added to what is left: 5 minutes plus an extension of 15 make 20. If the time
    // has run out, or was never set, it counts from now.
    order.endsAt = Math.max(order.endsAt, Date.now()) + purchase.minutes * MINUTE
    order.bay.tell('1')
    return true
  }

  function takeOver(bay: Bay) {
    const current = serving(bay)
    if (!current) return
    end(current)
    // Sent after the end, so whoever asks on hearing it finds the order finished.
    bay.tell({ orderId: current.id, msg: '服务结束' })
  }

  // when the desk skips time or makes the machines faster, the paid time is used up sooner as well
  let washed = 0
  let since = performance.now()
  clock.washing.each(seconds => {
    washed += seconds * 1000
    // How far the clock has run ahead of real time. A skip of 600 seconds gives about 600,000
    // milliseconds, and orders in service move back by 10 minutes. A clock that runs slow gives a
    // negative number and moves the end later.
    const ahead = washed - (performance.now() - since)
    // Small differences are not reset but add up until they pass the leeway, so none are lost.
    if (Math.abs(ahead) > LEEWAY) {
      washed = 0
      since = performance.now()
      for (const order of orders) if (order.status === Status.serving) age(order, ahead)
    }
    for (const bay of bays) {
      const order = serving(bay)
      if (!order) continue
      if (isOverdue(order)) end(order)
      // a mode is paused when the paid time ends, but a wash of single areas runs to its end
      else if (Date.now() > order.endsAt && bay.machine.state.mode && bay.machine.state.work === ArmWork.washing)
        bay.machine.command('2')
    }
  })

  return {
    orders,
    serving,
    create,
    addPurchase,
    pay,
    end,
    takeOver,
    find(id: unknown, userId?: number) {
      // Without a user id nothing matches, and an order of somebody else looks the same as one
      // that does not exist.
      const order = orders.find(one => one.id === String(id) && one.userId === userId)
      if (!order) throw new SiteRefusal('订单不存在或已过期', '106221')
      return order
    },
  }
}

export type BayOrders = ReturnType<typeof keepBayOrders>

/**
 * The 0 of an order not yet begun becomes undefined instead of a date in 1970.
 */
const textOf = (time: number) => (time ? dateText(time) : undefined)

/**
 * Unpaid purchases are left out, and amounts stay in fen.
 */
export const recordOf = (order: BayOrder): SentBayOrder => ({
  orderId: order.id,
  storeName: order.bay.storeName,
  stationName: order.bay.stationName,
  washOrderStatus: order.status,
  washOrderStatusVo: order.status,
  serviceStartTime: textOf(order.startedAt),
  serviceEndTime: textOf(order.endsAt),
  orderDetailQueryList: order.purchases
    .filter(({ isPaid }) => isPaid)
    .map(({ minutes, price, payType, refund }) => ({
      washCarTime: minutes,
      washCarPrice: price,
      orderPayType: payType,
      refundAmount: refund,
    })),
  orderEvaluationStatus: order.evaluation ? '2' : '1',
  ksOrderEvaluation: order.evaluation ?? {},
})
