import { useRef } from 'react'
import { type Answer, dataOf, failureText } from '@/api/answer'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/pageFunctions'
import { showLoading, showModal } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import { askWallet, judge, type PaidOrder, type Progress } from './purchase'
import { type PurchaseTexts, usePurchaseState } from './usePurchaseState'

interface OrderAndPay {
  /** Names who buys what, once that is known. A purchase goes on under its name when the page is loaded anew. */
  subject?: string
  /** Asks the service what has become of the order; asked again until that is an end. */
  follow: (order: PaidOrder) => Promise<Progress>
  /** Gives up an order that wasn't paid, and with it the coupon that it holds. */
  abandon?: (order: PaidOrder) => void
  /** Where more of the same is bought: how much there is already. */
  countBefore?: () => Promise<number>
  texts?: PurchaseTexts
  /** The service hasn't heard of the money in time. Unless given, the driver is led to their orders. */
  onUnconfirmed?: () => void
}

const EVERY = 3000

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
export function useOrderAndPay({ subject, follow, countBefore, texts = {}, ...options }: OrderAndPay) {
  const { abandon = () => {}, onUnconfirmed = leadToOrders } = options
  const { stage, inFront, isIdle, orderNow, left, turn, end } = usePurchaseState(subject, texts)
  const purchases = useRef(0)

  async function buy(amount: number, create: () => Promise<Answer<CreatedWashOrder | null>>) {
    if (!isIdle()) return
    const purchase = ++purchases.current
    turn('creating')
    try {
      const before = await countBefore?.()
      const created = await dataOf(create())
      if (!created) throw created
      const since = Date.now()
      const order: PaidOrder = { orderId: created.orderId, before, money: 'asked', since }
      if (!(amount > 0)) return turn({ ...order, money: 'sent', paidSince: since })
      if (left()) return giveUp(order)
      turn(order)
      const money = await askWallet(created)
      // the driver may have begun anew, or the service has spoken before the wallet
      if (purchase !== purchases.current || orderNow()?.paidSince) return
      if (money) turn({ ...order, money, since: Date.now() })
      else giveUp(order)
    } catch (failure) {
      end()
      if (!left()) showModal(failureText(failure))
    }
  }

  function giveUp(order: PaidOrder) {
    end()
    abandon(order)
  }

  /** For an order that was paid before. */
  function resume(orderId: Id) {
    if (isIdle()) turn({ orderId, money: 'sent', since: Date.now(), recalled: true })
  }

  async function ask(gone: () => boolean) {
    const asked = orderNow()
    if (!asked) return
    const progress = await inTime(follow(asked)).catch(() => undefined)
    const order = orderNow()
    if (gone() || !order) return
    const verdict = judge(order, progress, Date.now())
    if (verdict === 'goOn') {
      turn(progress === 'waiting' ? { ...order, paidSince: order.paidSince ?? Date.now() } : order)
      if (!progress) showLoading('网络不稳定，正在重试...')
    } else if (verdict === 'unconfirmed') {
      // still remembered: whoever comes back isn't to pay again
      turn(undefined)
      onUnconfirmed()
    } else if (verdict === 'failed') {
      giveUp(order)
      showModal('支付未完成，请重新支付。如已扣款，请先在“订单”中查看。')
    } else {
      end()
      verdict()
    }
  }
  const isFollowed = typeof stage === 'object' && stage.money !== 'asked'
  usePoll(ask, isFollowed && inFront ? EVERY : null)

  return { busy: !!stage, isRecalled: typeof stage === 'object' && !!stage.recalled, buy, resume }
}
