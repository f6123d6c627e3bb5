/*
 * Keeps the wash orders in memory and moves them from created through paid and serving to
 * complete. Creating an order either pays it at once or opens a payment whose `onPaid` calls
 * `pay`. Paying sets a timer on the washing clock that starts the machine, and each tick of that
 * clock then uses up the paid time until `finish` is called. The routes and the desk's panel read
 * the same array, and `pay` and `finish` are returned for callers that drive an order from
 * outside.
 */
import type { Context, Hono } from 'hono'
import type { CreatedWashOrder, CreateWashOrderRequest, OrderItem, WashOrderDetail } from '../src/api/washOrders'
import { enum_micro_order_status as Status } from '../src/constants/orders'
import type { Clock } from './clock'
import type { Desk } from './desk/desk'
import { answer, decline } from './envelope'
import type { Machine, Machines } from './machines'
import type { Payments } from './payments'
import type { Users } from './users'

export interface WashOrder {
  orderId: number
  orderNo: string
  userId: number
  machine: Machine
  status: number
  request: CreateWashOrderRequest
  item: OrderItem
  created: number
  /**
   * Missing until the machine runs. `detailOf` turns that into null for the app.
   */
  started?: number
  ended?: number
  /** Washing time that is paid for and not used yet. */
  secondsLeft: number
}

interface Parts {
  users: Users
  machines: Machines
  clock: Clock
  payments: Payments
}

const SECONDS_TO_START = 7

export function addWashOrders(app: Hono, desk: Desk, { users, machines, clock, payments }: Parts) {
  const orders: WashOrder[] = []
  const find = (id: unknown) => orders.find(({ orderId }) => String(orderId) === String(id))
  const asked = (context: Context) => find(context.req.query('orderId'))

  // The status is checked again when the timer fires, because the order may have left the paid
  // state during those 7 seconds. Such an order must not begin to wash.
  function start(order: WashOrder) {
    clock.washing.after(SECONDS_TO_START, () => {
      if (order.status !== Status.ORDER_PAYED) return
      order.status = Status.ORDER_SERVING
      order.started = Date.now()
    })
  }

  // Acts on a newly created order only. A second call for the same order does nothing, so the
  // start timer is set once.
  function pay(order: WashOrder) {
    if (order.status !== Status.ORDER_CREATE) return
    order.status = Status.ORDER_PAYED
    start(order)
  }

  // Does not check the status, so the caller decides whether the order may end now. `secondsLeft`
  // stays as it is.
  function finish(order: WashOrder) {
    order.status = Status.ORDER_COMPLETE
    order.ended = Date.now()
  }

  // Time runs down for serving orders only, so the wait before the start costs the driver nothing.
  clock.washing.each(seconds => {
    for (const order of orders) {
      if (order.status !== Status.ORDER_SERVING) continue
      // A tick can be longer than the rest: with 5 seconds left and a tick of 8 the result is 0,
      // not -3. The test for 0 below relies on this.
      order.secondsLeft = Math.max(0, order.secondsLeft - seconds)
      if (order.secondsLeft === 0) finish(order)
    }
  })

  app.post('/washorder/create', async context => {
    const request = await context.req.json<CreateWashOrderRequest>()
    const machine = machines.find(request.deviceNo)
    if (!machine) return decline(context, '设备不存在，请重新扫码')
    // `orderContent` is itself JSON text holding an array, and only its first item is used. A
    // `count` of 20 becomes 1200 seconds below.
    const [item]: OrderItem[] = JSON.parse(request.orderContent)
    // The id follows from the number of orders, so the first is 260000001 and the next 260000002.
    // Ids stay unique only while orders are never removed from the array.
    const orderId = 260_000_001 + orders.length
    const order: WashOrder = {
      orderId,
      orderNo: `XC${orderId}`,
      userId: users.current(context).id,
      machine,
      status: Status.ORDER_CREATE,
      request,
      item,
      created: Date.now(),
      secondsLeft: Number(item.count) * 60,
    }
    orders.push(order)
    const cash = request.cashPayCommand
    // With nothing to pay in cash, the order counts as paid right away and the answer has no
    // `payInfo`.
    if (!cash) {
      pay(order)
      return answer(context, { orderId } satisfies CreatedWashOrder)
    }
    const payInfo = payments.open({
      orderId,
      amount: Number(cash.price),
      title: request.orderTitle,
      type: cash.type,
      // The order stays in the created state until the payment calls this.
      onPaid: () => pay(order),
    })
    return answer(context, { orderId, payInfo, type: cash.type } satisfies CreatedWashOrder)
  })

  app.get('/washorder/detail', context => {
    const order = asked(context)
    return order ? answer(context, detailOf(order)) : decline(context, '订单不存在')
  })
  app.get('/washorder/last', context => {
    const { id } = users.current(context)
    // Orders are appended as they are made, so the last match is the newest.
    const last = orders.findLast(({ userId }) => userId === id)
    return answer(context, last ? detailOf(last) : null)
  })
  app.get('/washorder/lastOrderByDeviceNo', context => {
    const machine = machines.find(context.req.query('deviceNo'))
    // Compares the machine objects themselves, so `machines.find` has to give the same object each
    // time. An unknown machine is undefined and matches no order.
    const last = orders.findLast(order => order.machine === machine)
    return answer(context, last ? detailOf(last) : null)
  })
  app.get('/washorder/getOrderCountDown', context => {
    const order = asked(context)
    // Rounded up, so the countdown reaches 0 only when no time is left.
    return order ? answer(context, Math.ceil(clock.real(order.secondsLeft))) : decline(context, '订单不存在')
  })

  desk.addPanel('washOrders', {
    title: '洗车订单',
    state: () =>
      orders.map(({ orderId, userId, status, machine, secondsLeft }) => ({
        orderId,
        userId,
        status,
        deviceNo: machine.deviceNo,
        secondsLeft: Math.round(secondsLeft),
      })),
  })

  return { orders, find, pay, finish }
}

export type WashOrders = ReturnType<typeof addWashOrders>

/**
 * Flattens an order into the shape the app reads, taking the station's data from the machine and
 * the title and content from the original request. It is defined after the routes that use it,
 * which works because they call it only once the module has loaded.
 */
const detailOf = ({ machine, request, ...order }: WashOrder): WashOrderDetail => ({
  orderId: order.orderId,
  orderNo: order.orderNo,
  orderStatus: order.status,
  orderTitle: request.orderTitle,
  orderContent: request.orderContent,
  createDate: order.created,
  serviceStartTime: order.started ?? null,
  serviceEndTime: order.ended ?? null,
  factoryId: machine.station.id,
  factoryNo: machine.deviceNo,
  factoryName: machine.station.name,
  deviceNum: machine.num,
  userId: order.userId,
})
