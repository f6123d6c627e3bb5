import { useRef, useState } from 'react'
import { type Answer, succeeded } from '@/api/answer'
import type { Id } from '@/api/records'
import type { CreateWashOrderRequest } from '@/api/washOrders'
import { findLostWash } from '@/buying/payment/lostWash'
import { orderOf } from '@/buying/payment/purchases'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import type { WayToPay } from '@/buying/payment/waysToPay'
import { useLoad } from '@/loading/useLoad'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { useCountdown } from '@/platform/timing'
import { costMoney } from '@/running/costMoney'
import { createWash, findPaidHere } from './lastOrder'
import { restartWash } from './restartWash'
import { washPurchase, washSubject } from './washPurchase'

interface MachinePurchaseFor {
  deviceNo: string
  userId?: Id
  /** The machine washes. */
  onStarted: (orderId: Id) => void
  /** An order has given back what it held, or was refused: prices and discounts may not be what the screen shows. */
  onOutdated: () => void
}

interface OrderListener {
  /** Hears of the order before it is paid. */
  onCreated?: (orderId: Id) => void
  /** Hears what the service said, or why it didn't answer. */
  onRefused?: (failure: unknown) => void
}

/** The driver sees for a moment that the machine has started. */
const MOMENT = 800

/**
 * Buys a wash at a machine that the service starts, and shows it until the machine washes or the money is back. One
 * purchase at a time: while a paid order waits, the only thing to do is to restart it.
 */
export function useMachinePurchase({ deviceNo, userId, onStarted, onOutdated }: MachinePurchaseFor) {
  const [hasStarted, setStarted] = useState(false)
  /** Taken up in place of a second one. */
  const paidBefore = useRef<Id>(undefined)
  const whenOnTop = useWhenOnTop()
  const goOn = useLatest(onStarted)
  const subject = washSubject(deviceNo, userId)

  const { buy, isIdle, busy, isPending, note, start, ...purchase } = useOrderAndPay({
    subject,
    kind: washPurchase,
    facts: { deviceNo },
    onEnd({ end }, { orderId, recalled }) {
      // who comes back after the wash wants another one
      if (end === 'over' && recalled) return
      if (end !== 'begun' && end !== 'over') return onOutdated()
      setStarted(true)
      setTimeout(() => whenOnTop(() => goOn(orderId)), MOMENT)
    },
    onFreed: onOutdated,
    findLost: async () =>
      paidBefore.current ? { orderId: paidBefore.current, isPaid: true } : findLostWash(deviceNo, userId),
    showsWaiting: true,
  })
  const secondsLeft = useCountdown(start?.startsBy)
  const failedId = start?.hasFailed && subject ? orderOf(subject)?.orderId : undefined
  const { data: isPaid } = useLoad(failedId, () => costMoney(failedId as Id))

  const isWaiting = !isPending && (start ? start.stage !== 'failed' : !!note)
  return {
    ...purchase,
    busy: busy || isPending || hasStarted,
    /** What the waiting dialog says; nothing while there is none. */
    waiting:
      isWaiting || hasStarted ? { text: note ?? '洗车机启动中', secondsLeft: secondsLeft || undefined } : undefined,
    hasStarted,
    /** A start that failed, also while another one is under way. */
    failure: start?.hasFailed ? { restartsUntil: start.restartsUntil, isPaid } : undefined,
    restart: () => subject && restartWash(subject),
    isIdle: () => isIdle() && !hasStarted,
    buy(request: CreateWashOrderRequest, pay: WayToPay, { onCreated, onRefused }: OrderListener = {}) {
      if (hasStarted) return
      return buy(async () => {
        paidBefore.current = await findPaidHere(deviceNo)
        if (paidBefore.current) throw new Error('paid before')
        const answer: Answer<{ orderId: Id } | null> = await createWash(request).catch(failure => {
          onRefused?.(failure)
          throw failure
        })
        if (!succeeded(answer)) {
          onOutdated()
          onRefused?.(answer)
        } else if (answer.data) onCreated?.(answer.data.orderId)
        return answer
      }, pay)
    },
  }
}

export type MachinePurchase = ReturnType<typeof useMachinePurchase>
