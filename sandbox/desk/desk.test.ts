// @vitest-environment node
import { afterAll, expect, it } from 'vitest'
import { createSandbox } from '../createSandbox'

/**
 * One sandbox serves all the cases, which works because a refused switch leaves nothing behind for
 * the next case.
 */
const sandbox = createSandbox()
// Without this the clock and the broker would go on after the last case.
afterAll(() => sandbox.close())

/**
 * The state of every panel as one string, so that a change in any panel shows up in a plain
 * comparison.
 */
const state = async () => JSON.stringify(await (await sandbox.request('/sandbox/state')).json())

it.each([
  ['switch', 'machines/sett', { deviceNo: '3001', option: 'network', value: 'offline' }],
  ['machine', 'machines/set', { deviceNo: '3999', option: 'network', value: 'offline' }],
  ['option', 'machines/set', { deviceNo: '3001', option: 'netwrok', value: 'offline' }],
  ['option of another kind of machine', 'machines/set', { deviceNo: '3001', option: 'gate', value: 'stuck' }],
  ['value', 'machines/set', { deviceNo: '3001', option: 'network', value: 'of' }],
  ['bay', 'bays/set', { stationId: '3999', option: 'driver', value: 'me' }],
  ['field', 'payments/late', { second: 5 }],
  ['choice', 'calls/trouble', { call: 'addFactoryCollect', trouble: 'refuse' }],
  ['call', 'calls/trouble', { call: 'addFactoryColect', trouble: 'refused' }],
  ['driver', 'members/set', { userId: 29999, points: 1, growth: 1 }],
])('the desk refuses a %s that it doesn’t know, and changes nothing', async (_, path, input) => {
  // Read before the switch is sent, as the reference for the last check.
  const before = await state()
  // The body begins with a brace, so the desk reads it as JSON and turns each value into a string:
  // 5 arrives as '5'.
  const answer = await sandbox.request(`/sandbox/${path}`, { method: 'POST', body: JSON.stringify(input) })
  // The desk answers 400 only for a `WrongInput`; a switch that fails in some other way gives
  // another status and fails the test.
  expect([answer.status, await answer.json()]).toEqual([400, { error: expect.any(String) }])
  expect(await state()).toBe(before)
})
