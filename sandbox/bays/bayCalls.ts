import { type Context, Hono } from 'hono'
import type { Payments } from '../orders/payments'
import type { User } from '../people/users'
import { addBayDeviceCalls, type SeenGuides } from './bayDeviceCalls'
import { BayRefusal, bayDecline } from './bayEnvelope'
import { addBayOrderCalls } from './bayOrderCalls'
import type { BayOrders } from './bayOrders'
import type { Bays } from './bays'

interface Parts {
  bays: Bays
  orders: BayOrders
  payments: Payments
  /** The driver whose token a call carries. */
  currentBayUser: (context: Context) => User | undefined
  guides: SeenGuides
}

/** What the app asks about bays. */
export function bayCalls({ currentBayUser, ...parts }: Parts) {
  const app = new Hono()
  app.onError((error, context) => {
    if (error instanceof BayRefusal) return bayDecline(context, error)
    console.error(error)
    return bayDecline(context, new BayRefusal('沙盒出错了'))
  })
  const userId = (context: Context) => currentBayUser(context)?.id ?? 0
  addBayDeviceCalls(app, { ...parts, userId })
  addBayOrderCalls(app, { ...parts, userId })
  return app
}
