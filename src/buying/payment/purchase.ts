import type { Id } from '@/api/records'
import type { PurchaseTexts } from './purchaseTexts'

/*
 * The ways of an order, from the tap to the receipt:
 *
 *   creating → asked → sent → paid → begun      the driver pays, and the machine starts
 *   asked → cancelled → given up                the wallet says that the driver has closed it
 *   asked → doubtful → paid, or given up        the wallet reports an error, or its answer doesn't reach the app
 *   sent → told → paid, or expired              the payment takes longer, and the driver can use the screen again
 *   given up → released → paid, or expired      the service hasn't cancelled the order, so it may still be paid
 *   paid → starting → failed → starting …       a machine that doesn't start can be restarted for some minutes
 *   paid → refunded, closed, …                  every other `End`
 */

export interface PlacedOrder {
  orderId: Id
  /** Only this driver's phone asks for the order and tells what became of it. */
  buyer?: Id
  /** The name of its `PurchaseKind`, and what that needs to ask for the order. */
  kind: string
  facts: Record<string, Id | undefined>
  /** The page that sold it. */
  soldAt: string
  /** The order wasn't paid when it was created, so the driver reads that the payment has arrived. */
  costs?: boolean
  /** The time at which the order was created, or its wallet last answered. */
  since: number
  /** For more time at a machine: how much the driver had before. Only more than that shows that this order is paid. */
  before?: Record<string, number>
  /** The payment began before the app was opened or the driver logged in, or on another phone. */
  recalled?: boolean
}

/** The service hasn't said yet that the order is paid. */
interface Unpaid {
  /** The wallet is open, or has said this. Only the service knows: a "cancelled" order may be paid, too. */
  money: 'asked' | 'sent' | 'cancelled' | 'doubtful'
  /** The app's own screen asks for the payment, for example for a password, and no wallet opens. */
  asksHere?: boolean
  paidSince?: undefined
  start?: undefined
}

interface Paid {
  money: 'sent'
  /** When the service first called the order paid. */
  paidSince: number
  /** Since this time the service has given no answer about the order. */
  silentSince?: number
  /** Only for machines that can be restarted from the app. */
  start?: MachineStart
}

export interface MachineStart {
  stage: 'starting' | 'failed' | 'restarting'
  /** Until this time the driver may restart the machine; afterwards the money goes back. */
  restartsUntil: number
  /** By this time the machine should have started. */
  startsBy?: number
  /** The last value that wasn't above 0. If the service sends the same one again, the start has failed. */
  timeLeft?: number
  hasFailed: boolean
}

/** Whether the driver still waits for the order, paid or not. */
interface Meanwhile {
  /** The driver has read that it takes longer, and can use the screen again. Nothing else is sold there meanwhile. */
  told?: boolean
  /** The driver can buy something else. The app still asks for this order in the background. */
  released?: boolean
  /** The page that helps if the machine hasn't started. */
  helpAt?: string
  /** The order has ended, but its driver hasn't read that yet. It is only told while the order still leads there. */
  news?: {
    address?: string
    /** Only an app that starts on this page tells it: on every other one, the driver has seen it. */
    unseenAt?: string
  }
}

/** An order until it has ended: its payment is open, or the machine or the goods are still to come. */
export type Purchase = PlacedOrder & (Unpaid | Paid) & Meanwhile

export type End =
  /** The machine has started, or the driver has got the goods. */
  | 'begun'
  /** The wash was already over when the app asked. */
  | 'over'
  /** The machine hasn't started, and another page helps the driver. */
  | 'notStarted'
  | 'refunding'
  | 'refunded'
  | 'closed'
  /** The order is paid, but the driver doesn't get what it was for. */
  | 'undelivered'
  /** The service has sent a status that the app doesn't know. */
  | 'odd'
  /** The driver hasn't paid and can try again. */
  | 'unpaid'
  /** The service has closed the unpaid order, and the driver reads nothing about it. */
  | 'expired'

export interface Ended<Order = unknown> {
  end: End
  /** The page to which the driver goes next. */
  address?: string
  order?: Order
  /** For more time at a machine: how much the driver has now. */
  has?: Record<string, number>
}

/** The order is paid, but not served yet. Both fields are only for machines that can be restarted from the app. */
interface Waiting {
  /** In seconds. */
  timeLeft?: number
  restartsUntil?: number
}

