/*
 * Runs the polling hook on fake timers, so that waits of several seconds pass without real time.
 * One test replaces a pending question by a newer one and then unmounts; the other hides the page
 * and counts the questions.
 */
import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { usePoll } from './timing'

it('a poll goes on without the answer that the phone slept through', async () => {
  vi.useFakeTimers()
  const asked: (() => boolean)[] = []
  // The promise is never resolved, so this question stays open.
  const { unmount } = renderHook(() => usePoll(left => new Promise(() => asked.push(left)), 5000))
  const left = () => asked.map(isLeft => isLeft())
  expect(left()).toEqual([false])
  document.dispatchEvent(new Event('visibilitychange'))
  expect(left()).toEqual([true, false])
  unmount()
  expect(left()).toEqual([true, true])
  vi.useRealTimers()
})

it.each([
  { behind: false, asks: 1 },
  { behind: true, asks: 3 },
])(
  'in the background a poll with behind: $behind asks $asks times, and at once on the return',
  async ({ behind, asks }) => {
    vi.useFakeTimers()
    const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false)
    const ask = vi.fn(async () => {})
    const { unmount } = renderHook(() => usePoll(ask, 5000, { behind }))
    hidden.mockReturnValue(true)
    // With `behind` the hook asks at 0, 5 and 10 seconds; without it the round at 5 seconds ends
    // unasked and sets no timer.
    await vi.advanceTimersByTimeAsync(11_000)
    expect(ask).toHaveBeenCalledTimes(asks)
    hidden.mockReturnValue(false)
    document.dispatchEvent(new Event('visibilitychange'))
    expect(ask).toHaveBeenCalledTimes(asks + 1)
    unmount()
    vi.useRealTimers()
  },
)
