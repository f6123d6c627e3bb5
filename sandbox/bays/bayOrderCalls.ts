/*
 * Answers the calls around an order, from renting time to rating the wash. Saving creates an
 * unpaid order, or finds the running one, and adds a purchase to it; a second call opens the
 * payment for that purchase. The time is credited when the payment reports back, not when it is
 * opened. Ending and rating then work on the caller's own order.
 */
import type { Context, Hono } from 'hono'
import { BayWallet, RentedTime, BayOrderState as Status } from '../../src/constants/bays'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Payments } from '../orders/payments'
import { SiteRefusal, siteAnswer } from '../service/siteEnvelope'
import { sandboxSettings } from '../settings'
import { type BayOrders, isOverdue, recordOf } from './bayOrders'
import type { Bay, Bays } from './bays'

interface Parts {
  bays: Bays
  orders: BayOrders
  payments: Payments
  userId: (context: Context) => number
}

const OTHER_IN_SERVICE = '106180'
const NOT_TO_EXTEND = '106179'

export function addBayOrderCalls(app: Hono, { bays, orders, payments, userId }: Parts) {
  const asked = (context: Context) => bays.find(context.req.query('stationId'))
  // Guests have an id as well, so a check for a missing id alone would let them rent.
  function driver(context: Context) {
    const id = userId(context)
    if (!id || id === sandboxSettings.guestUserId) throw new SiteRefusal('请先登录')
    return id
  }

  app.get('/order/getUserAvailableOrderInfo', context => {
    const order = orders.serving(asked(context))
    // Somebody else's order is answered with null, so its id is not given away.
    return siteAnswer(context, order?.userId === userId(context) ? { orderId: order.id } : null)
  })
  app.get('/order/getUserOrderServing', context => {
    const order = orders.serving(asked(context))
    return siteAnswer(context, { checkExistOrder: !!order && order.userId !== userId(context) })
  })
  app.get('/order/getUserOrderDetailPage', context => {
    // Cancelled and finished orders count too; just those still unpaid are left out.
    const total = orders.orders.filter(
      order => order.userId === userId(context) && order.status !== Status.unpaid,
    ).length
    return siteAnswer(context, { total: String(total) })
  })
  app.get('/order/getUserOrderDetail', context =>
    siteAnswer(context, recordOf(orders.find(context.req.query('orderId'), userId(context)))),
  )

  // Applies to a first period, not to an extension. The first check that fails decides the
  // message, and an occupied bay comes last because the driver can confirm past it.
  function mayBegin(bay: Bay, confirmed: boolean) {
    const { isOnline, isLocked, isUpgrading, selfService, status, isNear } = bay.setting
    if (status !== '2' || selfService !== 'on') throw new SiteRefusal('自助未开启或已过期，无法服务')
    if (!isOnline || isLocked || isUpgrading) throw new SiteRefusal('设备暂时无法服务，请稍后再试')
    if (!isNear) throw new SiteRefusal('您的定位与设备距离过远')
    if (orders.serving(bay) && !confirmed) throw new SiteRefusal('其他用户正在使用该洗车位', OTHER_IN_SERVICE)
  }

  app.post('/order/saveUserOrderInfo', async context => {
    const { stationId, subscribeChargingStandardType: kind, orderId, confirmEnable } = await context.req.json()
    const bay = bays.find(stationId)
    const id = driver(context)
    if (kind !== RentedTime.firstPeriod && kind !== RentedTime.extension) throw new SiteRefusal('价格有误，请重新扫码')
    if (kind === '1') mayBegin(bay, confirmEnable === true)
    // The confirmation is stored in the order, since the bay may change hands before the payment
    // arrives. An extension goes to the order named in the call, which must be the caller's.
    const order = kind === '1' ? orders.create(bay, id, confirmEnable === true) : orders.find(orderId, id)
    // The status alone is not enough: an overdue order stays in service until the next clock step
    // ends it. Within the 30 minutes of grace an extension is still accepted.
    if (kind === '2' && (order.status !== Status.serving || isOverdue(order)))
      throw new SiteRefusal('订单不存在或已过期', NOT_TO_EXTEND)
    const { orderDetailId } = orders.addPurchase(order, kind === '1' ? 1 : 2)
    return siteAnswer(context, { orderId: order.id, orderDetailId })
  })

  app.post('/order/updateUserOrderPay', async context => {
    const { id, orderPayPlatform, orderPayType } = await context.req.json()
    // The call names a purchase, not an order, so the order is found through its purchases.
    const order = orders.orders.find(one => one.purchases.some(({ orderDetailId }) => orderDetailId === String(id)))
    const purchase = order?.purchases.find(({ orderDetailId }) => orderDetailId === String(id))
    if (!order || !purchase || order.userId !== driver(context)) throw new SiteRefusal('订单不存在或已过期', '106221')
    if (orderPayPlatform !== '3' || !['1', '2'].includes(orderPayType)) throw new SiteRefusal('支付方式有误')
    // Set before the payment, so the record of the order shows the wallet that was chosen.
    purchase.payType = orderPayType
    const payInfo = payments.open({
      orderId: order.id,
      amount: purchase.price / 100,
      title: `自助洗车 ${purchase.minutes} 分钟`,
      type: orderPayType === BayWallet.alipay ? enum_micro_pay.ALIPAY_APP : enum_micro_pay.WXPAY_APP,
      // The result has to be passed on, because false means that the money goes back.
      onPaid: () => orders.pay(order, purchase),
    })
    // The answer is text in both cases; an object is turned into JSON.
    return siteAnswer(context, typeof payInfo === 'string' ? payInfo : JSON.stringify(payInfo))
  })

  app.post('/order/updateWashOrderStatus', async context => {
    const { orderId, abnormalEndStatus } = await context.req.json()
    // An abnormal end leads to a refund of the unused time, a normal one does not. Ending an order
    // that is no longer in service changes nothing, so a repeated call also succeeds.
    orders.end(orders.find(orderId, userId(context)), abnormalEndStatus ? Status.stopped : Status.done)
    return siteAnswer(context)
  })

  app.post('/order/saveOrderEvaluation', async context => {
    const { orderId, scoreContentList, evaluationContent, evaluationPic } = await context.req.json()
    const order = orders.find(orderId, userId(context))
    // A second rating would overwrite the first.
    if (order.evaluation) throw new SiteRefusal('该订单已评价')
    order.evaluation = { scoreContent: JSON.stringify(scoreContentList), evaluationContent, evaluationPic }
    return siteAnswer(context)
  })
}
