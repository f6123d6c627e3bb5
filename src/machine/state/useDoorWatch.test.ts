/*
 * Plays four polls of the door camera against a stubbed `fetch` and notes what the hook returns
 * after each. The answers are used up in order, so the timer steps must match the hook's polling.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { useDoorWatch } from './useDoorWatch'

it('follows the doors through a failed answer, whether their points are numbers or text', async () => {
  vi.useFakeTimers()
  const doors = [
    {},
    'failure',
    { '视觉检测-左车门预警': 1 },
    { '视觉检测-左车门预警': '1', '视觉检测-右车门预警': '1' },
  ]
  vi.stubGlobal('fetch', async (address: string) => {
    // Answered apart from the list, so that asking for the camera doesn't use up a door answer.
    if (address.includes('checkElectronicFenceConfig')) return Response.json({ code: 200, data: true })
    const data = doors.shift()
    return data === 'failure' ? Response.json({ code: 500 }) : Response.json({ code: 200, data })
  })
  const { result } = renderHook(() => useDoorWatch(101))
  const told: number[] = []
  for (let second = 0; second < 4; second++) {
    // The first 10 ms cover the camera check and the first poll; each further second brings one
    // more.
    await act(() => vi.advanceTimersByTimeAsync(second ? 1000 : 10))
    told.push(result.current)
  }
  expect(told).toEqual([0, 0, 1, 3])
  vi.unstubAllGlobals()
  vi.useRealTimers()
})
