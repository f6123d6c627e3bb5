/*
 * Checks that each tab's number in `TAB_LIST` equals its index.
 */
import { expect, test } from 'vitest'
import { TAB_LIST } from './tabs'

test('a tab of the first list stands where its number says', () => {
  expect(TAB_LIST.map(tab => tab.value)).toEqual([0, 1, 2, 3, 4])
})
