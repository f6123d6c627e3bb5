import { useRef, useState } from 'react'
import type { Answer } from '@/api/answer'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/pageFunctions'
import { hideLoading, showLoading, showModal, showToast } from '@/platform/dialogs'
import { usePage, usePageShow } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import { usePoll } from '@/platform/timing'
import { judge, type PaidOrder, type Progress, paidOrder, purchase } from './purchase'

interface OrderAndPay {
  /** Asks the service what has become of the order; asked again until that is an end. */
  follow: (order: PaidOrder) => Promise<Progress>
  /** What the driver reads while the order is created, and while it waits after the payment. */
  texts?: { creating?: string; waiting?: string }
  /** The service hasn't heard of the money in time. Unless given, the driver is led to their orders. */
  onUnconfirmed?: () => void
}

const EVERY = 3000
const CONFIRMING = '正在确认支付结果...'

// staying on the screen would invite to pay a second time
const leadToOrders = () =>
  showModal({
    content: '支付结果确认中，请稍后在“订单”中查看，无需重复支付。',
    confirmText: '查看订单',
    showCancel: false,
    complete: () => gotoHomePage(enum_tab_type.order),
  })

/**
 * Buys something: creates the order, has it paid and follows it to its end. Until then `busy` is set and another tap
 * does nothing.
 */
export function useOrderAndPay({ follow, texts = {}, onUnconfirmed = leadToOrders }: OrderAndPay) {
  const page = usePage()?.key
  const [order, setOrder] = useState<PaidOrder | 'creating'>()
  // the state alone would let the second of two quick taps through
  const running = useRef(false)
  const left = () => page !== undefined && topPage()?.key !== page

  function end() {
    running.current = false
    setOrder(undefined)
    if (!left()) hideLoading()
  }

  async function buy(amount: number, create: () => Promise<Answer<CreatedWashOrder | null>>) {
    if (running.current) return
    running.current = true
    setOrder('creating')
    showLoading(texts.creating)
    try {
      const paid = await purchase(amount, create, left)
      if (!paid) return end()
      if (!left()) showLoading(amount > 0 ? CONFIRMING : texts.waiting)
      setOrder(paid)
    } catch (reason) {
      end()
      if (!left()) showModal(typeof reason === 'string' && reason ? reason : '网络异常，请重试')
    }
  }

  /** For an order that was paid before, as when the page was loaded anew meanwhile. */
  function resume(orderId: Id) {
    if (running.current) return
    running.current = true
    setOrder(paidOrder(orderId))
  }

  async function ask(gone: () => boolean) {
    if (typeof order !== 'object') return
    const progress = await follow(order).catch(() => undefined)
    if (gone()) return
    const verdict = judge(order, progress, Date.now())
    if (verdict === 'goOn') {
      const waits = order.waits + (progress === 'waiting' ? 1 : 0)
      showLoading(waits > 0 ? texts.waiting : CONFIRMING)
      setOrder({ ...order, waits })
      return
    }
    end()
    if (verdict === 'failed') showToast('支付未成功，请重试')
    else if (verdict === 'unconfirmed') onUnconfirmed()
    else verdict()
  }
  usePoll(ask, typeof order === 'object' ? EVERY : null)
  usePageShow(() => () => running.current && hideLoading())

  return { busy: !!order, buy, resume }
}
