/*
 * Checks on a faked clock how long `remembered` answers from memory, when it asks again and what
 * makes it forget. `find` and its memory are shared by the tests, so `beforeEach` empties the
 * memory and the call count before each of them.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { forgetRemembered, remembered } from './remembered'
import { endSession } from './session'

const SECOND = 1000

const ask = vi.fn(async ({ deviceNo }: { deviceNo: string }) => ({ name: `station of ${deviceNo}` }))
const find = remembered(ask)
const here = { deviceNo: '3301' }

beforeEach(() => {
  vi.useFakeTimers()
  ask.mockClear()
  forgetRemembered()
  // Vitest runs the returned function after the test.
  return () => vi.useRealTimers()
})

it('what was known a moment ago is shown for a minute, while it is asked anew', async () => {
  const first = await find(here)
  await find(here)
  expect(ask).toHaveBeenCalledTimes(1)
  // Six seconds are past the five in which an answer counts as new, but within the minute in which
  // it may be shown.
  vi.advanceTimersByTime(6 * SECOND)
  expect(find.known(here)).toBe(first)
  // `toBe` matters: an equal new answer has to give back the old object.
  expect(await find(here)).toBe(first)
  expect(ask).toHaveBeenCalledTimes(2)
  vi.advanceTimersByTime(61 * SECOND)
  expect(find.known(here)).toBeUndefined()
})

it('the minute begins when the page that shows it is left', async () => {
  await find(here)
  const leave = find.keep(here)
  vi.advanceTimersByTime(600 * SECOND)
  expect(find.known(here)).toBeDefined()
  leave?.()
  vi.advanceTimersByTime(61 * SECOND)
  expect(find.known(here)).toBeUndefined()
})

it('what a page has shown is asked anew for the next one at once', async () => {
  const shown = await find(here)
  // Keeping and leaving at once makes the answer old, though no time has passed.
  find.keep(here)?.()
  expect(find.known(here)).toBe(shown)
  await find(here)
  expect(ask).toHaveBeenCalledTimes(2)
})

it.each([
  ['another machine', () => void find({ deviceNo: '3401' })],
  ['another driver', endSession],
  ['a pull-down', forgetRemembered],
])('%s ends it', async (_, happens) => {
  await find(here)
  happens()
  expect(find.known(here)).toBeUndefined()
  await find(here)
  // The case of another machine adds a call for 3401, which mustn't be counted.
  expect(ask.mock.calls.filter(([{ deviceNo }]) => deviceNo === '3301')).toHaveLength(2)
})

it('a question that has failed is asked again at once, and shows nothing meanwhile', async () => {
  await find(here)
  vi.advanceTimersByTime(6 * SECOND)
  ask.mockRejectedValueOnce('no network')
  await expect(find(here)).rejects.toBe('no network')
  expect(find.known(here)).toBeUndefined()
  expect(await find(here)).toEqual({ name: 'station of 3301' })
})

it('says what has changed', async () => {
  await find(here)
  vi.advanceTimersByTime(6 * SECOND)
  ask.mockResolvedValueOnce({ name: 'closed' })
  expect(await find(here)).toEqual({ name: 'closed' })
  expect(find.known(here)).toEqual({ name: 'closed' })
})
