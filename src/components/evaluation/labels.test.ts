/*
 * Checks how labels are grouped and how many of them one group accepts.
 */
import { expect, test } from 'vitest'
import { groupLabels, labelText, switchLabel } from './labels'

/**
 * The empty `name` makes labelText fall back to `labelName`.
 */
const label = (id: number, groupName = '') => ({
  id: `${id}`,
  gradeId: '1',
  name: '',
  labelName: `标签${id}`,
  groupName,
})
const labels = [label(1), label(2, '设备'), label(3, '操作'), label(4, '设备'), label(5, '设备'), label(6, '设备')]

test('labels without a group stand last', () => {
  const groups = groupLabels(labels).map(({ name, labels }) => [name, labels.map(labelText).join()])
  expect(groups).toEqual([
    ['设备', '标签2,标签4,标签5,标签6'],
    ['操作', '标签3'],
    ['', '标签1'],
  ])
})

test('a group takes three labels, whatever the others hold', () => {
  // The first group holds labels 2, 4, 5 and 6. With 2, 4 and 5 chosen, 6 is refused, label 3 of
  // the other group is added, and tapping 2 again removes it.
  const [device, operation] = groupLabels(labels)
  const three = device.labels.slice(0, 3)
  const [fourth, other] = [device.labels[3], operation.labels[0]]
  expect(switchLabel(three, device, fourth)).toBeUndefined()
  expect(switchLabel(three, operation, other)).toEqual([...three, other])
  expect(switchLabel(three, device, three[0])).toEqual(three.slice(1))
})
