/*
 * Checks the litre price in its three cases, and the choice between two pump readings.
 */
import { expect, it } from 'vitest'
import { litrePrice, newerOf } from './pump'

// Only the first list has grade 92. The second case falls back to 7.5 / 1, and the third has
// nothing to divide.
it.each([
  { prices: { 92: 7.85 }, reading: { realtimeAmount: 7.5, realtimeQuantity: 1 }, price: '7.85' },
  { prices: { 95: 8.12 }, reading: { realtimeAmount: 7.5, realtimeQuantity: 1 }, price: '7.50' },
  { prices: undefined, reading: {}, price: '' },
])('a litre costs $price', ({ prices, reading, price }) =>
  expect(litrePrice(prices, { oilProductNum: '92' }, reading)).toBe(price),
)

it('never counts down, whichever reading comes late', () => {
  const live = { realtimeAmount: 9, realtimeQuantity: 1.2 }
  // toBe proves that the whole reading is taken over, so amount and quantity stay a matching pair.
  expect(newerOf({ realtimeAmount: 7.5, realtimeQuantity: 1 }, live)).toBe(live)
  expect(newerOf({ realtimeAmount: 9.75, realtimeQuantity: 1.3 }, live).realtimeQuantity).toBe(1.3)
})
