/*
 * Checks how the longest right is chosen and how a nickname is shortened or masked. The rights are
 * built from bare day counts, and the expected values are their ids.
 */
import { expect, test } from 'vitest'
import type { IEquityGroup } from '@/api/rights'
import { displayName, longestSelfWashRight, longestSmoothRight } from './belongings'

/** Each inner list is a group of rights, given by their remaining days. The ids count from 1. */
const groups = (...days: (number | undefined)[][]) => {
  // Counts on across the groups: [30], [90, 45] get the ids 1, 2 and 3.
  let id = 0
  return days.map(group => ({
    userEquitiesVOList: group.map(remainDays => ({ id: ++id, remainDays })),
  })) as IEquityGroup[]
}

// In the second row 100 days win overall with id 2, but first places alone leave 10 and 20, so id
// 3 wins. In the third, 0 and undefined weigh the same and the first stays.
test.each([
  [groups([30], [90, 45]), 2, 2],
  [groups([10, 100], [20, 5]), 2, 3],
  [groups([], [0], [undefined]), 1, 1],
  [groups([7], [7]), 1, 1],
  [groups([9], [30]), 2, 2],
  [groups([]), undefined, undefined],
])('of %j the longest rights are %s and, by first places, %s', (rights, smooth, selfWash) => {
  expect([longestSmoothRight(rights)?.id, longestSelfWashRight(rights)?.id]).toEqual([smooth, selfWash])
})

// Ten characters pass and an eleventh brings the dots. The car signs check that a character made
// of two code units counts once.
test.each([
  ['一二三四五六七八九十', '一二三四五六七八九十'],
  ['一二三四五六七八九十百', '一二三四五六七八九十...'],
  ['一二三四五六七八九🚗🚗', '一二三四五六七八九🚗...'],
  ['13800000001', '138****0001'],
  ['13900000002', '1390000000...'],
  [null, 'Vel家人'],
])('%s is shown as %s', (nickname, name) => {
  expect(displayName(nickname, '13800000001')).toBe(name)
})
