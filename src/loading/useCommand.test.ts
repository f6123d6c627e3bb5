/*
 * Tests `useCommand` with a fake clock and a machine whose state is just a prop. `openMachine`
 * renders the hook, `become` changes the state, `send` gives a command with a prepared answer, and
 * `pass` moves the clock, so a test sets the order of tap, answer and obedience itself.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { Answer } from '@/api/answer'
import { dialogs } from '@/platform/dialogs'
import { useCommand } from './useCommand'

beforeEach(() => void vi.useFakeTimers())
// The toast lives in a store outside the hook; left there, it would show up in the next test's
// `said()`.
afterEach(() => {
  vi.useRealTimers()
  dialogs.setState({ toast: undefined })
})

const accepted = { code: 200, data: null }
const refused = { code: 500, data: null, msg: '设备离线' }
const said = () => dialogs.getState().toast?.text

function openMachine(rest?: number) {
  const { result, rerender } = renderHook(({ state }) => useCommand(state, rest), { initialProps: { state: '2' } })
  return {
    result,
    become: (state: string) => rerender({ state }),
    // `void` keeps `act` from waiting for the command, whose answer may still be pending.
    send: (answer: Answer | Promise<Answer>) => act(async () => void result.current.send(async () => answer)),
  }
}
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))

it('waits for the machine, not for the service’s word', async () => {
  const { result, become, send } = openMachine()
  await send(accepted)
  // an answer that was read before the tap
  become('2')
  await pass(5)
  expect(result.current.busy).toBe(true)
  become('4')
  expect(result.current.busy).toBe(false)
  // Goes far past the ten seconds of patience, to show that no timer of the finished command is
  // left.
  await pass(60)
  expect([result.current.failed, said()]).toEqual([false, undefined])
})

it('rests a while where the machine needs it', async () => {
  const { result, become, send } = openMachine(2000)
  await send(accepted)
  become('4')
  await pass(1.9)
  expect(result.current.busy).toBe(true)
  await pass(0.1)
  expect(result.current.busy).toBe(false)
})

// A refusal ends the command at once, silence only after the full ten seconds.
it.each([
  { what: 'a refusal', answer: refused, after: 0, says: '设备离线' },
  { what: 'a machine that stays as it was', answer: accepted, after: 10, says: '设备暂无响应，请重试' },
])('lets the driver try again after $what', async ({ answer, after, says }) => {
  const { result, send } = openMachine()
  await send(answer)
  await pass(after)
  expect(result.current).toMatchObject({ busy: false, failed: true })
  expect(said()).toBe(says)
})

it('is not disturbed by a late refusal of an earlier command', async () => {
  const { result, become, send } = openMachine()
  let refuse = (_answer: Answer) => {}
  await send(
    new Promise<Answer>(resolve => {
      refuse = resolve
    }),
  )
  become('4')
  // Even without a rest the command ends in a timer, of 0 ms, which has to run before the next
  // tap.
  await pass(0)
  await send(accepted)
  await act(async () => refuse(refused))
  expect(result.current.busy).toBe(true)
  expect(said()).toBeUndefined()
})
