/*
 * Checks when a hidden fault notice shows again and when its fault is forgotten, by changing what
 * is seen of the arm while the hook's 12-second timer runs.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ArmWork } from '@/constants/machine'
import { useFaultNotice } from './useFaultNotice'

const { washing, stopped } = ArmWork

it.each([
  { what: 'comes back if the arm stands after all', seen: { workStatus: stopped }, isHidden: false, forgotten: 0 },
  { what: 'is forgotten once the arm washes on', seen: { workStatus: washing }, isHidden: true, forgotten: 1 },
  {
    what: 'stays while nothing is heard of the arm',
    seen: { workStatus: washing, isSilent: true },
    isHidden: true,
    forgotten: 0,
  },
])('the notice of a fault that leaves the pause button free $what', ({ seen, isHidden, forgotten }) => {
  vi.useFakeTimers()
  const forget = vi.fn()
  const { result, rerender } = renderHook(arm => useFaultNotice('stop', arm, forget), {
    initialProps: { workStatus: washing } as Parameters<typeof useFaultNotice>[1],
  })
  expect(result.current).toBe(true)
  // Five seconds are too few to forget the fault. With the 15 that follow, an arm still washing
  // passes 12 seconds, while a stop or silence clears the timer first.
  act(() => vi.advanceTimersByTime(5000))
  rerender(seen)
  act(() => vi.advanceTimersByTime(15_000))
  expect([result.current, forget.mock.calls.length]).toEqual([isHidden, forgotten])
  vi.useRealTimers()
})
