// @vitest-environment node
import { afterAll, expect, it } from 'vitest'
import { BayOrderState as Status } from '../../src/constants/bays'
import { createClock } from '../service/clock'
import { keepBayOrders } from './bayOrders'
import { openBays } from './bays'

const clock = createClock({ addPanel() {} })
afterAll(() => clock.stop())

it('gives a late first payment back to a driver who has begun meanwhile', () => {
  const { bays } = openBays(clock, () => {})
  const [bay] = bays
  const orders = keepBayOrders(clock, bays)
  const [late, second, other] = [7, 7, 8].map(userId => {
    const order = orders.create(bay, userId)
    return { order, pay: () => orders.pay(order, orders.addPurchase(order, 1)) }
  })
  expect([second.pay(), late.pay()]).toEqual([true, false])
  expect([second.order.status, late.order.status]).toEqual([Status.serving, Status.cancelled])
  expect(other.pay()).toBe(true)
  expect(second.order.status).toBe(Status.done)
})
