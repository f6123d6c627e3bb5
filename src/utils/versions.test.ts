/*
 * Checks the ordering of version numbers and which firmware names unlock which bay feature.
 */
import { expect, test } from 'vitest'
import { isOlderVersion, kestroVersionControl } from './versions'

test.each([
  ['3.5.9', '3.5.10', true],
  ['3.10', '3.9.1', false],
  ['3.5', '3.5.0', false],
  ['3.5', '3.5.1', true],
  ['3.5.0', '3.5.0', false],
  ['3.5.0', '', false],
])('%s is older than %s: %s', (version, than, older) => {
  expect(isOlderVersion(version, than)).toBe(older)
})

test.each([
  ['自助洗车', ['kestro-1.2.7', 'kestro-1.2.95', 'kestro-1.3.0'], ['kestro-1.2.6', 'kestro-1.10.0', 'kestro-1.3.', '']],
  ['局部清洗', ['kestro-1.2.8'], ['kestro-1.2.9', 'kestro-1.2.80']],
  ['kestro2', ['kestro-2.0.11'], ['kestro-1.2.8', 'kestro-2.1']],
] as const)('%s needs its own firmware', (feature, able, unable) => {
  const has = (firmware: string) => kestroVersionControl(feature, firmware)
  // Comparing both results at once shows which side failed.
  expect([able.every(has), unable.some(has)]).toEqual([true, false])
})
