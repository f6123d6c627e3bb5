import { type Answer, messageOf, succeeded } from '@/api/answer'
import { microRequestPayment, PAYMENT_CANCELLED, type PayInfo } from '@/api/payments'
import type { Id } from '@/api/records'
import type { CreatedWashOrder } from '@/api/washOrders'
import { hideLoading } from '@/platform/dialogs'
import { NOT_AVAILABLE } from '@/platform/native'

/** An order whose money is on its way, or that costs nothing. */
export interface PaidOrder {
  orderId: Id
  /** The wallet reported an error; whether the money has gone, only the service knows. */
  doubtful: boolean
  /** When the service should have heard of the money. */
  confirmBy: number
  /** How often the service has said that the order is paid and waits. */
  waits: number
}

/**
 * What the service says of an order: that it isn't paid, that it is paid and waits, or how it ends, as what to do then.
 * Nothing when it gave no answer.
 */
export type Progress = 'unpaid' | 'waiting' | (() => void) | undefined

const TIME_TO_CONFIRM = 45_000

export const paidOrder = (orderId: Id, doubtful = false): PaidOrder => ({
  orderId,
  doubtful,
  confirmBy: Date.now() + TIME_TO_CONFIRM,
  waits: 0,
})

/** Creates an order and has it paid. Completes with nothing when the driver changes their mind. */
export async function purchase(
  amount: number,
  create: () => Promise<Answer<CreatedWashOrder | null>>,
  left: () => boolean,
): Promise<PaidOrder | undefined> {
  const answer = await create()
  if (!succeeded(answer) || !answer.data) throw messageOf(answer)
  const { orderId, payInfo, type = '' } = answer.data
  if (left()) return undefined
  if (!(amount > 0)) return paidOrder(orderId)
  // the wallet covers the screen
  hideLoading()
  try {
    await microRequestPayment(payInfo as PayInfo, type, orderId)
    return paidOrder(orderId)
  } catch (reason) {
    if (reason instanceof Error && reason.message === NOT_AVAILABLE) throw '此设备无法使用该支付方式'
    // a channel that can't be used has said so itself and gives no reason
    return reason === undefined || reason === PAYMENT_CANCELLED ? undefined : paidOrder(orderId, true)
  }
}

/** Whether to ask on, or how the purchase ends. */
export function judge({ doubtful, confirmBy, waits }: PaidOrder, progress: Progress, now: number) {
  if (typeof progress === 'function') return progress
  if (progress === 'waiting' || waits > 0) return 'goOn'
  if (progress === 'unpaid' && doubtful) return 'failed'
  return now < confirmBy ? 'goOn' : 'unconfirmed'
}
