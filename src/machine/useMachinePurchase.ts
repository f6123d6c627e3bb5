import { useEffect, useRef, useState } from 'react'
import { type Answer, dataOf, succeeded } from '@/api/answer'
import type { Id } from '@/api/records'
import {
  type CreateWashOrderRequest,
  cancelWashorderAPI,
  createWashorderAPI,
  getWashorderDetailAPI,
  restartWashorderAPI,
  type WashOrderDetail,
} from '@/api/washOrders'
import { lostStartText } from '@/buying/payment/lostStart'
import { findLostWash } from '@/buying/payment/lostWash'
import type { PaidOrder, Progress } from '@/buying/payment/purchase'
import { useOrderAndPay } from '@/buying/payment/useOrderAndPay'
import type { WayToPay } from '@/buying/payment/waysToPay'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { showModal } from '@/platform/dialogs'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { useCountdown } from '@/platform/timing'
import { findPaidHere } from './lastOrder'
import { endStart, followStart, restarted, type StartRules, type StartWatch } from './startWatch'

interface MachinePurchaseFor {
  deviceNo: string
  userId?: Id
  rules: StartRules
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
 * Buys a wash at a machine that the service starts, and follows it until the machine washes or the money is back. One
 * purchase at a time: while a paid order waits, the only thing to do is to restart it.
 */
export function useMachinePurchase({ deviceNo, userId, rules, onStarted, onOutdated }: MachinePurchaseFor) {
  const [watch, setWatch] = useState<StartWatch>()
  const current = useRef<StartWatch>(undefined)
  const [hasStarted, setStarted] = useState(false)
  /** Taken up in place of a second one. */
  const paidBefore = useRef<Id>(undefined)
  const whenOnTop = useWhenOnTop()
  const start = useLatest(onStarted)

  function turn(next?: StartWatch) {
    current.current = next
    setWatch(next)
  }

  function end(order: WashOrderDetail, { recalled }: PaidOrder) {
    turn()
    const status = order.orderStatus
    // who comes back after the wash wants another one
    if (status === Status.ORDER_COMPLETE && recalled) return
    if (status === Status.ORDER_SERVING || status === Status.ORDER_COMPLETE) {
      setStarted(true)
      setTimeout(() => whenOnTop(() => start(order.orderId)), MOMENT)
      return
    }
    onOutdated()
    showModal(lostStartText(status))
  }

  async function follow(paid: PaidOrder): Promise<Progress> {
    const order = await dataOf(getWashorderDetailAPI({ orderId: paid.orderId }))
    if (!order) return undefined
    const status = order.orderStatus ?? Status.ORDER_CREATE
    if (status < Status.ORDER_PAYED) return 'unpaid'
    if (status > Status.ORDER_PAYED) return () => end(order, paid)
    const next = followStart(current.current, order, rules)
    // too late to restart it; its money comes back by itself
    if (paid.recalled && !current.current && Date.now() > next.restartsUntil) return () => {}
    turn(next)
    return 'waiting'
  }

  const { buy, isIdle, busy, note, ...purchase } = useOrderAndPay({
    subject: userId ? `wash ${userId} ${deviceNo}` : undefined,
    follow,
    async abandon({ orderId }) {
      await cancelWashorderAPI({ orderId }).catch(() => undefined)
      onOutdated()
    },
    findLost: async () =>
      paidBefore.current ? { orderId: paidBefore.current, isPaid: true } : findLostWash(deviceNo, userId),
    texts: { creating: '正在连接洗车机', waiting: '洗车机启动中' },
    showsWaiting: true,
  })

  const secondsLeft = useCountdown(watch?.startsBy, () => current.current && turn(endStart(current.current, rules)))
  // whoever changes the account leaves the order to its owner
  // biome-ignore lint/correctness/useExhaustiveDependencies: the driver decides
  useEffect(() => turn(), [userId])

  async function restart() {
    const failed = current.current
    if (failed?.stage !== 'failed') return
    turn({ ...failed, stage: 'restarting' })
    const answer = await restartWashorderAPI({ orderId: failed.orderId }).catch(() => undefined)
    // the order may have got on or ended meanwhile
    if (current.current?.stage !== 'restarting') return
    turn(succeeded(answer) ? restarted(failed) : failed)
    if (!succeeded(answer)) showModal('洗车机启动失败，请重新尝试。')
  }

  const isWaiting = watch ? watch.stage !== 'failed' : !!note
  return {
    ...purchase,
    busy: busy || hasStarted,
    /** What the waiting dialog says; nothing while there is none. */
    waiting:
      isWaiting || hasStarted
        ? { text: watch || hasStarted ? '洗车机启动中' : note, secondsLeft: watch?.startsBy ? secondsLeft : undefined }
        : undefined,
    hasStarted,
    /** A start that failed, also while another one is under way. */
    failure: watch?.hasFailed ? { restartsUntil: watch.restartsUntil } : undefined,
    restart,
    isIdle: () => isIdle() && !hasStarted,
    buy(request: CreateWashOrderRequest, pay: WayToPay, { onCreated, onRefused }: OrderListener = {}) {
      if (hasStarted) return
      return buy(async () => {
        paidBefore.current = await findPaidHere(deviceNo)
        if (paidBefore.current) throw new Error('paid before')
        const answer: Answer<{ orderId: Id } | null> = await createWashorderAPI(request).catch(failure => {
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
