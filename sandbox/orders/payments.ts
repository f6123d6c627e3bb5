/*
 * Plays the payment service: `open` records a payment and returns what the wallet needs, the
 * phone's pay route marks it as paid, and the order hears of it through `onPaid`, at once or after
 * a delay. The desk can change how the next payment goes through the shared `next`.
 */
import type { Hono } from 'hono'
import type { PayInfo } from '../../src/api/payments'
import type { Id, Numeric } from '../../src/api/records'
import { enum_micro_pay } from '../../src/constants/payment'
import type { Desk } from '../desk/desk'
import type { PayOutcome } from '../phone/PaySheet'
import type { Clock } from '../service/clock'
import { answer, decline, refuse } from '../service/envelope'

interface Demand {
  orderId: Id
  /** In yuan. */
  amount: number
  title?: string
  /** The wallet that the app has asked for; WeChat without it. */
  type?: Numeric
  /** Called when the service hears of the payment. Returns false when the money has to go back. */
  onPaid: () => unknown
}

/**
 * The state goes from 待支付 through 已支付，通知未到 to 已支付 or, when `onPaid` returns false, straight to
 * 已退款. `refund` takes a payment from 已支付 to 已退款.
 */
interface Payment extends Demand {
  id: string
  state: '待支付' | '已支付，通知未到' | '已支付' | '已退款'
}

export interface SheetPayment {
  id: string
  orderId: Id
  amount: number
  title: string
}

export function addPayments(app: Hono, desk: Desk, clock: Clock) {
  const payments = new Map<string, Payment>()
  // Each switch sets one of the two fields, so a late notice and a false report from the SDK can
  // be combined for the same payment.
  const next: { noticeAfter: number; says: PayOutcome } = { noticeAfter: 0, says: 'paid' }

  function open(demand: Demand): PayInfo {
    // No payment is ever deleted, so the size grows with each one and keeps ids apart within the
    // same millisecond.
    const id = `pay${Date.now()}${payments.size}`
    payments.set(id, { ...demand, id, state: '待支付' })
    // Alipay takes its order as a query string, WeChat as an object. Either way the payment's id
    // travels along, as `out_trade_no` or `prepayid`.
    if (Number(demand.type) === enum_micro_pay.ALIPAY_APP)
      return new URLSearchParams({
        out_trade_no: id,
        total_amount: demand.amount.toFixed(2),
        sign: 'sandbox',
      }).toString()
    return {
      partnerid: '1900000109',
      prepayid: id,
      noncestr: id,
      timestamp: String(Math.floor(Date.now() / 1000)),
      package: 'Sign=WXPay',
      sign: 'sandbox',
    }
  }

  app.get('/phone/payments/:id', context => {
    const payment = payments.get(context.req.param('id'))
    if (!payment) return refuse(context, '没有这笔支付', 404)
    const { id, orderId, amount, title = '' } = payment
    return answer(context, { id, orderId, amount, title } satisfies SheetPayment)
  })

  app.post('/phone/payments/:id/pay', context => {
    const payment = payments.get(context.req.param('id'))
    // This also stops a second payment with the same id, so `onPaid` runs once at most.
    if (payment?.state !== '待支付') return decline(context, '这笔支付不存在或已完成')
    const { noticeAfter, says } = next
    // The settings count for one payment, so they go back to normal before the next one can read
    // them.
    Object.assign(next, { noticeAfter: 0, says: 'paid' })
    const notify = () => {
      payment.state = payment.onPaid() === false ? '已退款' : '已支付'
    }
    // Must come before `notify`, which sets the final state; the other way round an immediate
    // notice would be overwritten.
    payment.state = '已支付，通知未到'
    if (noticeAfter > 0) clock.waiting.after(noticeAfter, notify)
    else notify()
    return answer(context, says)
  })

  // Touches only payments whose notice has arrived. One still waiting for it is decided by the
  // result of `onPaid`.
  function refund(orderId: Id) {
    for (const payment of payments.values())
      if (payment.orderId === orderId && payment.state === '已支付') payment.state = '已退款'
  }

  desk.addPanel('payments', {
    title: '支付',
    state: () =>
      [...payments.values()].reverse().map(({ id, orderId, title, amount, state }) => ({
        id,
        orderId,
        title,
        amount,
        state,
      })),
    switches: {
      late: {
        label: '让下一笔支付的通知迟到',
        fields: { seconds: 10 },
        run: ({ seconds }) => void Object.assign(next, { noticeAfter: Number(seconds) }),
      },
      error: { label: '让下一笔支付成功，但 SDK 报错', run: () => void Object.assign(next, { says: 'failed' }) },
      cancelled: {
        label: '让下一笔支付成功，但 SDK 说已取消',
        run: () => void Object.assign(next, { says: 'cancelled' }),
      },
    },
  })

  return { open, refund }
}

export type Payments = ReturnType<typeof addPayments>
