import { useEffect, useRef, useState } from 'react'
import { hideLoading, showLoading } from '@/platform/dialogs'
import { useLatest, usePage, usePageInFront, usePageShow } from '@/platform/page'
import { topPage } from '@/platform/pageStack'
import { getStorage, setStorage } from '@/platform/storage'
import type { PaidOrder } from './purchase'

export interface PurchaseTexts {
  creating?: string
  /** While the paid order waits. */
  waiting?: string
}

type Stage = PaidOrder | 'creating' | undefined

const keyOf = (subject: string) => `Q_CWApp_PaidOrder ${subject}`
/** By then the service has closed an order whose money never came. */
const KEPT = 15 * 60_000

function recall(subject: string): Stage {
  const order = getStorage<PaidOrder>(keyOf(subject))
  if (!order || Date.now() > order.since + KEPT) return undefined
  // a wallet that was open has nobody to answer any more
  const wallet = order.money === 'asked' ? ({ money: 'doubtful', since: Date.now() } as const) : {}
  return { ...order, ...wallet, recalled: true }
}

function showStage(stage: Stage, { creating, waiting }: PurchaseTexts) {
  if (stage === 'creating') showLoading(creating)
  // the wallet covers the screen
  else if (!stage || stage.money === 'asked') hideLoading()
  else showLoading(stage.paidSince ? waiting : '正在确认支付结果...')
}

/** How far a purchase has come: the driver sees it, and a page that is loaded anew goes on from there. */
export function usePurchaseState(subject: string | undefined, texts: PurchaseTexts) {
  const page = usePage()?.key
  const [stage, setStage] = useState<Stage>()
  // the state alone would let the second of two quick taps through
  const current = useRef(stage)
  const left = () => page !== undefined && topPage()?.key !== page

  const turn = useLatest((next: Stage) => {
    current.current = next
    setStage(next)
    if (subject && typeof next === 'object') setStorage(keyOf(subject), next)
    if (!left()) showStage(next, texts)
  })
  function end() {
    if (subject) setStorage(keyOf(subject), undefined)
    turn(undefined)
  }

  useEffect(() => {
    const known = subject && !current.current && recall(subject)
    if (known) turn(known)
  }, [subject, turn])
  usePageShow(() => () => current.current && hideLoading())

  // a driver who leaves the wallet by the phone's own keys may come back without its answer
  const inFront = usePageInFront()
  useEffect(() => {
    const order = current.current
    if (inFront && typeof order === 'object' && order.money !== 'sent')
      turn({ ...order, money: 'doubtful', since: Date.now() })
  }, [inFront, turn])

  const isIdle = () => !current.current
  /** Once it has been created. */
  const orderNow = () => (typeof current.current === 'object' ? current.current : undefined)
  return { stage, inFront, isIdle, orderNow, left, turn, end }
}
