import { expect, test } from 'vitest'
import { earnsParkTicket } from './ParkTicketCard'

const MINUTE = 60_000
const order = (minutesAgo: number, more = {}) => ({
  factoryId: 1,
  orderStatus: 5000,
  serviceEndTime: Date.now() - minutesAgo * MINUTE,
  ...more,
})

test.each([
  [true, 'two hours are not over', order(119)],
  [false, 'two hours are over', order(120)],
  [false, 'somebody broke the wash off', order(1, { isEmergency: 1 })],
  [false, 'the order was refunded', order(1, { orderStatus: 4000 })],
  [false, 'no end is known', order(1, { serviceEndTime: null })],
])('a parking ticket is %s when %s', (earned, _when, finished) => {
  expect(earnsParkTicket(finished)).toBe(earned)
})
