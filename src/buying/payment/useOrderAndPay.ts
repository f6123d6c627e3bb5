import { useEffect, useId } from 'react'
import { useStore } from 'zustand'
import { type Answer, failureText, recordOf, wasRefused } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { showLoading, showModal } from '@/platform/dialogs'
import { useIsOnTop, useLatest, usePageInFront, usePageShown, useWhenOnTop } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import type { Ended, PlacedOrder, Purchase, PurchaseKind } from './purchase'
import {
  giveUp,
  holder,
  openSeller,
  orderOf,
  purchases,
  released,
  stageOf,
  turn,
  turnSilent,
  unanswered,
} from './purchases'
import type { PurchaseTexts } from './purchaseTexts'
import { type FoundOrder, useLostOrder } from './useLostOrder'
import { paidWithOrder, payByWallet, type WayToPay } from './waysToPay'

interface OrderAndPay<Order> {
  /** Names who buys what, once that is known. */
  subject?: string
  kind: PurchaseKind<Order>
  /** What the kind needs to ask for the order. */
  facts?: Purchase['facts']
  /** Goes on from the end of the purchase, as soon as the page is on top. */
  onEnd?: (ended: Ended<Order>, order: Purchase) => void
  /** The driver has been told that it takes longer. */
  onLate?: () => void
  /** An order was given up, and with it what it held. */
  onFreed?: (order: Pick<Purchase, 'recalled'>) => void
  /** Finds the order that was created although the answer got lost. */
  findLost?: () => Promise<FoundOrder | undefined>
  /** Tells why nothing was ordered; a dialog does unless given. */
  explain?: (failure: unknown) => void
  /** The screen shows what `note` says and stays usable; otherwise an overlay does. */
  showsWaiting?: boolean
}

export const explainInDialog = (failure: unknown) =>
  showModal({ content: failureText(failure), showCancel: false, passes: true })

/** What the driver waits for; nothing while a wallet covers the screen. */
function noteOf(
  stage: 'creating' | Purchase | undefined,
  { creating = '加载中...', waiting = '加载中...' }: PurchaseTexts,
) {
  if (stage === 'creating') return creating
  if (!stage || stage.told || stage.money === 'asked') return undefined
  return stage.paidSince ? waiting : '正在确认支付结果...'
}

function detailOf({ paidSince, costs }: Purchase, { next }: PurchaseTexts) {
  if (!paidSince) return undefined
  return [costs && '已收到付款', next].filter(Boolean).join('，\n')
}

/**
 * Buys something: creates the order and has it paid. From then on the app follows it to its end, whatever page is open.
 * Until the driver has the screen back `busy` is set and another tap does nothing; `isPending` says that a payment is
 * still awaited, and nothing else is sold.
 */
export function useOrderAndPay<Order>(options: OrderAndPay<Order>) {
  const { kind, facts = {}, explain = explainInDialog, showsWaiting = false } = options
  const unnamed = useId()
  const subject = options.subject ?? unnamed
  const { stage, isSilent } = useStore(purchases, all => all[subject]) ?? {}
  const order = typeof stage === 'object' ? stage : undefined
  const isOnTop = useIsOnTop()
  const isIdle = () => !stageOf(subject)

  const whenOnTop = useWhenOnTop()
  const onEnd = useLatest((ended: Ended, of: Purchase) => {
    if (ended.end === 'unpaid') options.onFreed?.(of)
    else whenOnTop(() => options.onEnd?.(ended as Ended<Order>, of))
  })
  const onLate = useLatest(() => options.onLate?.())
  useEffect(() => {
    const close = openSeller({ subject, isOnTop, onEnd, onLate })
    return () => {
      close()
      const open = orderOf(subject)
      if (open) turn(subject, unanswered(open))
    }
  }, [subject, isOnTop, onEnd, onLate])

  const lost = useLostOrder(options.findLost, async ({ orderId, isPaid }) => {
    if (isPaid) take(orderId)
    else await kind.abandon?.(orderId)
  })

  const begin = (orderId: Id): PlacedOrder => ({
    orderId,
    buyer: holder(),
    kind: kind.name,
    facts,
    soldAt: topPage()?.address ?? '',
    since: Date.now(),
  })
  function take(orderId: Id) {
    // it may be followed in the background already, and its machine have had its time to start
    const followed = `${subject} ${orderId}`
    const paidSince = orderOf(followed)?.paidSince
    turn(followed)
    turn(subject, { ...begin(orderId), money: 'sent', recalled: true, paidSince })
  }

  async function abandon(given: Purchase) {
    await giveUp(subject, given, kind)
    options.onFreed?.(given)
  }

  /** Creates the order and has it paid, by the wallet that it names unless another way is given. */
  async function buy(create: () => Promise<Answer<CreatedWashOrder | null>>, pay: WayToPay = payByWallet) {
    if (!isIdle()) return
    turn(subject, 'creating')
    try {
      // the order before this one holds its coupon until then
      await released(subject)
      if (lost.isOpen() && (await lost.find())) return
      const before = await kind.count?.(facts)
      const created = await recordOf(create())
      const placed = { ...begin(created.orderId), before, costs: pay !== paidWithOrder }
      if (!placed.costs) return turn(subject, { ...placed, money: 'sent', paidSince: placed.since })
      const made: Purchase = { ...placed, money: 'asked', asksHere: pay.asksHere }
      if (!isOnTop()) return abandon(made)
      turn(subject, made)
      const money = await pay(created)
      const now = orderOf(subject)
      // the driver may have begun anew, or the service has spoken before the wallet
      if (!now || !sameId(now.orderId, made.orderId) || now.paidSince !== undefined) return
      if (money) turn(subject, { ...now, money, since: Date.now() })
      else abandon(now)
    } catch (failure) {
      if (!wasRefused(failure)) {
        if (!failureText(failure, '')) turnSilent(subject)
        if (await lost.search()) return
      }
      turn(subject)
      if (isOnTop()) explain(failure)
    }
  }

  const { texts } = kind
  const text = noteOf(stage, texts)
  const note = text && isSilent ? `网络不稳定，${text}` : text
  const detail = order && detailOf(order, texts)
  const shown = usePageShown()
  useEffect(() => {
    if (!note || !shown || showsWaiting) return
    return showLoading(note, detail)
  }, [note, detail, shown, showsWaiting])

  // a driver who leaves the wallet by the phone's own keys may come back without its answer
  const inFront = usePageInFront()
  useEffect(() => {
    const open = orderOf(subject)
    if (inFront && open?.money === 'asked' && !open.asksHere) turn(subject, unanswered(open))
  }, [inFront, subject])

  return {
    busy: !!stage && !order?.told,
    isPending: !!order?.told,
    isRecalled: !!order?.recalled,
    /** How far a paid machine that may fail to start has come. */
    start: order?.start,
    note,
    isIdle,
    buy,
    /** Takes up an order that was paid before. */
    resume: (orderId: Id) => isIdle() && take(orderId),
  }
}
