/*
 * Answers the driver's calls during a wash: reading the machine's state, steering it, switching
 * its tools, ending the order and buying more time. Steering and extending first go through
 * serving, which finds the driver's order and requires it to be in service; the machine then comes
 * from that order and not from the request. Extra time is checked against the offer for the
 * machine and is added at once if it costs nothing, or else when the payment succeeds.
 */
import type { Context, Hono } from 'hono'
import type { OrderItem } from '../../src/api/orderContent'
import type { CreatedWashOrder, CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_order_status as Status } from '../../src/constants/orders'
import type { Payments } from '../orders/payments'
import type { WashGoods } from '../orders/washGoods'
import type { WashOrderCalls } from '../orders/washOrderCalls'
import type { WashOrders } from '../orders/washOrders'
import { answer, Refusal } from '../service/envelope'
import type { steerable } from './guidedBays'
import type { Machines } from './machines'

interface Parts {
  machines: Machines
  goods: WashGoods
  payments: Payments
  orders: WashOrders
  calls: WashOrderCalls
  robots: ReturnType<typeof steerable>
}

/**
 * Rounding removes floating-point noise: 1.1 * 100 is 110.00000000000001 and becomes 110. Amounts
 * that come as text are accepted too.
 */
const cents = (yuan: unknown) => Math.round(Number(yuan) * 100)

export function addRobotCalls(app: Hono, { machines, goods, payments, orders, calls, robots }: Parts) {
  const root = '/washorder/washCarA0'

  // The order id comes from the query unless the caller passes one. An undefined id from a request
  // body also falls back to the query, because that is how default parameters work.
  function serving(context: Context, orderId = context.req.query('orderId')) {
    const order = calls.own(context, orderId)
    if (order.status !== Status.ORDER_SERVING) throw new Refusal('订单不在服务中')
    return order
  }

  // Both paths give the same answer, and reading the state needs no order.
  for (const name of ['selfDeviceRunningInfo', 'deviceRunningInfo'])
    app.get(`${root}/${name}`, context => {
      const machine = machines.find(context.req.query('deviceNo'))
      return answer(context, machine ? robots.stateOf(machine) : null)
    })

  app.get(`${root}/updateDeviceStatus`, context => {
    const order = serving(context)
    // An order can still be in service with no time left, so this needs its own check. Extending
    // the order makes steering possible again.
    if (order.secondsLeft === 0) throw new Refusal('洗车时间已用完，请先延长时间')
    const { thirdDeviceOperatorEvent = '', modeId } = context.req.query()
    robots.operate(order.machine, thirdDeviceOperatorEvent, modeId)
    return answer(context)
  })

  app.get(`${root}/getA0SingleControl`, context => {
    const machine = machines.find(context.req.query('deviceId'))
    if (!machine) return answer(context)
    const { points } = robots.of(machine)
    // Keys are separated by commas. Those the machine doesn't have are left out of the answer, so
    // an absent parameter gives an empty object.
    const keys = (context.req.query('keys') ?? '').split(',')
    return answer(context, Object.fromEntries(keys.filter(key => key in points).map(key => [key, points[key]])))
  })
  app.post(`${root}/a0SingleControl`, async context => {
    const { commandName, value, orderId } = await context.req.json()
    // serving is evaluated first, so a refused order leaves the tool untouched.
    robots.switchTool(serving(context, orderId).machine, commandName, value)
    return answer(context)
  })

  /** Ends the driver's own order, or another driver's if the machine isn't washing. */
  app.get(`${root}/finishLastOrder`, context => {
    // Looks among all orders and not just the driver's own, because the next driver may have to
    // end an order that was left open.
    const order = orders.find(context.req.query('orderId'))
    if (!order) throw new Refusal('订单不存在')
    // A workStatus of '2' means washing. The driver's own order skips this check and can be ended
    // in the middle of a wash.
    if (!calls.isOwn(context, order) && robots.stateOf(order.machine).workStatus === '2')
      throw new Refusal('设备服务中，请稍后再试')
    orders.finish(order)
    return answer(context)
  })

  app.get('/factory/goods/getA0ExtraPriceByDeviceNo', context => {
    const machine = machines.find(context.req.query('deviceNo'))
    // Undefined for an unknown machine as well as for one whose offer has no extension; both get
    // an answer without data.
    const extension = machine && goods.offerOf(machine).extension
    if (!extension) return answer(context)
    return answer(context, {
      delayUnitPrice: String(extension.price),
      delayUnitDuration: String(extension.minutes),
      delayUnitPriceDiscountRate: extension.rate ?? '',
    })
  })

  app.post('/washorder/orderRenewal', async context => {
    const request = await context.req.json<CreateWashOrderRequest & { id: number }>()
    const order = serving(context, String(request.id))
    const { extension } = goods.offerOf(order.machine)
    if (!extension) throw new Refusal('该设备不支持延长时间')
    // The order content is a JSON array, of which just the first item counts here.
    const [item]: Partial<OrderItem>[] = JSON.parse(request.orderContent)
    const minutes = Number(item?.delayDuration)
    const units = minutes / extension.minutes
    // The price is worked out here and not taken from the request. If 5 minutes cost 3 yuan at a
    // rate of 0.8, 10 minutes are 2 units: 600 cents times 0.8 is 480, so 4.8 yuan. An empty rate
    // counts as 1.
    const price = Math.round(cents(extension.price * units) * Number(extension.rate || 1)) / 100
    // Refuses parts of a unit, zero and negative times, and also NaN, which a missing item or
    // duration gives.
    if (!(Number.isInteger(units) && units > 0)) throw new Refusal('延长时间有误')
    // Compared in whole cents, so a different float form of the same price isn't taken for a
    // change.
    if (cents(request.payPrice) !== cents(price)) throw new Refusal('价格已变动，请重新打开')
    const type = request.cashPayCommand?.type ?? 0
    // Kept as a function so that both routes below do the same thing, and so that the time
    // recorded is when the extension takes effect, not when it was asked for.
    const extend = () => orders.extend(order, { minutes, price, payType: type, time: Date.now() })
    const { orderId } = order
    if (price === 0) {
      extend()
      return answer(context, { orderId } satisfies CreatedWashOrder)
    }
    // The order isn't extended yet at this point. An abandoned payment leaves its time as it was.
    const payInfo = payments.open({ orderId, amount: price, title: request.orderTitle, type, onPaid: extend })
    return answer(context, { orderId, payInfo, type } satisfies CreatedWashOrder)
  })
}
