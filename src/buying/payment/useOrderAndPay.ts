import { useEffect, useId, useRef } from 'react'
import { useStore } from 'zustand'
import { type Answer, failureText, recordOf, wasRefused } from '@/api/answer'
import { type Id, sameId } from '@/api/records'
import { shownDriver } from '@/api/session'
import type { CreatedWashOrder } from '@/api/washOrders'
import { showLoading, showModal } from '@/platform/dialogs'
import { useIsOnTop, useLatest, usePageInFront, usePageShown, useWhenOnTop } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import type { Ended, PlacedOrder, Purchase, PurchaseKind } from './purchase'
import {
  giveUp,
  lastGivenUp,
  markSilent,
  openSeller,
  orderOf,
  purchases,
  setStage,
  stageOf,
  takeBack,
  unanswered,
} from './purchases'
import type { PurchaseTexts } from './purchaseTexts'
import { type FoundOrder, useLostOrder } from './useLostOrder'
import { paidWithOrder, payByWallet, type WayToPay } from './waysToPay'

interface OrderAndPay<Order> {
  /** Names the driver and what is bought, as the key in `purchases`. Undefined while one of them isn't known. */
  subject?: string
  kind: PurchaseKind<Order>
  /** Stored with the order, because the kind needs them to ask for it. */
  facts?: Purchase['facts']
  /** Called when the purchase has ended and the page is on top. */
  onEnd?: (ended: Ended<Order>, order: Purchase) => void
  /** The driver has been told that it takes longer. */
  onLate?: () => void
  /** Called when an order was given up. Its coupon can be used again; the wallet may also have been wrong. */
  onFreed?: () => void
  /** Looks for an order that the service may have created although its answer got lost. */
  findLost?: () => Promise<FoundOrder | undefined>
  /** Tells the driver why nothing was ordered. By default, a dialog does. */
  explain?: (failure: unknown) => void
  /** The screen shows `note` itself and stays usable. Otherwise an overlay shows it. */
  showsWaiting?: boolean
}

/** In milliseconds. An impatient second tap may come when the first one has already bought. */
const PAUSE = 2000

export const explainInDialog = (failure: unknown) =>
  showModal({ content: failureText(failure), showCancel: false, passes: true })

/** What the driver waits for. Undefined while a wallet covers the screen. */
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

/** Returns what the driver waits for. An overlay shows it, too, unless the screen does so itself. */
function useWaitingNote(
  stage: 'creating' | Purchase | undefined,
  { isSilent, texts, showsWaiting }: { isSilent?: boolean; texts: PurchaseTexts; showsWaiting: boolean },
) {
  const text = noteOf(stage, texts)
  const note = text && isSilent ? `网络不稳定，${text}` : text
  const detail = typeof stage === 'object' ? detailOf(stage, texts) : undefined
  const shown = usePageShown()
  useEffect(() => {
    if (!note || !shown || showsWaiting) return
    return showLoading(note, detail)
  }, [note, detail, shown, showsWaiting])
  return note
}

/** A driver who leaves the wallet with the phone's back or home key may come back without its answer. */
function useUnansweredWallet(subject: string) {
  const inFront = usePageInFront()
  useEffect(() => {
    const open = orderOf(subject)
    if (inFront && open?.money === 'asked' && !open.asksHere) setStage(subject, unanswered(open))
  }, [inFront, subject])
}

/**
 * Creates an order and has it paid. The app then asks for it until its end, whatever page is open. While `busy` is
 * true, the driver waits, and another tap does nothing. While `isPending` is true, the driver can use the screen again,
 * but the payment is still open and nothing else is sold.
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
  const pauseEnds = useRef(0)
  const onEnd = useLatest((ended: Ended, of: Purchase) => {
    if (ended.end === 'unpaid') return lastGivenUp(subject)?.then(() => options.onFreed?.())
    // an order that was over already hasn't been bought just now
    if (ended.end !== 'over') pauseEnds.current = performance.now() + PAUSE
    whenOnTop(() => options.onEnd?.(ended as Ended<Order>, of))
  })
  const onLate = useLatest(() => options.onLate?.())
  useEffect(() => {
    const close = openSeller({ subject, isOnTop, onEnd, onLate })
    return () => {
      close()
      const open = orderOf(subject)
      if (open) setStage(subject, unanswered(open))
    }
  }, [subject, isOnTop, onEnd, onLate])

  const lost = useLostOrder(options.findLost, async ({ orderId, isPaid }) => {
    if (isPaid) followPaid(orderId)
    else await kind.abandon?.(orderId)
  })

  const placedOrder = (orderId: Id, buyer: Id = shownDriver()): PlacedOrder => ({
    orderId,
    buyer,
    kind: kind.name,
    facts,
    soldAt: topPage()?.address ?? '',
    since: Date.now(),
  })
  function followPaid(orderId: Id) {
    // says how long the machine has had to start
    const paidSince = takeBack(subject, orderId)?.paidSince
    setStage(subject, { ...placedOrder(orderId), money: 'sent', recalled: true, paidSince })
  }

  async function abandon(given: PlacedOrder) {
    await giveUp(subject, { ...given, money: 'cancelled' }, kind)
    options.onFreed?.()
  }

  /** Unless `pay` is given, the order names the wallet. */
  async function buy(create: () => Promise<Answer<CreatedWashOrder | null>>, pay: WayToPay = payByWallet) {
    if (!isIdle() || performance.now() < pauseEnds.current) return
    setStage(subject, 'creating')
    const buyer = shownDriver()
    try {
      // until then, the last order may still hold the coupon that this one needs
      await lastGivenUp(subject)
      if (lost.isOpen() && (await lost.find())) return
      const before = await kind.count?.(facts)
      const created = await recordOf(create())
      // the driver may be paying for an order that was cancelled before
      takeBack(subject, created.orderId)
      const placed = { ...placedOrder(created.orderId, buyer), before, costs: pay !== paidWithOrder }
      if (!placed.costs) return setStage(subject, { ...placed, money: 'sent', paidSince: placed.since })
      const made: Purchase = { ...placed, money: 'asked', asksHere: pay.asksHere }
      if (!isOnTop()) return abandon(made)
      setStage(subject, made)
      const money = await pay(created)
      const now = orderOf(subject)
      // the driver may have begun another order meanwhile, or the service may have said already that this one is paid
      if (!now || !sameId(now.orderId, made.orderId) || now.paidSince !== undefined) return
      if (money) setStage(subject, { ...now, money, since: Date.now() })
      else abandon(now)
    } catch (failure) {
      if (!wasRefused(failure)) {
        if (!failureText(failure, '')) markSilent(subject)
        if (await lost.search()) return
      }
      setStage(subject)
      if (isOnTop()) explain(failure)
    }
  }

  const note = useWaitingNote(stage, { isSilent, texts: kind.texts, showsWaiting })
  useUnansweredWallet(subject)

  return {
    busy: !!stage && !order?.told,
    isPending: !!order?.told,
    isRecalled: !!order?.recalled,
    /** How far a paid machine that may fail to start has come. */
    start: order?.start,
    note,
    isIdle,
    buy,
    /** Follows an order that was already paid. */
    resume: (orderId: Id) => isIdle() && followPaid(orderId),
  }
}
