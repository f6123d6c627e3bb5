/*
 * Checks that `openLink` throws on script and data addresses despite capitals, spaces or line
 * breaks, and opens a website exactly once.
 */
import { expect, it, vi } from 'vitest'
import { openLink } from './links'

it.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
])('runs no code that comes as the address %j', address => {
  const go = vi.spyOn(location, 'assign').mockImplementation(() => {})
  expect(() => openLink(address)).toThrow()
  // An app link still goes through, so the single recorded call also proves that the refused
  // address never reached `assign`.
  openLink('weixin://pay')
  expect(go.mock.calls).toEqual([['weixin://pay']])
  go.mockRestore()
})

it.each([
  { place: 'a shell', shell: {}, windows: 0 },
  { place: 'a browser', shell: undefined, windows: 1 },
])('from $place a website opens once', ({ shell, windows }) => {
  vi.stubGlobal('carwashShell', shell)
  // The result must be truthy: after null, `openLink` would assign the address as well.
  const open = vi.fn(() => ({}))
  vi.stubGlobal('open', open)
  const go = vi.spyOn(location, 'assign').mockImplementation(() => {})
  openLink('https://partner.example.com')
  expect([open.mock.calls.length, go.mock.calls.length]).toEqual([windows, 1 - windows])
  go.mockRestore()
})
