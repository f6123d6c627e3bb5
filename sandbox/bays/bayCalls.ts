/*
 * Bundles the bays' calls into an app of their own, so that they share one error handler. A call
 * refuses by throwing, and the handler turns that into the service's answer; other errors are
 * logged and answered with a general refusal.
 */
import { type Context, Hono } from 'hono'
import type { Payments } from '../orders/payments'
import type { User } from '../people/users'
import { SiteRefusal, siteDecline } from '../service/siteEnvelope'
import { addBayDeviceCalls, type SeenGuides } from './bayDeviceCalls'
import { addBayOrderCalls } from './bayOrderCalls'
import type { BayOrders } from './bayOrders'
import type { Bays } from './bays'

interface Parts {
  bays: Bays
  orders: BayOrders
  payments: Payments
  currentBayUser: (context: Context) => User | undefined
  guides: SeenGuides
}

export function bayCalls({ currentBayUser, ...parts }: Parts) {
  const app = new Hono()
  app.onError((error, context) => {
    if (error instanceof SiteRefusal) return siteDecline(context, error)
    console.error(error)
    return siteDecline(context, new SiteRefusal('沙盒出错了'))
  })
  // Without a user the id is 0, which the calls compare like any other id.
  const userId = (context: Context) => currentBayUser(context)?.id ?? 0
  addBayDeviceCalls(app, { ...parts, userId })
  addBayOrderCalls(app, { ...parts, userId })
  return app
}
