/*
 * Checks the edges of the wording: 30 still counts days, 31 turns into months.
 */
import { expect, test } from 'vitest'
import { sinceMaintenance } from './maintenance'

test.each([
  [undefined, ''],
  [0, ''],
  [-1, ''],
  [15, '15天前'],
  [30, '30天前'],
  [31, '1个月前'],
  [180, '6个月前'],
  [400, '6个月前'],
])('%s days read "%s"', (days, text) => {
  expect(sinceMaintenance(days)).toBe(text)
})
