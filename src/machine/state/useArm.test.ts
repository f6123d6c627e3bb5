/*
 * Tests how far the last known state of an arm can be trusted. The tests drive the hook through
 * `openArm`, whose `become` plays the next answer or a silent service, while `noteCommand` and
 * `pause` stand for what the driver sends. Fake timers let a pause run out without waiting.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ArmWork } from '@/constants/machine'
import { useArm } from './useArm'

const { ready, washing, stopped, paused } = ArmWork

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  // The last command is kept in storage and every test uses order `o1`, so a command left behind
  // would make the next test's arm unknown.
  localStorage.clear()
})

function openArm(work?: ArmWork) {
  const initialProps = { work, isSilent: false }
  const { result, rerender, unmount } = renderHook(
    ({ work, isSilent }) => useArm('o1', { data: work && { workStatus: work }, isSilent }),
    { initialProps },
  )
  return { result, unmount, become: (work?: ArmWork, isSilent = false) => rerender({ work, isSilent }) }
}

it.each([
  { arm: 'that was never read', states: [undefined], counts: false },
  { arm: 'that was sent no command', states: [ready], counts: true },
  { arm: 'that hasn’t begun', states: [ready], command: true, counts: false },
  { arm: 'that has begun', states: [ready, washing], command: true, counts: true },
  { arm: 'that has begun, and is done', states: [ready, washing, ready], command: true, counts: true },
  { arm: 'on its way home', states: [paused, stopped], command: true, counts: false },
  { arm: 'that has come home', states: [paused, stopped, ready], command: true, counts: true },
])('the last state of an arm $arm counts while the service is silent: $counts', ({ states, command, counts }) => {
  const { result, become } = openArm(states[0])
  // Noted while the first state is still shown, so that state becomes the command's `from`. With
  // paused, then stopped, the command stays open, because stopped doesn't count as news; a later
  // ready settles it.
  if (command) act(() => result.current.noteCommand())
  for (const state of states) become(state)
  const last = states.at(-1)
  become(last, true)
  expect(result.current).toMatchObject({ isUnknown: !counts, needsStaff: !counts })
  expect(result.current.state?.workStatus).toBe(counts ? last : undefined)
  // Once the service answers again, the same state counts at once, even if the command is still
  // open.
  become(last)
  expect(result.current.state?.workStatus).toBe(last)
})

it('an arm whose state is unknown is paused whatever else was sent, and again after five seconds', async () => {
  const { result, become } = openArm(ready)
  act(() => result.current.noteCommand())
  expect(result.current.isBusy(true)).toBe(true)
  become(ready, true)
  expect(result.current.isBusy(true)).toBe(false)
  // This promise never settles, so only the time limit can end the pause.
  act(() => result.current.pause(() => new Promise(() => {})))
  expect(result.current.isBusy(true)).toBe(true)
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(result.current.isBusy(true)).toBe(false)
  // The pause has failed and the arm washes: staff are needed. A state of rest settles that
  // failure, so washing again later doesn't bring the call for staff back.
  become(washing)
  expect(result.current.needsStaff).toBe(true)
  become(paused)
  expect(result.current.needsStaff).toBe(false)
  become(washing)
  expect(result.current.needsStaff).toBe(false)
})

it('an arm that was sent a command before the page was loaded anew may move, too', () => {
  const before = openArm(ready)
  act(() => before.result.current.noteCommand())
  // The second hook starts without the first one's React state and can know of the command only
  // from storage.
  before.unmount()
  const { result, become } = openArm()
  become(ready)
  become(ready, true)
  expect(result.current.isUnknown).toBe(true)
})
