import { Analytics } from '@/api/analytics'
import type { CreatedWashOrder } from '@/api/washOrders'
import { getState } from '@/models/storeFactory'

const common = () => ({ mode: 'normal', userid: String(getState().userModel.userInfo.userId || 0) })

export const reportStep = (event: string, more = {}) => Analytics.onEventObject(event, { ...more, ...common() })

/** Why no order was placed. */
export const reportRefusal = (reason: string) => reportStep('save_order', { status: 'fail', reason })

/** Names the order and what went wrong; what it would be paid with stays on the phone. */
export function reportUnpaid(error: unknown, { orderId, type }: CreatedWashOrder) {
  const reason = JSON.stringify({
    orderId,
    type,
    error: error instanceof Error ? error.message : error,
    originReason: 'payment_error',
  })
  Analytics.onEventObject('pay_handler', { status: 'fail', reason, ...common() }, true)
}