/** What the service says about an order; undefined without an answer. */
export type Said<Order = unknown> = 'unpaid' | Waiting | Ended<Order> | undefined

/** What differs between the things that the app sells. `src/app/purchaseKinds.ts` has to import each kind. */
export interface PurchaseKind<Order = unknown> {
  name: string
  texts: PurchaseTexts
  ask: (purchase: Purchase) => Promise<Said<Order>>
  /** Cancels an unpaid order, which frees its coupon. Throws unless the service has done so. */
  abandon?: (orderId: Id) => Promise<unknown>
  /** For more time at a machine: how much the driver has now. */
  count?: (facts: Purchase['facts']) => Promise<Record<string, number>>
  /** Milliseconds between two questions for the order. */
  every?: number
}

/** In milliseconds. The service may hear of a payment only after the wallet has answered, even if that was an error. */
const TIME_TO_CONFIRM = 45_000

/** In milliseconds. A driver whose paid order gets no answer for so long can use the screen again. */
const TIME_TO_ANSWER = 45_000

/** In milliseconds. After this time the service has closed an unpaid order. */
export const TIME_TO_CLOSE = 15 * 60_000

/** In milliseconds. While the service doesn't answer, the app asks for an order no longer than this. */
export const TIME_TO_FOLLOW = 24 * 60 * 60_000

export const failedStart = (start: MachineStart): MachineStart => ({
  ...start,
  stage: 'failed',
  startsBy: undefined,
  hasFailed: true,
})

/** The first answer may still be about the start before, so only a second `timeLeft` of 0 counts as a failure. */
export const restarted = (start: MachineStart): MachineStart => ({
  ...start,
  stage: 'starting',
  timeLeft: undefined,
})

function followStart(before: MachineStart | undefined, { timeLeft, restartsUntil = 0 }: Waiting, now: number) {
  const start: MachineStart = before ?? { stage: 'starting', restartsUntil, timeLeft: 0, hasFailed: false }
  // the money comes back in some minutes, and the driver doesn't have to wait for it in front of a dialog
  if (now > start.restartsUntil) return failedStart(start)
  if (timeLeft !== undefined && timeLeft > 0)
    return { ...start, stage: 'starting' as const, startsBy: now + timeLeft * 1000 }
  if (start.stage === 'starting' && timeLeft === start.timeLeft) return failedStart(start)
  return { ...start, timeLeft }
}

function judgePaid(order: Purchase, said: Waiting, now: number): Purchase {
  const paid = {
    ...order,
    money: 'sent' as const,
    told: undefined,
    silentSince: undefined,
    paidSince: order.paidSince ?? now,
  }
  if (!said.restartsUntil) return paid
  // it is too late to restart the machine, and the money comes back by itself
  if (order.recalled && now > said.restartsUntil) return { ...paid, released: true }
  return { ...paid, start: followStart(order.start, said, now) }
}

/** The order is paid, but the service doesn't answer any more: after a while the driver gets the screen back. */
function judgeSilent(order: PlacedOrder & Paid & Meanwhile, now: number): Purchase {
  const { start, silentSince = now } = order
  // the driver can use the screen already
  if (order.released || start?.stage === 'failed') return order
  const isLate = now >= Math.max(silentSince, start?.startsBy ?? 0) + TIME_TO_ANSWER
  return { ...order, silentSince, told: isLate || order.told }
}

function judgeUnpaid(order: Purchase, isCertain: boolean, now: number): Purchase | Ended {
  const { since, money, told, released } = order
  if (now < since + TIME_TO_CONFIRM) return order
  if (isCertain) {
    const isClosed = now >= since + TIME_TO_CLOSE
    // a phone that has slept finds its driver still waiting for an order that is closed by now
    if (!released && (money === 'doubtful' || (isClosed && !told))) return { end: 'unpaid' }
    if (isClosed) return { end: 'expired' }
  } else if (now >= since + TIME_TO_FOLLOW) return { end: 'expired' }
  return released || told ? order : { ...order, told: true }
}

/** Returns what becomes of the order after an answer of the service, or after a question without an answer. */
export function judge(order: Purchase, said: Said, now: number): Purchase | Ended {
  if (typeof said === 'object') return 'end' in said ? said : judgePaid(order, said, now)
  return order.paidSince && !said ? judgeSilent(order, now) : judgeUnpaid(order, said === 'unpaid', now)
}
