/*
 * Pins the UTF-8 bytes of a text and the round trip, emoji included.
 */
import { expect, test } from 'vitest'
import { byteToString, stringToByte } from './bytes'

test('a text comes back from its bytes', () => {
  expect(stringToByte('A洗')).toEqual([65, 230, 180, 151])
  expect(byteToString(stringToByte('自助洗车🚗'))).toBe('自助洗车🚗')
})
