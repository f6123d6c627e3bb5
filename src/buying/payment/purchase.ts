import type { Id } from '@/api/records'

/** An order whose money may be on its way. */
export interface PaidOrder {
  orderId: Id
  /** A way to pay is open, says that it has paid, or leaves that in doubt: then only the service knows. */
  money: 'asked' | 'sent' | 'doubtful'
  /** The driver is asked for it on the screen itself. */
  asksHere?: boolean
  /** Since when. */
  since: number
  /** When the service first called the order paid. */
  paidSince?: number
  /** What there was before, where more of the same is bought. */
  before?: Record<string, number>
  /** The payment had begun before the page was opened. */
  recalled?: boolean
  /** The driver knows that it takes longer; the screen asks on in the background. */
  told?: boolean
}

/**
 * What the service says of an order: that it isn't paid, that it is paid and waits, or how it ends, as what to do then.
 * Nothing when it gave no answer.
 */
export type Progress = 'unpaid' | 'waiting' | (() => void) | undefined

/** The service hears of the money on a way of its own; a wallet that reports an error may have paid all the same. */
const TIME_TO_CONFIRM = 45_000

/** By then the service has closed an order whose money never came. */
export const TIME_TO_CLOSE = 15 * 60_000

/** Whether to ask on, or how the purchase ends. */
export function judge({ money, since, paidSince, told }: PaidOrder, progress: Progress, now: number) {
  if (typeof progress === 'function') return progress
  if (progress === 'waiting' || (paidSince && !progress)) return 'goOn'
  if (now < since + (told ? TIME_TO_CLOSE : TIME_TO_CONFIRM)) return 'goOn'
  if (told) return 'closed'
  return money === 'doubtful' && progress === 'unpaid' ? 'failed' : 'unconfirmed'
}
