import { useEffect, useRef, useState } from 'react'
import { showLoading } from '@/platform/dialogs'
import { useIsOnTop, useLatest, usePageInFront, usePageShown } from '@/platform/page'
import { getStorage, setStorage } from '@/platform/storage'
import { type PaidOrder, TIME_TO_CLOSE } from './purchase'

export interface PurchaseTexts {
  creating?: string
  /** While the paid order waits, and what the driver can expect of it. */
  waiting?: string
  next?: string
}

type Stage = PaidOrder | 'creating' | undefined

const keyOf = (subject: string) => `Q_CWApp_PaidOrder ${subject}`

function recall(subject: string): Stage {
  const order = getStorage<PaidOrder>(keyOf(subject))
  if (!order || Date.now() > order.since + TIME_TO_CLOSE) return undefined
  // a wallet that was open has nobody to answer any more
  const wallet = order.money === 'asked' ? ({ money: 'doubtful', since: Date.now() } as const) : {}
  return { ...order, ...wallet, recalled: true }
}

/** What the driver waits for; nothing while a wallet covers the screen. */
function noteOf(stage: Stage, { creating = '加载中...', waiting = '加载中...' }: PurchaseTexts) {
  if (stage === 'creating') return creating
  if (!stage || stage.told || stage.money === 'asked') return undefined
  return stage.paidSince ? waiting : '正在确认支付结果...'
}

interface Options {
  texts: PurchaseTexts
  /** The screen shows the waiting itself, and stays usable. */
  showsWaiting: boolean
}

/** How far a purchase has come: the driver sees it, and a page that is loaded anew goes on from there. */
export function usePurchaseState(subject: string | undefined, { texts, showsWaiting }: Options) {
  const isOnTop = useIsOnTop()
  const [stage, setStage] = useState<Stage>()
  const [isUnstable, setUnstable] = useState(false)
  // the state alone would let the second of two quick taps through
  const current = useRef(stage)

  const turn = useLatest((next: Stage) => {
    current.current = next
    setStage(next)
    setUnstable(false)
    if (subject && typeof next === 'object') setStorage(keyOf(subject), next)
  })
  function end() {
    if (subject) setStorage(keyOf(subject), undefined)
    turn(undefined)
  }

  // also one that was begun on a page above this one
  const shown = usePageShown()
  useEffect(() => {
    const known = shown && subject && !current.current && recall(subject)
    if (known) turn(known)
  }, [shown, subject, turn])

  const text = noteOf(stage, texts)
  const note = text && isUnstable ? `网络不稳定，${text}` : text
  const detail = typeof stage === 'object' && stage.paidSince ? (texts.next ?? '已收到付款') : undefined
  useEffect(() => {
    if (!note || !shown || showsWaiting) return
    return showLoading(note, detail)
  }, [note, detail, shown, showsWaiting])

  // a driver who leaves the wallet by the phone's own keys may come back without its answer
  const inFront = usePageInFront()
  useEffect(() => {
    const order = current.current
    if (inFront && typeof order === 'object' && order.money !== 'sent' && !order.asksHere && !order.told)
      turn({ ...order, money: 'doubtful', since: Date.now() })
  }, [inFront, turn])

  return {
    stage,
    note,
    inFront,
    isIdle: () => !current.current,
    /** Once it has been created. */
    orderNow: () => (typeof current.current === 'object' ? current.current : undefined),
    left: () => !isOnTop(),
    turn,
    end,
    /** The service gives no answer for the moment. */
    wait: () => setUnstable(true),
  }
}
