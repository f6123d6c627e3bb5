/*
 * Checks which addresses show their host name in the header instead of a title.
 */
import { expect, it } from 'vitest'
import { foreignName } from './webMessages'

// What stands before an @ isn't the host. The last host has 44 characters, so only its last 24
// remain behind the ellipsis.
it.each([
  ['https://partner.example.com/pay?a=1', undefined],
  ['https://bank.example.com/check', undefined],
  ['http://bank.example.com/check', 'bank.example.com'],
  ['https://bank.example.com@evil.org/', 'evil.org'],
  ['https://bank.example.com.checks.of-somebody.else.org/', '…cks.of-somebody.else.org'],
])('names the owner of %s only where a title of ours may not stand', (webUrl, name) => {
  expect(foreignName(webUrl)).toBe(name)
})
