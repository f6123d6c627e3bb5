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
import { wasPaid } from '@/running/wasPaid'
import { createWash, findPaidHere } from './lastOrder'
import { restartWash } from './restartWash'
import { washPurchase, washSubject } from './washPurchase'

interface MachinePurchaseFor {
  deviceNo: string
  userId?: Id
  onStarted: (orderId: Id) => void
  /** An order was refused or cancelled, so prices and discounts may have changed. */
  onOutdated: () => void
}

interface OrderListener {
  onCreated?: (orderId: Id) => void
  onRefused?: (failure: unknown) => void
}

/** In milliseconds. For this time the driver sees that the machine has started. */
const MOMENT = 800

/** While a paid order waits for the machine, the driver can restart it, but not buy another one. */
export function useMachinePurchase({ deviceNo, userId, onStarted, onOutdated }: MachinePurchaseFor) {
  const [hasStarted, setStarted] = useState(false)
  /** An order that the driver has already paid at this machine. It is followed instead of a new one. */
  const paidBefore = useRef<Id>(undefined)
  const whenOnTop = useWhenOnTop()
  const goOn = useLatest(onStarted)
  const subject = washSubject(deviceNo, userId)

  const { buy, isIdle, busy, isPending, note, start, ...purchase } = useOrderAndPay({
    subject,
    kind: washPurchase,
    facts: { deviceNo },
    onEnd({ end }, { orderId, recalled }) {
      // the driver comes back after the wash, and wants to buy another one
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
  const { data: isPaid = true } = useLoad(failedId, () => wasPaid(failedId as Id))

  const isWaiting = !isPending && (start ? start.stage !== 'failed' : !!note)
  return {
    ...purchase,
    busy: busy || isPending || hasStarted,
    waiting:
      isWaiting || hasStarted ? { text: note ?? '洗车机启动中', secondsLeft: secondsLeft || undefined } : undefined,
    hasStarted,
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
