import { expect, it } from 'vitest'
import { litrePrice, newerOf, readPump } from './pump'

it.each([
  { prices: '{"92":785}', reading: { amount: 750, quantity: 1000 }, price: '7.85' },
  { prices: '{"95":812}', reading: { amount: 750, quantity: 1000 }, price: '7.50' },
  { prices: 'no list', reading: { amount: 0, quantity: 0 }, price: '' },
])('a litre costs $price', ({ prices, reading, price }) =>
  expect(litrePrice(prices, { oilProductNum: '92' }, reading)).toBe(price),
)

it('never counts down, whichever reading comes late', () => {
  const live = readPump('{"realtimeAmount":"900","realtimeQuantity":1200}')
  const older = { amount: 750, quantity: 1000 }
  expect(newerOf(older, live)).toEqual({ amount: 900, quantity: 1200 })
  expect(newerOf({ amount: 975, quantity: 1300 }, live).quantity).toBe(1300)
})
