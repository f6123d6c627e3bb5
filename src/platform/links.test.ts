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
  openLink('weixin://pay')
  expect(go.mock.calls).toEqual([['weixin://pay']])
  go.mockRestore()
})
