/*
 * Checks who earns a parking ticket, with one case for each condition and both sides of the time
 * limit.
 */
import { expect, test } from 'vitest'
import { enum_micro_order_status as Status } from '@/constants/orders'
import { earnsParkTicket } from './ParkTicketCard'

const MINUTE = 60_000
/**
 * `more` comes last and so overrides the defaults. `order(120)` ends exactly on the limit, which
 * no longer counts.
 */
const order = (minutesAgo: number, more = {}) => ({
  factoryId: 1,
  orderStatus: Status.ORDER_COMPLETE,
  serviceEndTime: Date.now() - minutesAgo * MINUTE,
  ...more,
})

test.each([
  [true, 'two hours are not over', order(119)],
  [false, 'two hours are over', order(120)],
  [false, 'somebody broke the wash off', order(1, { isEmergency: true })],
  [false, 'the order was refunded', order(1, { orderStatus: 4000 })],
  [false, 'no end is known', order(1, { serviceEndTime: undefined })],
])('a parking ticket is %s when %s', (earned, _when, finished) => {
  expect(earnsParkTicket(finished)).toBe(earned)
})
