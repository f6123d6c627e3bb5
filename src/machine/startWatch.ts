import { type Id, sameId } from '@/api/records'
import type { WashOrderDetail } from '@/api/washOrders'
import { START_WINDOW } from './lastOrder'

/** How far the machine of a paid order has come. */
export interface StartWatch {
  orderId: Id
  stage: 'starting' | 'failed' | 'restarting'
  /** Until then the order may be restarted; afterwards it is paid back. */
  restartsUntil: number
  /** The machine's own time to start ends then. */
  startsBy?: number
  /** Of the last answer that counts. A start without time is believed to have failed once it is told twice. */
  timeLeft?: number
  /** A start has failed before. */
  hasFailed: boolean
}

/** The ways in which the kinds of machine differ. */
export interface StartRules {
  /** A start has failed when its time is over on the phone's clock, not only when the service says so. */
  failsByClock: boolean
  /** Each answer counts as the last one, also one with time left. */
  keepsTimeLeft: boolean
}

const NONE = 0

const toFailed = (watch: StartWatch): StartWatch => ({
  ...watch,
  stage: 'failed',
  startsBy: undefined,
  hasFailed: true,
})

/** Takes in that an order is paid and its machine hasn't started. */
export function followStart(before: StartWatch | undefined, order: WashOrderDetail, rules: StartRules): StartWatch {
  const watch: StartWatch =
    before && sameId(before.orderId, order.orderId)
      ? before
      : {
          orderId: order.orderId,
          stage: 'starting',
          restartsUntil: (order.createDate ?? Date.now()) + START_WINDOW,
          timeLeft: NONE,
          hasFailed: false,
        }
  // nobody waits in front of a dialog for money that comes back in minutes
  if (Date.now() > watch.restartsUntil) return toFailed(watch)
  const { timeLeft } = order
  if (timeLeft !== undefined && timeLeft > 0) {
    const startsBy = Date.now() + timeLeft * 1000
    return { ...watch, stage: 'starting', startsBy, timeLeft: rules.keepsTimeLeft ? timeLeft : watch.timeLeft }
  }
  if (watch.stage === 'starting' && timeLeft === watch.timeLeft) return toFailed(watch)
  return { ...watch, timeLeft }
}

/** The machine's time to start is over. */
export const endStart = (watch: StartWatch, { failsByClock }: StartRules) =>
  failsByClock && watch.stage === 'starting' ? toFailed(watch) : watch

/** The service has passed on another start: it has to be told twice that this one failed too. */
export const restarted = (watch: StartWatch): StartWatch => ({
  ...watch,
  stage: 'starting',
  startsBy: undefined,
  timeLeft: undefined,
})
