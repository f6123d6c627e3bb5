import type { Id } from '@/api/records'
import type { PurchaseTexts } from './purchaseTexts'

/*
 * The ways of an order, from the tap to the receipt:
 *
 *   creating → asked → sent → paid → begun      the driver pays, and the machine serves
 *   asked → given up                            the driver closes the wallet
 *   asked → doubtful → paid, or given up        the wallet reports an error, or nobody heard its answer
 *   sent → told → paid, or expired              the money takes longer, and the driver has the screen back
 *   given up → released → paid, or expired      its money may come all the same, behind the next order
 *   paid → starting → failed → starting …       a machine that doesn't start can be restarted for some minutes
 *   paid → refunded, closed, …                  every other `End`
 */

/** What every order has. */
export interface PlacedOrder {
  orderId: Id
  /** Only this driver's phone asks for the order and tells what became of it. */
  buyer?: Id
  /** The name of its `PurchaseKind`, and what that needs to ask for the order. */
  kind: string
  facts: Record<string, Id | undefined>
  /** The page that sold it. */
  soldAt: string
  /** The driver had money to pay, and hears that it has come. */
  costs?: boolean
  /** When it was created, or when its wallet was last heard of. */
  since: number
  /** What the driver had before, where more of the same is bought. */
  before?: Record<string, number>
  /** The payment had begun before the app was opened or its driver signed in, or on another phone. */
  recalled?: boolean
}

/** The service hasn't seen the money yet. */
interface Unpaid {
  /** A way to pay is open, says that it has paid, or leaves that in doubt: then only the service knows. */
  money: 'asked' | 'sent' | 'doubtful'
  /** The screen itself asks for the money, not a wallet. */
  asksHere?: boolean
  paidSince?: undefined
  start?: undefined
}

interface Paid {
  money: 'sent'
  /** When the service first called the order paid. */
  paidSince: number
  /** Since then the service has answered no question for the order. */
  silentSince?: number
  /** Only of a machine that can be restarted from the app. */
  start?: MachineStart
}

/** The machine of a paid order, which may fail to start. */
export interface MachineStart {
  stage: 'starting' | 'failed' | 'restarting'
  /** Until then it may be restarted; afterwards the order is paid back. */
  restartsUntil: number
  /** The machine's own time to start ends then. */
  startsBy?: number
  /** What the service last said when no time to start was left. Said twice, it means that the start has failed. */
  timeLeft?: number
  /** A start has failed before. */
  hasFailed: boolean
}

/** What the driver does meanwhile, whether or not the order is paid. */
interface Meanwhile {
  /** The driver knows that it takes longer, and has the screen back; nothing else is sold meanwhile. */
  told?: boolean
  /** The driver has gone on to the next purchase; the app still follows this one. */
  released?: boolean
  /** The page that looks after a machine that hasn't started. */
  helpAt?: string
}

/** An order whose money may be on its way, or that waits for what was bought. */
export type Purchase = PlacedOrder & (Unpaid | Paid) & Meanwhile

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

function judgePaid(order: Purchase, said: Waiting, now: number): Purchase {
  const paid = {
    ...order,
    money: 'sent' as const,
    told: undefined,
    silentSince: undefined,
    paidSince: order.paidSince ?? now,
  }
  if (!said.restartsUntil) return paid
  // too late to restart it; its money comes back by itself
  if (order.recalled && now > said.restartsUntil) return { ...paid, released: true }
  return { ...paid, start: followStart(order.start, said, now) }
}

/** The order is paid, and the service has stopped answering: its driver isn't kept waiting for that. */
function judgeSilent(order: PlacedOrder & Paid & Meanwhile, now: number): Purchase {
  const { start, silentSince = now } = order
  // a driver who can restart the machine has the screen already
  if (order.released || start?.stage === 'failed') return order
  const isLate = now >= Math.max(silentSince, start?.startsBy ?? 0) + TIME_TO_CONFIRM
  return { ...order, silentSince, told: isLate || order.told }
}

function judgeUnpaid(order: Purchase, isCertain: boolean, now: number): Purchase | Ended {
  if (order.told || order.released) return now < order.since + TIME_TO_CLOSE ? order : { end: 'expired' }
  if (now < order.since + TIME_TO_CONFIRM) return order
  return order.money === 'doubtful' && isCertain ? { end: 'unpaid' } : { ...order, told: true }
}

/** What an answer of the service, or its silence, makes of an order: it goes on, or has come to its end. */
export function judge(order: Purchase, said: Said, now: number): Purchase | Ended {
  if (typeof said === 'object') return 'end' in said ? said : judgePaid(order, said, now)
  return order.paidSince && !said ? judgeSilent(order, now) : judgeUnpaid(order, said === 'unpaid', now)
}
