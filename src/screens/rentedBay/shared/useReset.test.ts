/*
 * Checks with fake timers when a reset counts as finished: after a lost answer, after too long
 * without a change, and when the machine's state arrives.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ArmWork } from '@/constants/machine'
import { useReset } from './useReset'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('asks again after a reset whose answer got lost', async () => {
  // This promise never settles, so just the time limit of 10 seconds can end the first reset and
  // let a second one through.
  const send = vi.fn(() => new Promise<never>(() => {}))
  const { result } = renderHook(() => useReset(ArmWork.stopped, send))
  const first = result.current.reset('3')
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  expect(await first).toBe(false)
  result.current.reset('3')
  expect(send).toHaveBeenCalledTimes(2)
})

it.each([
  { of: 'a paused machine that does nothing', work: ArmWork.paused, seconds: 12 },
  { of: 'a machine that may be on its way home', work: ArmWork.stopped, seconds: 62 },
])('the reset of $of ends within $seconds seconds', async ({ work, seconds }) => {
  // The command is answered at once and the state stays the same, so the timer alone ends the
  // reset. The limits are 10 and 60 seconds; the checks come at 2 and 12 seconds, and at 52 and
  // 62.
  const { result } = renderHook(() => useReset(work, async () => ({ code: '200', data: null })))
  await act(async () => void (await result.current.reset('4')))
  act(() => void vi.advanceTimersByTime((seconds - 10) * 1000))
  expect(result.current.isResetting).toBe(true)
  act(() => void vi.advanceTimersByTime(10_000))
  expect(result.current.isResetting).toBe(false)
})

it('a machine that has arrived counts as on its way until its state has come', () => {
  const { result, rerender } = renderHook(({ work }) => useReset(work, vi.fn()), {
    initialProps: { work: ArmWork.stopped as ArmWork },
  })
  act(() => result.current.settle(true))
  expect(result.current.isResetting).toBe(true)
  rerender({ work: ArmWork.ready })
  expect(result.current.isResetting).toBe(false)
  // The state is already ready here, so there is nothing left to wait for and a repeated message
  // doesn't start the waiting again.
  act(() => result.current.settle(true))
  expect(result.current.isResetting).toBe(false)
})
