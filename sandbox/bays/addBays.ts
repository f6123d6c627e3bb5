/*
 * Builds the sandbox's washing bays and connects them to the web app and to the desk. The bays
 * come first, since the orders, the area washes and the Bluetooth part all work on the same bay
 * objects. The calls and the panel then share one set of orders and one map of seen guides, so a
 * change on either side shows on the other.
 */
import type { Context, Hono } from 'hono'
import type { Desk } from '../desk/desk'
import type { Payments } from '../orders/payments'
import type { User, Users } from '../people/users'
import type { Clock } from '../service/clock'
import { createAreaWash } from './areaWash'
import { bayCalls } from './bayCalls'
import type { SeenGuides } from './bayDeviceCalls'
import { bayOptions } from './bayOptions'
import { keepBayOrders } from './bayOrders'
import { addBayPanel } from './bayPanel'
import { addBayPictures } from './bayPictures'
import { openBays } from './bays'
import { addBluetooth } from './bluetooth'

interface Parts {
  users: Users
  clock: Clock
  payments: Payments
  publish: (topic: string, message: string | object) => void
  currentBayUser: (context: Context) => User | undefined
}

export function addBays(app: Hono, desk: Desk, { users, clock, payments, publish, currentBayUser }: Parts) {
  const bays = openBays(clock, publish)
  const orders = keepBayOrders(clock, bays.bays)
  const guides: SeenGuides = new Map()
  app.route('/ks/ext/client', bayCalls({ bays, orders, payments, currentBayUser, guides }))
  // Each bay gets its own area wash, because its task list and listeners belong to one machine.
  const controllers = bays.bays.map(bay => ({ bay, areaWash: createAreaWash(bay, clock, orders) }))
  const bluetooth = addBluetooth(app, controllers)
  addBayPictures(app)
  addBayPanel(desk, { bays, orders, bluetooth, guides, options: bayOptions(users, orders, bluetooth) })
}
