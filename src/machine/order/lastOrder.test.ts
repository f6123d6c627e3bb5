/*
 * Checks at which stage a driver's last order stands, and when a phone may cancel an unpaid one.
 * The first table passes a fixed time, while the second works with the real clock, because
 * cancelForgotten reads it itself. Purchases and local storage are shared between the cases, so
 * each case empties them after its check.
 */
import { expect, it } from 'vitest'
import type { CreateWashOrderRequest, WashOrderDetail } from '@/api/washOrders'
import type { Purchase } from '@/buying/payment/purchase'
import { purchases, release } from '@/buying/payment/purchases'
import { answerCalls } from '../../../tests/support/answers'
import { cancelForgotten, createWash, lastStage } from './lastOrder'

const NOW = 1_800_000_000_000
const MINUTE = 60_000

/**
 * Stands at the machine that lastStage is asked about, so only the cases elsewhere override
 * factoryNo.
 */
const order = (orderStatus: number, age: number, more: Partial<WashOrderDetail> = {}) =>
  ({ orderId: 1, orderStatus, createDate: NOW - age, factoryNo: '3401', ...more }) as WashOrderDetail

// The two limits differ: a running wash still counts at exactly 20 minutes and no longer one
// millisecond later, while a paid order has to be younger than the start window, which 7 minutes
// are and 8 are not.
it.each([
  { is: 'a wash that runs, also elsewhere', order: order(2001, 20 * MINUTE, { factoryNo: '3301' }), stage: 'serving' },
  { is: 'a wash that nobody ended', order: order(2001, 20 * MINUTE + 1), stage: undefined },
  { is: 'a paid order that may still start', order: order(2000, 7 * MINUTE), stage: 'starting' },
  { is: 'a paid order at another machine', order: order(2000, MINUTE, { factoryNo: '3301' }), stage: undefined },
  { is: 'a paid order that will be refunded', order: order(2000, 8 * MINUTE), stage: undefined },
  { is: 'a wash that an alarm stopped', order: order(5000, MINUTE, { isAlarm: true }), stage: undefined },
  { is: 'an order that nobody paid', order: order(1000, MINUTE), stage: 'unpaid' },
  { is: 'an unpaid order elsewhere', order: order(1000, MINUTE, { factoryNo: '3301' }), stage: undefined },
  { is: 'a finished wash', order: order(5000, MINUTE, { isAlarm: false }), stage: undefined },
])('a driver with $is: $stage', ({ order, stage }) => expect(lastStage(order, '3401', NOW)).toBe(stage))

/**
 * Carries the orderId of the order under test, because isGivenUp looks a purchase up by it.
 */
const followed: Purchase = { orderId: 1, kind: 'wash', facts: {}, soldAt: '', money: 'sent', since: 0 }
/**
 * The rejection is swallowed because only its trace matters: when the answer is lost, createWash
 * doesn't reach the removal of its time mark.
 */
const create = () => createWash({} as CreateWashOrderRequest).catch(() => undefined)

// Except in the last case, the order is one minute old and thus within the two minutes to pay, so
// it takes a lost answer or a purchase given up to cancel it. At three minutes, the age alone is
// enough.
it.each([
  { is: 'that the driver’s other phone may be paying', cancels: false },
  { is: 'that it follows for the other phone', before: () => release('wash', followed), cancels: false },
  { is: 'that it has given up', before: () => release('wash', { ...followed, money: 'doubtful' }), cancels: true },
  { is: 'after an order of its own that was answered', before: create, cancels: false },
  { is: 'after one whose answer got lost', before: create, isLost: true, cancels: true },
  { is: 'that is older than any payment takes', age: 3 * MINUTE, cancels: true },
])('a phone cancels an unpaid order $is: $cancels', async ({ before, isLost, age = MINUTE, cancels }) => {
  // Has to stand before the preparing step, which may already create an order.
  const calls = answerCalls({
    create: () => (isLost ? Promise.reject(new Error('lost')) : { code: 200, data: { orderId: 2 } }),
    cancel: { code: 200 },
  })
  await before?.()
  // The helper counts from the fixed NOW, so createDate is replaced by one that counts from the
  // real clock.
  await cancelForgotten({ ...order(1000, 0), createDate: Date.now() - age })
  // cancelForgotten returns nothing and swallows a failed cancellation, so only the recorded calls
  // show what it did.
  expect(calls.some(({ path }) => path === 'cancel')).toBe(cancels)
  // The true replaces the state. Merging an empty object would keep this case's purchase for the
  // next one.
  purchases.setState({}, true)
  localStorage.clear()
})
