/*
 * Registers the HTTP calls that create, cancel, restart and look up wash orders. Creating one
 * checks the driver, the machine and the offered prices first, then stores the order and either
 * pays it at once or opens a payment whose callback pays it later. The calls that take an order id
 * go through one ownership check, and the record builders shape what is sent back. Failed checks
 * throw a Refusal instead of returning a value. The ownership helpers are handed back so that
 * other calls can apply the same rule.
 */
import type { Context, Hono } from 'hono'
import type { OrderItem } from '../../src/api/orderContent'
import type { CreatedWashOrder, CreateWashOrderRequest } from '../../src/api/washOrders'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Machine, Machines } from '../machines/machines'
import { paysInPartnerPoints } from '../people/partnerPoints'
import type { Users } from '../people/users'
import type { Clock } from '../service/clock'
import { answer, Refusal } from '../service/envelope'
import type { Payments } from './payments'
import type { WashGoods } from './washGoods'
import type { WashOrder } from './washOrder'
import { accountOf, detailOf, receiptOf } from './washOrderRecords'
import type { WashOrders } from './washOrders'

interface Parts {
  users: Users
  machines: Machines
  clock: Clock
  goods: WashGoods
  payments: Payments
  orders: WashOrders
}

const FROZEN = '5'

export function addWashOrderCalls(app: Hono, { users, machines, clock, goods, payments, orders }: Parts) {
  const isOwn = (context: Context, { userId }: WashOrder) => userId === users.current(context).id
  // The id comes from the query string unless the caller passes one. A missing order and another
  // driver's order get the same refusal, so the answer doesn't tell which of the two it was.
  function own(context: Context, orderId = context.req.query('orderId')) {
    const order = orders.find(orderId)
    if (!order || !isOwn(context, order)) throw new Refusal('订单不存在')
    return order
  }

  // Throws on the first rule that fails and changes nothing, so it has to run before the order is
  // created. The checks of the item build on each other: an empty content list leaves `item`
  // undefined, its count becomes NaN, and the duration check refuses it before `item.modeId` is
  // read.
  function acceptAt(machine: Machine, request: CreateWashOrderRequest) {
    if (!machines.isOpen(machine)) throw new Refusal('门店暂停服务，暂时无法下单')
    if (!machine.online) throw new Refusal('设备离线，暂时无法下单')
    if (orders.isTaken(machine)) throw new Refusal('设备正在服务中，请稍后再试')
    const [item]: Partial<OrderItem>[] = JSON.parse(request.orderContent)
    const minutes = Number(item?.count)
    // Written as a negated range because NaN fails both comparisons and is therefore refused too.
    if (!(minutes > 0 && minutes <= goods.offerOf(machine).limit)) throw new Refusal('洗车时长有误，请重新选择')
    if (machine.kind === 'robot' && !goods.modeOf(item.modeId)) throw new Refusal('请选择车型分类')
    if (!goods.isPrice(machine, request.price, minutes, item.skuId)) throw new Refusal('价格已变动，请重新扫码下单')
    const offer = request.activityPayCommandList.find(({ type }) => type === enum_micro_pay.ACTIVITY_SUPER)
    // The small tolerance absorbs floating-point noise: with an allowed offer of 5, a claim of
    // 5.0005 passes and 5.01 is refused.
    if (offer && Number(offer.price) > goods.offerOn(machine, Number(request.price)) + 0.001)
      throw new Refusal('优惠价已变动，请重新扫码下单')
  }

  app.post('/washorder/create', async context => {
    const user = users.driver(context)
    const request = await context.req.json<CreateWashOrderRequest>()
    const machine = machines.find(request.deviceNo)
    if (!machine) throw new Refusal('设备不存在，请重新扫码')
    if (user.qualityRating === FROZEN) throw new Refusal('您的账号已被冻结，请联系客服')
    acceptAt(machine, request)
    // Nothing is awaited from the check of the machine to this point, so no other request can take
    // the machine in between.
    const order = orders.create(user, machine, request)
    const { orderId } = order
    const cash = request.cashPayCommand
    // Without a cash part there is no payment to wait for, so the order is paid here. An order in
    // partner points stays unpaid at this stage.
    if (!cash) {
      if (!paysInPartnerPoints(order)) orders.pay(order)
      return answer(context, { orderId } satisfies CreatedWashOrder)
    }
    const payInfo = payments.open({
      orderId,
      amount: Number(cash.price),
      title: request.orderTitle,
      type: cash.type,
      // Runs later, when the machine may already be taken or the order closed, which is why
      // `orders.pay` checks both again.
      onPaid: () => orders.pay(order),
    })
    return answer(context, { orderId, payInfo, type: cash.type } satisfies CreatedWashOrder)
  })

  app.get('/washorder/cancel', context => {
    orders.cancel(own(context))
    return answer(context)
  })
  app.get('/washorder/restart', context => {
    orders.restart(own(context))
    return answer(context)
  })

  app.get('/washorder/detail', context => answer(context, detailOf(own(context))))
  app.get('/washorder/detailToC/V2', context => answer(context, receiptOf(own(context), goods)))
  app.get('/order/detail', context => answer(context, accountOf(own(context))))
  // The wash's remaining seconds are converted by the clock and rounded up, so a started second
  // still counts as a whole one.
  app.get('/washorder/getOrderCountDown', context => answer(context, Math.ceil(clock.real(own(context).secondsLeft))))
  app.get('/washorder/orderCaptureLog/get', context => {
    const { orderBaseInfo } = receiptOf(own(context), goods)
    return answer(context, { photoBefore: orderBaseInfo.washCarBeforePic, photoAfter: orderBaseInfo.washCarAfterPic })
  })
  app.get('/washorder/last', context => {
    const { id } = users.current(context)
    const last = orders.orders.findLast(({ userId }) => userId === id)
    return answer(context, last ? detailOf(last) : null)
  })
  app.get('/washorder/lastOrderByDeviceNo', context => {
    const machine = machines.find(context.req.query('deviceNo'))
    const last = machine && orders.lastAt(machine)
    return answer(context, last ? detailOf(last) : null)
  })
  app.get('/washorder/outlets/device/getDeviceInfo', context => {
    const machine = machines.find(context.req.query('deviceNo'))
    if (!machine) return answer(context)
    return answer(context, { internetStatus: machine.online ? 1 : 0, useState: orders.isTaken(machine) ? 2 : 1 })
  })

  return { own, isOwn }
}

export type WashOrderCalls = ReturnType<typeof addWashOrderCalls>
