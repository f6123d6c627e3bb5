import { expect, it } from 'vitest'
import { giftState, piecesOf } from './giftState'

it.each([
  [2000, 0, 'waiting'],
  ['50', '0', 'waiting'],
  [5000, 1, 'received'],
  [4000, 0, 'refunded'],
  ['15', 0, 'refunded'],
  [3000, 0, 'refunding'],
  [2000, null, undefined],
])('an order in state %s whose gift is in state %s counts as %s', (order, gift, state) => {
  expect(giftState(order, gift)).toBe(state)
})

it('counts pieces that come as text, and none without a list', () => {
  const orderContent = [
    { skuId: 1, count: 2 },
    { skuId: 2, count: '3' as unknown as number },
  ]
  expect([piecesOf({ orderContent }), piecesOf({ orderContent: null })]).toEqual([5, 0])
})
