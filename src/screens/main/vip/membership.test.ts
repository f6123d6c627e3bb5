/*
 * Checks the edges of the day count: exactly 24 hours still belong to day 1, and one millisecond
 * more begins day 2.
 */
import { expect, test } from 'vitest'
import { memberDay } from './membership'

const HOUR = 3_600_000

test.each([
  [0, 1],
  [5 * HOUR, 1],
  [24 * HOUR, 1],
  [24 * HOUR + 1, 2],
])('%i ms after the start it is day %i', (passed, day) => {
  expect(memberDay(1_000, 1_000 + passed)).toBe(day)
})

test('without a start it is the first day', () => {
  expect(memberDay(undefined, 1_000)).toBe(1)
})
