/*
 * Sends what happens on the way from a tap to a paid wash to analytics. Plain steps and refusals
 * go through `reportStep`; a failed payment calls `reportEvent` directly to pass its third
 * argument, and the bank's right goes to `Analytics`.
 */
import { Analytics } from '@/api/analytics'
import { messageOf, wasRefused } from '@/api/answer'
import type { CreatedWashOrder } from '@/api/washOrders'
import { reportEvent } from '@/models/reportEvent'

/**
 * `mode` comes after the spread, so no caller can override it.
 */
export const reportStep = (event: string, more = {}) => reportEvent(event, { ...more, mode: 'normal' })

export const reportRefusal = (reason: string) => reportStep('save_order', { status: 'fail', reason })

export function reportUnordered(failure: unknown) {
  // An Error isn't a string, so unless it is a refusal with a message it ends as 'networkError'.
  const said = wasRefused(failure) ? messageOf(failure) : failure
  reportRefusal(typeof said === 'string' ? JSON.stringify(said) : 'networkError')
}

export const reportPaid = () => reportStep('pay_handler', { status: 'success', vdl_type: 'normal' })

/** The payment parameters must not get into the report. */
export function reportUnpaid(error: unknown, { orderId, type }: CreatedWashOrder) {
  // JSON.stringify would turn an Error into {}, so its message is taken.
  const reason = JSON.stringify({
    orderId,
    type,
    error: error instanceof Error ? error.message : error,
    originReason: 'payment_error',
  })
  reportEvent('pay_handler', { status: 'fail', reason, mode: 'normal' }, true)
}

/** The bank's number for the payment must not get into the report. */
export function reportBankRight(isProved: boolean) {
  const additional = { isCCBSupport: true, isCCBShowed: true, isCCBQualfQry: true, isCCBVerify: isProved }
  Analytics.onEventObject('common_event', {
    vdl_type: '建行权益',
    message: '建行权益有资格',
    status: '1',
    additional: JSON.stringify(additional),
  })
}
