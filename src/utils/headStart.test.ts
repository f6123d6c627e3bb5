/*
 * Exercises the single slot of headStart: a take empties it, even when it asks for another key,
 * and an answer older than ten seconds isn't handed out.
 */
import { expect, it, vi } from 'vitest'
import { headStart } from './headStart'

it('an answer that was asked for ahead serves once, soon, and for the same thing only', async () => {
  vi.useFakeTimers()
  const station = headStart<string>()
  station.give(3001, Promise.resolve('江南大道站'))
  // Given as a number and taken as text: both are the same key.
  expect(await station.take('3001')).toBe('江南大道站')
  expect(station.take('3001')).toBeUndefined()

  station.give(3001, Promise.resolve('江南大道站'))
  expect(station.take('3002')).toBeUndefined()

  station.give(3001, Promise.resolve('江南大道站'))
  vi.advanceTimersByTime(11_000)
  expect(station.take('3001')).toBeUndefined()
  vi.useRealTimers()
})
