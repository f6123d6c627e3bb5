/*
 * Checks how the two purchase kinds turn the service's order detail into the result of a purchase,
 * with the network answers fixed by the test. A first period is judged by the order's state, more
 * time by whether the end has moved past the earlier one. Results that are objects are matched
 * partially, because they may also carry an address or the new end.
 */
import { expect, it } from 'vitest'
import { answerCalls } from '../../../../tests/support/answers'
import { bayPurchase, bayTimePurchase } from './bayPurchase'

it.each([
  { order: { washOrderStatus: '1' }, said: 'unpaid' },
  { order: { washOrderStatus: '2' }, said: { end: 'begun' } },
  { order: { washOrderStatus: '4', serviceStartTime: '2026-05-01 10:00:00' }, said: { end: 'over' } },
  // the bay was in use when the payment came, so this order never began
  { order: { washOrderStatus: '5' }, said: { end: 'closed' } },
])('a first period with $order: $said', async ({ order, said }) => {
  answerCalls({ getUserOrderDetail: { code: '200', data: { orderDetailQueryList: [], ...order } } })
  const purchase = { orderId: 7, kind: 'bay', facts: { stationId: 3501 }, soldAt: '', money: 'sent', since: 0 } as const
  const answer = await bayPurchase.ask({ ...purchase, released: true })
  if (typeof said === 'string') expect(answer).toBe(said)
  else expect(answer).toMatchObject(said)
})

it.each([
  { status: '2', until: '10:30:00', said: 'unpaid' },
  { status: '2', until: '10:45:00', said: { end: 'begun' } },
  { status: '4', until: '10:45:00', said: { end: 'over' } },
  { status: '4', until: '10:30:00', said: { end: 'undelivered' } },
])('more time than until 10:30 at a bay in state $status until $until: $said', async ({ status, until, said }) => {
  const order = { orderDetailQueryList: [], washOrderStatus: status, serviceEndTime: `2026-05-01 ${until}` }
  answerCalls({ getUserOrderDetail: { code: '200', data: order } })
  // The end before the payment is 10:30 in UTC+8, the zone in which the service's times are read.
  // The rows with 10:30 have therefore gained nothing, and those with 10:45 have gained 15
  // minutes.
  const before = { end: new Date('2026-05-01T10:30:00+08:00').getTime() }
  const purchase = { orderId: 7, kind: 'bayTime', facts: { orderId: 7 }, soldAt: '', money: 'sent', since: 0 } as const
  const answer = await bayTimePurchase.ask({ ...purchase, before })
  if (typeof said === 'string') expect(answer).toBe(said)
  else expect(answer).toMatchObject(said)
})
