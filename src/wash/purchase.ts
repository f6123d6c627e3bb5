import { microRequestPayment, PAYMENT_CANCELLED, type PayInfo } from '@/api/payments'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { showModal } from '@/platform/dialogs'
import { NOT_AVAILABLE } from '@/platform/native'

/** An order whose money may be on its way. */
export interface PaidOrder {
  orderId: Id
  /** A wallet is open, says that it has paid, or leaves that in doubt: then only the service knows. */
  money: 'asked' | 'sent' | 'doubtful'
  /** Since when. */
  since: number
  /** When the service first called the order paid. */
  paidSince?: number
  /** What had been bought before, where more of the same is added to it. */
  before?: number
  /** The payment had begun before the page was opened. */
  recalled?: boolean
}

/**
 * What the service says of an order: that it isn't paid, that it is paid and waits, or how it ends, as what to do then.
 * Nothing when it gave no answer.
 */
export type Progress = 'unpaid' | 'waiting' | (() => void) | undefined

/** The service hears of the money on a way of its own. */
const TIME_TO_CONFIRM = 45_000
const TIME_TO_DENY = 5000

/** Whether to ask on, or how the purchase ends. */
export function judge({ money, since, paidSince }: PaidOrder, progress: Progress, now: number) {
  if (typeof progress === 'function') return progress
  if (progress === 'waiting' || (paidSince && !progress)) return 'goOn'
  const denied = money === 'doubtful' && progress === 'unpaid'
  if (now < since + (denied ? TIME_TO_DENY : TIME_TO_CONFIRM)) return 'goOn'
  return denied ? 'failed' : 'unconfirmed'
}

/** Has an order paid. Completes with what the wallet says, or nothing when it isn't paid for certain. */
export async function askWallet({ payInfo, type = '', orderId }: CreatedWashOrder) {
  try {
    await microRequestPayment(payInfo as PayInfo, type, orderId)
    return 'sent'
  } catch (reason) {
    if (reason instanceof Error && reason.message === NOT_AVAILABLE) showModal('此设备无法使用该支付方式')
    // a channel that can't be used has said so itself and gives no reason
    else if (reason !== undefined && reason !== PAYMENT_CANCELLED) return 'doubtful'
    return undefined
  }
}
