/*
 * Keeps the wash orders in memory and moves them through their states: created, paid, serving, and
 * then complete, closed or refunded. Payment schedules the machine's start, the start begins the
 * service, and the passing of time, driven by `letTimePass`, finishes orders or gives them up. The
 * state changes made here go through one function that also tells the listeners, so code that sets
 * a status directly would leave them unaware. Discounts are spent on creation and returned when an
 * order is given up.
 */
import type { OrderItem } from '../../src/api/orderContent'
import type { CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import { getDateFormat } from '../../src/utils/dates'
import type { Machine } from '../machines/machines'
import type { User, Users } from '../people/users'
import type { Clock } from '../service/clock'
import { Refusal } from '../service/envelope'
import type { WashDiscounts } from './washDiscounts'
import type { WashGoods } from './washGoods'
import { RESTART_WINDOW, START_UP, sellsModes } from './washModes'
import { type Extension, isUnderWay, paidPrice, type WashOrder } from './washOrder'
import { letTimePass } from './washOrderTime'

interface Parts {
  users: Users
  clock: Clock
  goods: WashGoods
  discounts: WashDiscounts
  pointsOf: (userId: number) => { current: number; accumulated: number }
}

const SECONDS_TO_START = 5
/** In seconds: how long the service waits for the payment and for the start, and at least for a restart. */
const PATIENCE = { payment: 900, start: 75, restart: 15 }

export function keepWashOrders({ users, clock, goods, discounts, pointsOf }: Parts) {
  const orders: WashOrder[] = []
  const past: WashOrder[] = []
  const listeners: ((order: WashOrder) => void)[] = []
  // The cast assumes that the user of an order is still in the map; a missing one would come out
  // as undefined.
  const driverOf = ({ userId }: WashOrder) => users.users.get(userId) as User

  // The status is set before the listeners run, so they see the new one. They can also be called
  // with an unchanged status: `letTimePass` turns a serving order to serving again when its
  // seconds run out.
  function turn(order: WashOrder, status: number) {
    order.status = status
    for (const listener of listeners) listener(order)
  }

  function create(user: User, machine: Machine, request: CreateWashOrderRequest) {
    // Unpaid orders of the same driver are closed before the discounts are checked, because
    // closing returns what they had spent and the new order may want to use it.
    for (const order of orders)
      if (order.userId === user.id && order.status === Status.ORDER_CREATE) giveUp(order, Status.ORDER_CLOSE)
    discounts.check(user, machine, request)
    const [item]: OrderItem[] = JSON.parse(request.orderContent)
    // The number follows from the list's length, so the first order is 260000001 and the next
    // 260000002. Removing an order from the list would lead to a duplicate id.
    const orderId = 260_000_001 + orders.length
    const order: WashOrder = {
      orderId,
      orderNo: `XC${getDateFormat(0, 'YMD')}${orderId}`,
      userId: user.id,
      machine,
      status: Status.ORDER_CREATE,
      request,
      item,
      created: Date.now(),
      secondsLeft: goods.secondsOf(machine, item),
      fullSeconds: goods.secondsOf(machine, item),
      extensions: [],
      starting: false,
      startsIn: 0,
      patience: PATIENCE.payment,
    }
    // Spent only once the order has been built, so content that can't be parsed throws before any
    // discount is taken.
    discounts.move(user, request, 'spend')
    orders.push(order)
    return order
  }

  function start(order: WashOrder) {
    order.starting = true
    order.startsIn = sellsModes(order.machine) ? START_UP : SECONDS_TO_START
    clock.washing.after(order.startsIn, () => {
      order.starting = false
      order.startsIn = 0
      // The order may have been given up or the machine gone offline during the delay, so both are
      // checked again.
      if (order.status !== Status.ORDER_PAYED || !order.machine.online) return
      // A failing start uses up one of the planned failures and leaves the order paid, so the
      // driver can restart it while patience lasts.
      if (order.machine.failingStarts > 0) order.machine.failingStarts--
      else serve(order)
    })
  }

  function serve(order: WashOrder) {
    order.started = Date.now()
    turn(order, Status.ORDER_SERVING)
  }

  // An order that is only created doesn't occupy the machine, so several drivers can hold unpaid
  // orders for it and the first payment wins.
  const isTaken = (machine: Machine) => orders.some(order => order.machine === machine && isUnderWay(order))

  /** False when the money goes back: the order was closed meanwhile, or another driver has the machine. */
  function pay(order: WashOrder) {
    const isOpen = order.status === Status.ORDER_CREATE
    if (isOpen && !isTaken(order.machine)) {
      // Replaces what is left of the payment wait: 480 seconds for whole washes, 75 for other
      // machines.
      order.patience = sellsModes(order.machine) ? RESTART_WINDOW : PATIENCE.start
      // the machine's countdown to its start begins with the payment
      start(order)
      turn(order, Status.ORDER_PAYED)
      return true
    }
    // An open order still holds its discounts and has to return them. One that was closed has
    // returned them already, so giving it up again would return them twice.
    if (isOpen) giveUp(order, Status.ORDER_ALL_REFUNDED)
    else turn(order, Status.ORDER_ALL_REFUNDED)
    return false
  }

  // Returns the discounts without checking the status, so callers must make sure that it runs once
  // per order.
  function giveUp(order: WashOrder, status: number) {
    discounts.move(driverOf(order), order.request, 'return')
    turn(order, status)
  }

  function cancel(order: WashOrder) {
    // Cancelling a closed order again does nothing, so a repeated call isn't refused.
    if (order.status === Status.ORDER_CLOSE) return
    if (order.status !== Status.ORDER_CREATE) throw new Refusal('订单已支付，无法取消')
    giveUp(order, Status.ORDER_CLOSE)
  }

  function restart(order: WashOrder) {
    if (order.starting || order.status === Status.ORDER_SERVING) throw new Refusal('设备正在启动，请稍候', 400)
    if (order.status !== Status.ORDER_PAYED) throw new Refusal('订单已结束，请重新扫码下单')
    if (!order.machine.online) throw new Refusal('设备离线，无法启动，费用将自动退还')
    // Lifts a short wait so that the new start has time to happen: 3 seconds become 15, while 60
    // stay 60.
    order.patience = Math.max(order.patience, PATIENCE.restart)
    start(order)
  }

  function finish(order: WashOrder) {
    if (order.status !== Status.ORDER_SERVING) throw new Refusal('订单不在服务中')
    order.ended = Date.now()
    // One point per whole yuan, and none up to 1 yuan: 38.9 earns 38 and 1 earns 0.
    const earned = paidPrice(order) > 1 ? Math.floor(paidPrice(order)) : 0
    const points = pointsOf(order.userId)
    points.current += earned
    points.accumulated += earned
    turn(order, Status.ORDER_COMPLETE)
  }

  /** Pays the whole price back, because the machine can't go on. */
  function refund(order: WashOrder) {
    // Orders in other states are left alone, so a second refund has no effect.
    if (!isUnderWay(order) && order.status !== Status.ORDER_WAIT_REFUND) return
    order.ended = Date.now()
    giveUp(order, Status.ORDER_ALL_REFUNDED)
  }

  /** Returns false when the order has ended and the money has to go back. */
  function extend(order: WashOrder, extension: Extension) {
    if (order.status !== Status.ORDER_SERVING) return false
    order.extensions.push(extension)
    // Five minutes add 300 seconds. If the wash had run down to 0, this makes the countdown go on;
    // `fullSeconds` keeps the original length.
    order.secondsLeft += extension.minutes * 60
    return true
  }

  // Hands over the array itself, so orders added later are counted down too. Replacing the array
  // would cut that link.
  letTimePass(orders, { clock, goods, turn, finish, giveUp })

  return {
    orders,
    past,
    turn,
    isTaken,
    find: (id: unknown) => [...orders, ...past].find(({ orderId }) => String(orderId) === String(id)),
    // An order under way wins over a newer one that is unpaid or ended; without one, the newest at
    // the machine is taken.
    lastAt: (machine: Machine) =>
      orders.findLast(order => order.machine === machine && isUnderWay(order)) ??
      orders.findLast(order => order.machine === machine),
    watch: (listener: (order: WashOrder) => void) => void listeners.push(listener),
    create,
    pay,
    serve,
    cancel,
    restart,
    finish,
    refund,
    extend,
  }
}

export type WashOrders = ReturnType<typeof keepWashOrders>
