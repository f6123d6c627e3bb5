// @vitest-environment node
import { afterAll, expect, it } from 'vitest'
import { BayOrderState as Status } from '../../src/constants/bays'
import { createClock } from '../service/clock'
import { keepBayOrders } from './bayOrders'
import { openBays } from './bays'

/**
 * The desk is a stub that ignores the clock's panel.
 */
const clock = createClock({ addPanel() {} })
afterAll(() => clock.stop())

it('sends a first payment back when somebody has begun meanwhile, unless its driver has asked to take over', () => {
  const { bays } = openBays(clock, () => {})
  const [bay] = bays
  const orders = keepBayOrders(clock, bays)
  const [late, second, unasked, asked] = [
    { userId: 7 },
    { userId: 7 },
    { userId: 8 },
    { userId: 8, takesOver: true },
  ].map(({ userId, takesOver }) => {
    // All four orders are created before the first payment, so their age differs from the order in
    // which they are paid.
    const order = orders.create(bay, userId, takesOver)
    return { order, pay: () => orders.pay(order, orders.addPurchase(order, 1)) }
  })
  // The payments run from left to right. The second order gets the bay; the older one and the one
  // without a confirmation then find it taken.
  expect([second.pay(), late.pay(), unasked.pay()]).toEqual([true, false, false])
  expect([second.order.status, late.order.status]).toEqual([Status.serving, Status.cancelled])
  // This order is newer, belongs to another user and asks to take over, so all three conditions
  // hold.
  expect(asked.pay()).toBe(true)
  expect(second.order.status).toBe(Status.done)
})
