/*
 * Checks the share of the wash time against a fixed clock: 90,000 of 180,000 ms gives 50, and
 * results outside 0 to 100 are cut off.
 */
import { expect, test, vi } from 'vitest'
import { timeShare } from './washProgress'

test.each([
  ['half of the time is over', 90_000, 50],
  ['the wash lasts longer than it should', 400_000, 100],
  ["the phone's clock is behind the service's", -60_000, 0],
  ['the wash has not begun', undefined, 0],
])('progress when %s', (_case, elapsed, progress) => {
  vi.useFakeTimers({ now: 1_800_000_000_000 })
  const serviceStartTime = elapsed === undefined ? undefined : Date.now() - elapsed
  expect(timeShare({ serviceStartTime }, 180_000)).toBe(progress)
})
