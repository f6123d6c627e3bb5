/*
 * Adds the HTTP calls for placing, listing, paying and following refuelling orders, and for the
 * choices a driver has saved. saveOrder checks the driver, the lane and the wish before the robot
 * creates the order, which the robot's clock then carries forward. Answers pass through recordOf,
 * which opens a payment once an order is unpaid; its callback closes the order. Saved choices live
 * in memory, the habits in a map shared with the caller.
 */
import type { Context, Hono } from 'hono'
import type { SentNewRefuelOrder } from '../../src/api/refuelling'
import type { SentRefuelHabit } from '../../src/api/refuelVehicles'
import type { Payments } from '../orders/payments'
import { SiteRefusal, siteAnswer } from '../service/siteEnvelope'
import { sandboxSettings } from '../settings'
import { type Lane, prices, stationOf } from './lane'
import { type RefuelOrder, type RefuelOrders, Status } from './refuelOrders'
import type { Robot } from './robot'

interface Parts {
  lane: Lane
  orders: RefuelOrders
  robot: Robot
  payments: Payments
  userId: (context: Context) => number
  /** By plate. */
  habits: Map<string, SentRefuelHabit>
}

/**
 * Both limits are in fen, so an order paid by phone may run from 10 to 1000 yuan.
 */
const LEAST = 1000
const MOST = 100_000

export function addRefuelOrderCalls(app: Hono, { lane, orders, robot, payments, userId, habits }: Parts) {
  const unasked = new Set<string>()

  // Call it only when refuelling has ended, because the amount is fixed here. Fen become yuan:
  // 18650 is opened as 186.5.
  function payPage(order: RefuelOrder) {
    const payInfo = payments.open({
      orderId: order.id,
      amount: order.realtimeAmount / 100,
      title: `${order.oilProductNum}# 加油`,
      onPaid() {
        // Only an unpaid order can be completed, so a repeated payment notice returns false and
        // changes nothing.
        if (order.oilStatus !== Status.unpaid) return false
        orders.end(order, Status.done)
      },
    }) as Record<string, string>
    return `pages/refuel/pay?prepayId=${payInfo.prepayid}`
  }

  /** This service sends some numbers as text. */
  const recordOf = (order: RefuelOrder) => {
    const { userId: _, oilActualAmount, ...record } = order
    // The link is kept on the order, so reading it repeatedly does not open a payment each time.
    if (order.oilStatus === Status.unpaid) order.wxDumpUrl ??= payPage(order)
    // record was taken before payPage could set the link, hence wxDumpUrl is read from the order
    // again. userId is left out of the answer.
    return {
      ...record,
      wxDumpUrl: order.wxDumpUrl,
      oilActualAmount: oilActualAmount === undefined ? null : String(oilActualAmount),
    }
  }

  // An order of another user gets the same refusal as an unknown id, so the answer does not reveal
  // that it exists.
  function mine(context: Context, id: unknown) {
    const order = orders.orders.find(one => one.id === String(id) && one.userId === userId(context))
    if (!order) throw new SiteRefusal('订单不存在')
    return order
  }

  app.get('/order/getOrderPage', context => {
    const [page, size] = ['pageNum', 'pageSize'].map(name => Number(context.req.query(name)))
    // Orders are appended as they begin, so reversing shows the newest first. filter has made a
    // new array, which leaves the shared list in its order.
    const own = orders.orders.filter(order => order.userId === userId(context)).reverse()
    // Pages count from 1: page 2 of size 10 takes entries 10 to 19. Beyond the end the list is
    // null, while total still gives the full count.
    const list = own.slice((page - 1) * size, page * size).map(recordOf)
    return siteAnswer(context, { list: list.length ? list : null, total: own.length })
  })
  app.get('/order/getOrderInfo', context => siteAnswer(context, recordOf(mine(context, context.req.query('id')))))
  app.get('/order/getOrderCurrentUserInfo', context => {
    const order = orders.openOf(userId(context))
    return siteAnswer(context, order ? recordOf(order) : null)
  })
  app.get('/order/getOrderOtherUserInfo', context => {
    const order = orders.serving()
    // The empty object says only that somebody else is refuelling, without giving details of that
    // order.
    return siteAnswer(context, order && order.userId !== userId(context) ? {} : null)
  })

  app.post('/order/saveOrder', async context => {
    const wish = await context.req.json<SentNewRefuelOrder>()
    const driver = userId(context)
    if (!driver || driver === sandboxSettings.guestUserId) throw new SiteRefusal('请先登录')
    // An unpaid order counts as open too, so a driver must settle it before starting the next.
    if (orders.openOf(driver)) throw new SiteRefusal('您还有未完成的加油订单')
    if (orders.serving()) throw new SiteRefusal('其他用户正在加油，请稍后')
    const { operation, payTypes } = lane.setting
    if (operation !== '2' || lane.points.carSite !== '1') throw new SiteRefusal('车辆未停好，请重新停车')
    if (!prices[wish.oilProductNum]) throw new SiteRefusal('本站没有该油品')
    if (!payTypes.includes(wish.oilPayType ?? '')) throw new SiteRefusal('本站不支持该支付方式')
    const amount = Number(wish.oilAmount)
    // Written as a negated range so that NaN, for which both comparisons are false, is refused as
    // well. Other ways of paying are not held to these limits.
    if (wish.oilPayType === '3' && !(amount >= LEAST && amount <= MOST)) throw new SiteRefusal('加油金额有误')
    // What remains is spread over the defaults in create, so a stationId left in would replace the
    // lane's own number.
    const { longitude: _, latitude: __, stationId: ___, ...rest } = wish
    return siteAnswer(context, { id: robot.start(driver, rest).id })
  })

  // A confirmation holds for one user with one pair of cover mode and payment type; changing
  // either makes a new key.
  const pair = (context: Context, { coverMode, oilPayType }: Record<string, string>) =>
    `${userId(context)} ${coverMode} ${oilPayType}`
  app.get('/order/getWindowConfirm', context =>
    siteAnswer(context, { windowsConfirm: unasked.has(pair(context, context.req.query())) ? 'true' : false }),
  )
  app.post('/order/updateWindowConfirm', async context => {
    unasked.add(pair(context, await context.req.json()))
    return siteAnswer(context)
  })

  app.get('/operationHabit/getOperationHabitInfo', context =>
    siteAnswer(context, habits.get(context.req.query('plateNumber') ?? '') ?? null),
  )
  app.post('/operationHabit/updateOperationHabitInfo', async context => {
    // The signature and timestamp belong to the request, so they are not stored with the habit.
    const { plateNumber, sign: _, timestamp: __, ...habit } = await context.req.json()
    habits.set(plateNumber, habit)
    return siteAnswer(context)
  })

  app.get('/station/getStationProgressInfo', context => {
    const { oilStatus } = mine(context, context.req.query('orderId'))
    const isRunning = oilStatus === Status.refuelling
    // An order that is no longer refuelling reports the last step, even if it was stopped early
    // and the robot's own step stayed lower.
    return siteAnswer(context, { oilProgress: isRunning ? robot.work.step : '6' })
  })
  app.get('/station/getStationInfo', context => {
    // Asking for the station is what makes a car arrive, but not during an order. driveIn itself
    // ignores the call when a car is there or on its way.
    if (!orders.serving()) lane.driveIn()
    return siteAnswer(context, stationOf(lane))
  })
}
