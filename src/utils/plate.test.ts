/*
 * Checks the classes of plates, typing on the plate keyboard, the movement of the focus and
 * isEmpty. The typing test plays the driver with the module's own functions: for each character it
 * picks the keyboard of the current cell, looks the key up, fills the cell and moves on.
 */
import { expect, test } from 'vitest'
import { cellsOf, checkAutoNo, isEmpty, keyboardFor, keyboardRows, nextCell, plateOf } from './plate'

test.each([
  ['浙A12345', 1, '浙A', '12345'],
  ['浙AD12345', 2, '浙A', 'D12345'],
  ['浙A12345D', 3, '浙A', '12345D'],
  ['浙A1234警', 4, '浙A', '1234警'],
  ['浙A1234学', 5, '浙A', '1234学'],
  ['使123456', 6, '使123', '456'],
  ['123456使', 6, '123', '456使'],
  ['粤Z1234港', 999, '粤Z', '1234港'],
  ['领A12345', 999, '领A', '12345'],
  ['浙a12345', 0, '浙a', '12345'],
  ['浙A1234临', 0, '浙A', '1234临'],
  ['浙AI12345', 0, '浙A', 'I12345'],
  ['浙A123456', 0, '浙A', '123456'],
])('%s is a plate of class %i', (plate, val, autoWord, autoStr) => {
  expect(checkAutoNo(plate)).toMatchObject({ val, autoWord, autoStr, status: val !== 0 })
})

function type(plate: string) {
  const cells = cellsOf('')
  let cell = 0
  for (const character of plate) {
    // The first cell matters because 使 is followed by a digit, which the keyboard of the second
    // cell otherwise disables.
    const key = keyboardRows(keyboardFor(cell, cells[0]))
      .flat()
      .find(({ value }) => value === character)
    if (!key || key.disabled) return `no ${character} in cell ${cell}`
    cells[cell] = character
    cell = nextCell(cell, false)
  }
  return plateOf(cells)
}

test.each([
  ['琼A12345', '琼A12345'],
  ['新AD12345', '新AD12345'],
  ['粤Z1234港', '粤Z1234港'],
  ['使123456', '使123456'],
  ['浙A1234临', '浙A1234临'],
  ['浙A123456', undefined],
  ['浙112345', 'no 1 in cell 1'],
  ['浙AO1234', 'no O in cell 2'],
  ['浙AI1234', 'no I in cell 2'],
  ['警A12345', 'no 警 in cell 0'],
  ['浙A1234', undefined],
])('typing %s gives %s', (plate, result) => {
  expect(type(plate)).toBe(result)
})

test('the focus goes round the eight cells in both directions', () => {
  expect([nextCell(7, false), nextCell(0, true), nextCell(3, true)]).toEqual([0, 7, 2])
})

test('emptiness is the lack of fields, entries and characters', () => {
  // Object.keys finds nothing on a number or a boolean, so 0 and true count as empty too.
  expect([{}, [], '', 0, true, null, undefined].map(isEmpty)).not.toContain(false)
  expect([{ a: undefined }, [0], ' '].map(isEmpty)).not.toContain(true)
})
