/*
 * Checks which state the card shows for pairs of order status and collection flag, and how pieces
 * are counted.
 */
import { expect, it } from 'vitest'
import type { ProductOrderStatus } from '@/api/mall'
import { giftState, piecesOf } from './giftState'

// A refund wins over an uncollected gift, as with 4000 and false. Status 2000 without a flag gives
// no state at all.
it.each<[ProductOrderStatus, boolean | undefined, string | undefined]>([
  [2000, false, 'waiting'],
  [50, false, 'waiting'],
  [5000, true, 'received'],
  [4000, false, 'refunded'],
  [15, false, 'refunded'],
  [3000, false, 'refunding'],
  [7000, undefined, 'undelivered'],
  [2000, undefined, undefined],
])('an order in state %s whose gift is in state %s counts as %s', (order, gift, state) => {
  expect(giftState(order, gift)).toBe(state)
})

it('counts the pieces of all goods, and none without a gift', () => {
  expect([piecesOf({ orderContent: [{ count: 2 }, { count: 3 }] }), piecesOf(undefined)]).toEqual([5, 0])
})
