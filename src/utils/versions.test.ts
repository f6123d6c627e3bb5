import { expect, test } from 'vitest'
import { isOlderVersion } from './versions'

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
