import { type Context, Hono } from 'hono'
import type { BayGuide, IBayMode } from '../../src/api/bay'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Payments } from '../orders/payments'
import type { User } from '../people/users'
import { sandboxSettings } from '../settings'
import { BayRefusal, bayAnswer, bayDecline } from './bayEnvelope'
import { bayModes } from './bayModes'
import { type BayOrders, isOverdue, offers, recordOf, Status } from './bayOrders'
import { type Bay, type Bays, deviceOf, stationOf } from './bays'

interface Parts {
  bays: Bays
  orders: BayOrders
  payments: Payments
  /** The driver whose token a call carries. */
  currentBayUser: (context: Context) => User | undefined
  guides: SeenGuides
}

/** By driver. */
export type SeenGuides = Map<number, Partial<Record<BayGuide, string>>>

const OTHER_IN_SERVICE = '106180'
const NOT_TO_EXTEND = '106179'
const TIME_USED_UP = '106192'

/** What the app asks about bays. */
export function bayCalls({ bays, orders, payments, currentBayUser, guides }: Parts) {
  const app = new Hono()
  app.onError((error, context) => {
    if (error instanceof BayRefusal) return bayDecline(context, error)
    console.error(error)
    return bayDecline(context, new BayRefusal('沙盒出错了'))
  })
  const userId = (context: Context) => currentBayUser(context)?.id ?? 0
  const asked = (context: Context) => bays.find(context.req.query('stationId'))

  function driver(context: Context) {
    const id = userId(context)
    if (!id || id === sandboxSettings.guestUserId) throw new BayRefusal('请先登录')
    return id
  }

  /** The driver's running order at a bay that takes commands. */
  function inService(context: Context, bay: Bay) {
    const order = orders.serving(bay)
    if (order?.userId !== userId(context)) throw new BayRefusal('订单不存在或已过期', '106221')
    if (!bay.setting.isOnline) throw new BayRefusal('设备离线，请稍后再试')
    return order
  }
  function withTime(context: Context, bay: Bay) {
    if (Date.now() > inService(context, bay).endsAt) throw new BayRefusal('洗车时长已用完', TIME_USED_UP)
  }

  app.get('/station/getStationInfoClient', context => bayAnswer(context, stationOf(asked(context))))
  app.get('/device/getDeviceInfoClient', context => bayAnswer(context, deviceOf(asked(context))))
  app.get('/station/getStationDistanceClient', context =>
    bayAnswer(context, { checkEnable: String(asked(context).setting.isNear) }),
  )
  app.get('/device/getClientDeviceStartSite', context =>
    bayAnswer(context, { carPositionStatus: asked(context).setting.isTurned ? '1' : '0' }),
  )
  app.get('/station/getStationSubscribeClientList', context => {
    asked(context)
    return bayAnswer(
      context,
      Object.entries(offers).map(([subscribeChargingStandardType, { minutes, price }]) => ({
        subscribeChargingStandardType,
        washCarTime: minutes,
        washCarPrice: String(price),
      })),
    )
  })

  app.get('/order/getUserAvailableOrderInfo', context => {
    const order = orders.serving(asked(context))
    return bayAnswer(context, order?.userId === userId(context) ? { orderId: order.id } : null)
  })
  app.get('/order/getUserOrderServing', context => {
    const order = orders.serving(asked(context))
    return bayAnswer(context, { checkExistOrder: !!order && order.userId !== userId(context) })
  })
  app.get('/order/getUserOrderDetailPage', context => {
    const total = orders.orders.filter(
      order => order.userId === userId(context) && order.status !== Status.unpaid,
    ).length
    return bayAnswer(context, { total: String(total) })
  })
  app.get('/order/getUserOrderDetail', context =>
    bayAnswer(context, recordOf(orders.find(context.req.query('orderId'), userId(context)))),
  )

  function mayBegin(bay: Bay, confirmed: boolean) {
    const { isOnline, isLocked, isUpgrading, selfService, status, isNear } = bay.setting
    if (status !== '2' || selfService !== 'on') throw new BayRefusal('自助未开启或已过期，无法服务')
    if (!isOnline || isLocked || isUpgrading) throw new BayRefusal('设备暂时无法服务，请稍后再试')
    if (!isNear) throw new BayRefusal('您的定位与设备距离过远')
    if (orders.serving(bay) && !confirmed) throw new BayRefusal('其他用户正在使用该洗车位', OTHER_IN_SERVICE)
  }

  app.post('/order/saveUserOrderInfo', async context => {
    const { stationId, subscribeChargingStandardType: kind, orderId, confirmEnable } = await context.req.json()
    const bay = bays.find(stationId)
    const id = driver(context)
    if (kind !== '1' && kind !== '2') throw new BayRefusal('价格有误，请重新扫码')
    if (kind === '1') mayBegin(bay, confirmEnable === true)
    const order = kind === '1' ? orders.create(bay, id) : orders.find(orderId, id)
    if (kind === '2' && (order.status !== Status.serving || isOverdue(order)))
      throw new BayRefusal('订单不存在或已过期', NOT_TO_EXTEND)
    const { orderDetailId } = orders.addPurchase(order, kind === '1' ? 1 : 2)
    return bayAnswer(context, { orderId: order.id, orderDetailId })
  })

  app.post('/order/updateUserOrderPay', async context => {
    const { id, orderPayPlatform, orderPayType } = await context.req.json()
    const order = orders.orders.find(one => one.purchases.some(({ orderDetailId }) => orderDetailId === String(id)))
    const purchase = order?.purchases.find(({ orderDetailId }) => orderDetailId === String(id))
    if (!order || !purchase || order.userId !== driver(context)) throw new BayRefusal('订单不存在或已过期', '106221')
    if (orderPayPlatform !== '3' || !['1', '2'].includes(orderPayType)) throw new BayRefusal('支付方式有误')
    purchase.payType = orderPayType
    const payInfo = payments.open({
      orderId: order.id,
      amount: purchase.price / 100,
      title: `自助洗车 ${purchase.minutes} 分钟`,
      type: orderPayType === '1' ? enum_micro_pay.ALIPAY_APP : enum_micro_pay.WXPAY_APP,
      onPaid: () => orders.pay(order, purchase),
    })
    return bayAnswer(context, typeof payInfo === 'string' ? payInfo : JSON.stringify(payInfo))
  })

  app.post('/order/updateWashOrderStatus', async context => {
    const { orderId, abnormalEndStatus } = await context.req.json()
    orders.end(orders.find(orderId, userId(context)), abnormalEndStatus ? Status.broken : Status.done)
    return bayAnswer(context)
  })

  app.post('/order/saveOrderEvaluation', async context => {
    const { orderId, scoreContentList, evaluationContent, evaluationPic } = await context.req.json()
    const order = orders.find(orderId, userId(context))
    if (order.evaluation) throw new BayRefusal('该订单已评价')
    order.evaluation = { scoreContent: JSON.stringify(scoreContentList), evaluationContent, evaluationPic }
    return bayAnswer(context)
  })

  app.post('/device/updateDeviceStatus', async context => {
    const bay = bays.find((await context.req.json()).stationId)
    if (!bay.setting.isOnline) throw new BayRefusal('设备离线，请稍后再试')
    bay.machine.reset()
    return bayAnswer(context)
  })
  app.post('/device/updateClientDeviceStatus', async context => {
    const { stationId, deviceOperatorEvent } = await context.req.json()
    const bay = bays.find(stationId)
    if (deviceOperatorEvent === '1') withTime(context, bay)
    else inService(context, bay)
    bay.machine.command(deviceOperatorEvent)
    return bayAnswer(context)
  })
  app.post('/device/updateClientCustomStep', async context => {
    const { orderId, customStep } = await context.req.json()
    const { bay } = orders.find(orderId, userId(context))
    inService(context, bay)
    bay.machine.choose(customStep)
    return bayAnswer(context)
  })

  app.get('/mode/getClientModeInfoList', context => {
    const running = asked(context).machine.state.mode
    const modes: IBayMode[] = bayModes.map(mode => ({ ...mode, modeUseStatus: mode === running ? 2 : 1 }))
    return bayAnswer(context, modes)
  })
  app.post('/mode/updateClientModeInfoAndDeviceStatus', async context => {
    const { orderId, id } = await context.req.json()
    const { bay } = orders.find(orderId, userId(context))
    withTime(context, bay)
    bay.machine.start(id)
    return bayAnswer(context)
  })

  app.get('/guide/getClientGuideShow', context => bayAnswer(context, guides.get(userId(context)) ?? null))
  app.post('/guide/updateClientGuideShow', async context => {
    const { clientGuideShowKey } = await context.req.json<{ clientGuideShowKey: BayGuide }>()
    guides.set(userId(context), { ...guides.get(userId(context)), [clientGuideShowKey]: 'true' })
    return bayAnswer(context)
  })
  return app
}
