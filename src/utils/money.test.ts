/*
 * Checks the conversion between fen and yuan in both directions, missing amounts included.
 */
import { expect, test } from 'vitest'
import { transFenToYuan, transYuanToFen } from './money'

test.each([
  [2000, '20'],
  ['1990', '19.9'],
  [1999, '19.99'],
  [5, '0.05'],
  [0, '0'],
  ['', ''],
  [undefined, ''],
])('%s fen are %s yuan', (fen, yuan) => {
  expect(transFenToYuan(fen)).toBe(yuan)
})

test('every price in yuan comes back as the fen it was', () => {
  // Tries 0 to 99999 fen one by one, because float errors strike only some amounts.
  const prices = Array.from({ length: 100_000 }, (_, fen) => String(fen))
  expect(prices.filter(fen => transYuanToFen(transFenToYuan(fen)) !== fen)).toEqual([])
  expect(transYuanToFen(null)).toBe('')
})
