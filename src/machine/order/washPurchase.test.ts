/*
 * Checks how the status of an order, the time since its payment and the kind of machine turn into
 * the progress of a purchase.
 */
import { expect, it } from 'vitest'
import type { WashOrderDetail } from '@/api/washOrders'
import { washProgress } from './washPurchase'

const order = (orderStatus: number, more: Partial<WashOrderDetail> = {}) =>
  ({ orderId: 9, orderStatus, createDate: Date.now(), ...more }) as WashOrderDetail
const inBay = { orderContent: { modeId: 560 } }
const facts = { deviceNo: '3001' }

it('gives an in-bay machine twelve seconds to start, and offers to restart the others', () => {
  // One second more than an in-bay machine gets. Without `paidSince` the wait begins with the call
  // itself, so nothing has failed yet, and a `helpAt` also keeps the purchase from ending.
  const paidSince = Date.now() - 13_000
  expect(washProgress(order(2000, inBay), { facts })).toEqual({})
  expect(washProgress(order(2000, inBay), { facts, paidSince })).toMatchObject({ end: 'notStarted' })
  expect(washProgress(order(2000, inBay), { facts, paidSince, helpAt: '/help' })).toEqual({})
  expect(washProgress(order(2000, { timeLeft: 5 }), { facts, paidSince })).toMatchObject({ timeLeft: 5 })
})

it.each([
  { status: 1000, says: 'unpaid' },
  {
    status: 2001,
    says: { end: 'begun', address: '/subPackageAutowash/pages/washA0Serve3/index?orderId=9&deviceNo=3001&modeId=560' },
  },
  { status: 5000, says: { end: 'over', address: '/subPackageOrder/pages/complete/index?orderId=9' } },
  { status: 3000, says: { end: 'refunding' } },
  { status: 4001, says: { end: 'refunded' } },
  { status: 6000, says: { end: 'closed' } },
])('an order with status $status: $says', ({ status, says }) => {
  const said = washProgress(order(status, inBay), { facts })
  // Only the named fields are compared, so the order that comes along with 'begun' and 'over'
  // needn't be repeated in the table.
  if (typeof says === 'string') expect(said).toBe(says)
  else expect(said).toMatchObject(says)
})
