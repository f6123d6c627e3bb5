/*
 * Looks up a payment, lets the user decide in a sheet and resolves with the outcome. An unknown id
 * ends as 'failed' without a sheet.
 */
import type { Answer } from '../../src/api/answer'
import type { SheetPayment } from '../orders/payments'
import { openSheet } from './openSheet'
import { type PayOutcome, PaySheet } from './PaySheet'

/** The service hears of the payment separately, as in real life. */
export async function payInSheet(wallet: string, id: string) {
  // Encoding keeps an id with a slash inside one path segment.
  const address = `/phone/payments/${encodeURIComponent(id)}`
  const found: Answer<SheetPayment | null> = await (await fetch(address)).json()
  const payment = found.data
  if (!payment) return 'failed'
  const pay = async (): Promise<PayOutcome> => {
    const answer: Answer<PayOutcome> = await (await fetch(`${address}/pay`, { method: 'POST' })).json()
    return answer.success ? answer.data : 'failed'
  }
  // The catch gives PaySheet the callback it needs, one that never rejects.
  return openSheet<PayOutcome>(close => (
    <PaySheet wallet={wallet} payment={payment} pay={() => pay().catch(() => 'failed')} close={close} />
  ))
}
