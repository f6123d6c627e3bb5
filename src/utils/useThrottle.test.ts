/*
 * Runs both hooks through the same calls on a fake clock, at 0, 300 and 1100 ms, with a new
 * function rendered in between.
 */
import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { useLastThrottle, useThrottle } from './useThrottle'

// With a pause of 1000 ms, useThrottle drops 'b' at 300, while useLastThrottle runs only 'c', at
// 1100 + 1000 = 2100.
it.each([
  {
    hook: useThrottle,
    runs: [
      [0, 'a', 0],
      [1100, 'c', 1],
    ],
  },
  { hook: useLastThrottle, runs: [[2100, 'c', 1]] },
])('$hook.name runs the latest function', ({ hook, runs }) => {
  vi.useFakeTimers()
  const start = Date.now()
  const ran: unknown[] = []
  const { result, rerender } = renderHook(
    ({ drawing }) => hook((value: string) => ran.push([Date.now() - start, value, drawing])),
    { initialProps: { drawing: 0 } },
  )
  const call = result.current
  call('a')
  vi.advanceTimersByTime(300)
  call('b')
  rerender({ drawing: 1 })
  vi.advanceTimersByTime(800)
  call('c')
  vi.runAllTimers()
  expect(ran).toEqual(runs)
})
