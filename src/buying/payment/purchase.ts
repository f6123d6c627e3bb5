import { type Id, sameId } from '@/api/records'
import type { PurchaseTexts } from './purchaseTexts'

/** The machine of a paid order, which may fail to start. */
export interface MachineStart {
  stage: 'starting' | 'failed' | 'restarting'
  /** Until then it may be restarted; afterwards the order is paid back. */
  restartsUntil: number
  /** The machine's own time to start ends then. */
  startsBy?: number
  /** Of the last answer that had none left. A start is believed to have failed once that is told twice. */
  timeLeft?: number
  /** A start has failed before. */
  hasFailed: boolean
}

/** An order whose money may be on its way, or that waits for what was bought. */
export interface Purchase {
  orderId: Id
  /** Nobody else hears of it, or asks for it. */
  buyer?: Id
  /** The name of its `PurchaseKind`, and what that needs to ask for the order. */
  kind: string
  facts: Record<string, Id | undefined>
  /** The page that sold it. */
  soldAt: string
  /** A way to pay is open, says that it has paid, or leaves that in doubt: then only the service knows. */
  money: 'asked' | 'sent' | 'doubtful'
  /** The driver is asked for it on the screen itself. */
  asksHere?: boolean
  /** There was money to pay: the driver hears that it has come. */
  costs?: boolean
  /** Since when. */
  since: number
  /** When the service first called the order paid. */
  paidSince?: number
  /** No question for the paid order has been answered since. */
  silentSince?: number
  start?: MachineStart
  /** What there was before, where more of the same is bought. */
  before?: Record<string, number>
  /** The payment had begun before the app was opened or its driver signed in, or on another phone. */
  recalled?: boolean
  /** The driver knows that it takes longer, and has the screen back; nothing else is sold meanwhile. */
  told?: boolean
  /** Given up, though its money may still come: the next purchase may begin. */
  released?: boolean
  /** The page that looks after a machine that hasn't started. The app follows the order behind it. */
  helpAt?: string
}

/** How an order ends. */
export type End =
  /** The machine serves the driver, or what was bought is there. */
  | 'begun'
  /** It was served before anybody looked. */
  | 'over'
  /** The machine hasn't started; another page helps. */
  | 'notStarted'
  | 'refunding'
  | 'refunded'
  | 'closed'
  /** Paid, and what was bought can't be had. */
  | 'undelivered'
  | 'odd'
  /** No money has come. */
  | 'unpaid'
  /** Nor will it: there is nothing left to say. */
  | 'expired'

export interface Ended<Order = unknown> {
  end: End
  /** The page on which it goes on. */
  address?: string
  order?: Order
}

interface Waiting {
  /** Where a machine that fails can be restarted: seconds to its start, and until when. */
  timeLeft?: number
  restartsUntil?: number
}

/** What the service says of an order; nothing when it gave no answer. */
export type Said<Order = unknown> = 'unpaid' | Waiting | Ended<Order> | undefined

/** In what the machines and shops differ. */
export interface PurchaseKind<Order = unknown> {
  name: string
  texts: PurchaseTexts
  /** Asks the service what has become of the order. */
  ask: (purchase: Purchase) => Promise<Said<Order>>
  /** Gives up an order that wasn't paid, and with it the coupon that it holds. Fails unless the service has done so. */
  abandon?: (orderId: Id) => Promise<unknown>
  /** Where more of the same is bought: how much there is already. */
  count?: (facts: Purchase['facts']) => Promise<Record<string, number>>
  /** Milliseconds between two questions for the order. */
  every?: number
}

/** The service hears of the money on a way of its own; a wallet that reports an error may have paid all the same. */
const TIME_TO_CONFIRM = 45_000

/** By then the service has closed an order whose money never came. */
export const TIME_TO_CLOSE = 15 * 60_000

export const failedStart = (start: MachineStart): MachineStart => ({
  ...start,
  stage: 'failed',
  startsBy: undefined,
  hasFailed: true,
})

/** The service has passed on another start: it has to be told twice that this one failed too. */
export const restarted = (start: MachineStart): MachineStart => ({
  ...start,
  stage: 'starting',
  startsBy: undefined,
  timeLeft: undefined,
})

/** Takes in that the order is paid and its machine hasn't started. */
function followStart(before: MachineStart | undefined, { timeLeft, restartsUntil = 0 }: Waiting, now: number) {
  const start: MachineStart = before ?? { stage: 'starting', restartsUntil, timeLeft: 0, hasFailed: false }
  // nobody waits in front of a dialog for money that comes back in minutes
  if (now > start.restartsUntil) return failedStart(start)
  if (timeLeft !== undefined && timeLeft > 0)
    return { ...start, stage: 'starting' as const, startsBy: now + timeLeft * 1000 }
  if (start.stage === 'starting' && timeLeft === start.timeLeft) return failedStart(start)
  return { ...start, timeLeft }
}

/** What an answer of the service, or its silence, makes of an order: it goes on, or has come to its end. */
export function judge(order: Purchase, said: Said, now: number): Purchase | Ended {
  if (typeof said === 'object' && 'end' in said) return said
  if (typeof said === 'object') {
    const paid: Purchase = {
      ...order,
      money: 'sent',
      told: undefined,
      silentSince: undefined,
      paidSince: order.paidSince ?? now,
    }
    if (!said.restartsUntil) return paid
    // too late to restart it; its money comes back by itself
    if (order.recalled && now > said.restartsUntil) return { ...paid, released: true }
    return { ...paid, start: followStart(order.start, said, now) }
  }
  if (order.paidSince && !said) {
    const { start, silentSince = now } = order
    // who can restart the machine has the screen
    if (order.released || start?.stage === 'failed') return order
    // a service that has fallen silent holds nobody before a closed one
    const isLate = now >= Math.max(silentSince, start?.startsBy ?? 0) + TIME_TO_CONFIRM
    return { ...order, silentSince, told: isLate || order.told }
  }
  if (now < order.since + (order.told || order.released ? TIME_TO_CLOSE : TIME_TO_CONFIRM)) return order
  if (order.told || order.released) return { end: 'expired' }
  return order.money === 'doubtful' && said === 'unpaid' ? { end: 'unpaid' } : { ...order, told: true }
}

export const isSameOrder = (one?: Purchase, other?: Purchase) => sameId(one?.orderId, other?.orderId)
