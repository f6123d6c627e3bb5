/*
 * Tests the hooks that read the store, using a small app with one model and fake timers. Each test
 * renders a hook, dispatches the slow effect or the reducer, moves the clock and looks at what the
 * hook returns. The hooks find the store through the module and not by an argument, so the app is
 * created before each test and before the hook is rendered.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createApp, defineModel } from './storeFactory'
import { useFirstLoading, useLoading } from './useLoading'
import { useSelector } from './useSelector'

const wait = ({ milliseconds }: { milliseconds: number }) => new Promise(resolve => setTimeout(resolve, milliseconds))

const clock = defineModel({
  namespace: 'clock',
  state: { hour: 1 },
  reducers: { tick: ({ hour }) => ({ hour: hour + 1 }) },
  effects: { wait },
})

interface ClockState {
  clock: { hour: number }
}

let dispatch: (action: { type: string; milliseconds?: number }) => unknown

beforeEach(() => {
  vi.useFakeTimers()
  dispatch = createApp({ models: [clock] }).dispatch as never
})
afterEach(() => vi.useRealTimers())

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

it('draws again only when the selected values change, even in a fresh object', async () => {
  const drawn = vi.fn()
  const { result } = renderHook(() => {
    drawn()
    return useSelector(state => ({ ...(state as never as ClockState).clock }))
  })
  await act(async () => void dispatch({ type: 'clock/wait', milliseconds: 100 }))
  // The effect changes the loading part of the state, so the selector runs again, but the selected
  // hour is still 1 and nothing is drawn.
  expect(drawn).toHaveBeenCalledTimes(1)
  act(() => void dispatch({ type: 'clock/tick' }))
  expect(result.current).toEqual({ hour: 2 })
  expect(drawn).toHaveBeenCalledTimes(2)
})

it('does not draw forever when fresh objects are nested', () => {
  const { result } = renderHook(() => useSelector(state => ({ clock: { ...(state as never as ClockState).clock } })))
  act(() => void dispatch({ type: 'clock/tick' }))
  expect(result.current).toEqual({ clock: { hour: 2 } })
})

it.each([undefined, 'clock', 'clock/wait'])('stays busy through a short gap of %s', async name => {
  const { result } = renderHook(() => useLoading(name))
  expect(result.current).toBe(false)
  const busy: boolean[] = []
  const look = async (milliseconds: number) => {
    await pass(milliseconds)
    busy.push(result.current)
  }
  await act(async () => void dispatch({ type: 'clock/wait', milliseconds: 100 }))
  busy.push(result.current)
  await look(400)
  await act(async () => void dispatch({ type: 'clock/wait', milliseconds: 100 }))
  await look(590)
  await look(20)
  // The first load ends at 100, so at 400 the pause is 300 long. The second runs from 400 to 500:
  // at 990 the pause is 490, still under the limit of 500, and at 1010 it is 510.
  expect(busy).toEqual([true, true, true, false])
})

it('takes only the first load for the first one', async () => {
  const { result } = renderHook(useFirstLoading)
  await act(async () => void dispatch({ type: 'clock/wait', milliseconds: 1000 }))
  await pass(1400)
  expect(result.current).toBe(true)
  await pass(150)
  await pass(300)
  // The load ends at 1000 and counts as busy until 1500. The checks come every 300, so the one at
  // 1800 surely finds the app calm.
  expect(result.current).toBe(false)
  await act(async () => void dispatch({ type: 'clock/wait', milliseconds: 1000 }))
  await pass(600)
  expect(result.current).toBe(false)
})
