import { useRef } from 'react'
import { type Answer, dataOf, failureText, wasRefused } from '@/api/answer'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/pageFunctions'
import { showModal } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { inTime } from '@/utils/inTime'
import { judge, type PaidOrder, type Progress } from './purchase'
import { type FoundOrder, useLostOrder } from './useLostOrder'
import { type PurchaseTexts, usePurchaseState } from './usePurchaseState'
import { paidWithOrder, payByWallet, type WayToPay } from './waysToPay'

interface OrderAndPay {
  /** Names who buys what, once that is known. A purchase goes on under its name when the page is loaded anew. */
  subject?: string
  /** Asks the service what has become of the order; asked again until that is an end. */
  follow: (order: PaidOrder) => Promise<Progress>
  /** Gives up an order that wasn't paid, and with it the coupon that it holds. */
  abandon?: (order: Pick<PaidOrder, 'orderId' | 'recalled'>) => unknown
  /** Finds the order that was created although the answer got lost. */
  findLost?: () => Promise<FoundOrder | undefined>
  /** Where more of the same is bought: how much there is already. */
  countBefore?: () => Promise<Record<string, number>>
  /** Tells why nothing was ordered; a dialog does unless given. */
  explain?: (failure: unknown) => void
  texts?: PurchaseTexts
  /** The screen shows what `note` says and stays usable; otherwise an overlay does. */
  showsWaiting?: boolean
  /** The service hasn't heard of the money in time. Unless given, the driver is led to their orders. */
  onUnconfirmed?: () => void
  /** Milliseconds between two questions for the order. */
  every?: number
}

const EVERY = 3000
/** The service refuses an order whose coupon is still held, and says so. */
const TIME_TO_RELEASE = 8000

const explainInDialog = (failure: unknown) => showModal(failureText(failure))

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
 * does nothing; `isPending` says that a payment is followed in the background.
 */
export function useOrderAndPay({ subject, follow, countBefore, findLost, onUnconfirmed, ...options }: OrderAndPay) {
  const { abandon = () => {}, explain = explainInDialog, texts = {}, showsWaiting = false, every = EVERY } = options
  const state = usePurchaseState(subject, { texts, showsWaiting })
  const { stage, inFront, isIdle, orderNow, left, turn, end } = state
  const purchases = useRef(0)
  const released = useRef<unknown>(undefined)
  const lost = useLostOrder(findLost, async ({ orderId, isPaid }) => {
    if (isPaid) resume(orderId, true)
    else await abandon({ orderId })
  })

  /** Creates the order and has it paid, by the wallet that it names unless another way is given. */
  async function buy(create: () => Promise<Answer<CreatedWashOrder | null>>, pay: WayToPay = payByWallet) {
    if (!isIdle()) return
    const purchase = ++purchases.current
    turn('creating')
    try {
      // the order before this one holds its coupon until then
      await released.current
      if (lost.isOpen() && (await lost.find())) return
      const before = await countBefore?.()
      const created = await dataOf(create())
      if (!created) throw created
      const since = Date.now()
      const order: PaidOrder = {
        orderId: created.orderId,
        before,
        money: 'asked',
        asksHere: pay.asksHere,
        since,
      }
      if (pay === paidWithOrder) return turn({ ...order, money: 'sent', paidSince: since })
      if (left()) return giveUp(order)
      turn(order)
      const money = await pay(created)
      // the driver may have begun anew, or the service has spoken before the wallet
      if (purchase !== purchases.current || orderNow()?.paidSince) return
      if (money) turn({ ...order, money, since: Date.now() })
      else giveUp(order)
    } catch (failure) {
      if (!wasRefused(failure)) {
        state.wait()
        if (await lost.search()) return
      }
      end()
      if (!left()) explain(failure)
    }
  }

  function giveUp(order: PaidOrder) {
    end()
    released.current = inTime(Promise.resolve(abandon(order)), TIME_TO_RELEASE).catch(() => undefined)
  }

  /** For an order that was paid before. */
  function resume(orderId: Id, isOwn = isIdle()) {
    if (isOwn) turn({ orderId, money: 'sent', since: Date.now(), recalled: true })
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
      if (!progress) state.wait()
    } else if (verdict === 'unconfirmed') {
      // still remembered: whoever comes back isn't to pay again
      turn(onUnconfirmed && { ...order, told: true })
      ;(onUnconfirmed ?? leadToOrders)()
    } else if (verdict === 'closed') {
      end()
    } else if (verdict === 'failed') {
      giveUp(order)
      showModal('支付未完成，请重新支付。如已扣款，请先在“订单”中查看。')
    } else {
      // a wallet that answers later has nothing to add
      purchases.current += 1
      end()
      verdict()
    }
  }
  const order = typeof stage === 'object' ? stage : undefined
  usePoll(ask, order && order.money !== 'asked' && inFront ? every : null)

  return {
    busy: !!stage && !order?.told,
    isPending: !!order?.told,
    isRecalled: !!order?.recalled,
    note: state.note,
    isIdle,
    buy,
    resume: (orderId: Id) => resume(orderId),
  }
}
