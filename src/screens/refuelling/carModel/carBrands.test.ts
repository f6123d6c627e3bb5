/*
 * Checks the grouping with a model listed before its brand, ids given both as text and as numbers,
 * and a brand filed under '#'.
 */
import { expect, it } from 'vitest'
import { groupBrands } from './carBrands'

it('gives each brand its models, in whatever order and form they come', () => {
  const groups = groupBrands([
    { id: 201, name: '朗逸', level: 2, parentId: '2', letter: '' },
    { id: 2, name: '大众', level: 1, letter: 'D' },
    { id: '1', name: '奥迪', level: 1, letter: 'A' },
    { id: 9, name: '其它', level: 1, letter: '#' },
  ])
  expect(groups.map(([letter]) => letter)).toEqual(['#', 'A', 'D'])
  // Group 2 is 'D'. Its brand has the id 2 and the model the parentId '2', and they still meet.
  expect(groups[2][1][0].models.map(({ name }) => name)).toEqual(['朗逸'])
})
