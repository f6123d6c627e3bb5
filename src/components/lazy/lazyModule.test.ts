/*
 * Checks with fake timers that `loadInBackground` tries hanging screens again until they arrive.
 */
import { expect, test, vi } from 'vitest'
import { loadInBackground } from './lazyModule'

test('pages that hung while the phone had no reception are fetched afterwards', async () => {
  vi.useFakeTimers()
  let isOutOfReach = true
  const opened: string[] = []
  const page = (name: string) => ({
    load: () =>
      isOutOfReach
        ? new Promise<never>(() => {})
        : Promise.resolve(() => null).finally(() => {
            opened.push(name)
          }),
  })
  const all = loadInBackground(['order', 'receipt'].map(page))
  // A failed try takes 3 s of waiting and 10 s of rest, so several tries fail within this minute,
  // and the next minute leaves time for both pages.
  await vi.advanceTimersByTimeAsync(60_000)
  isOutOfReach = false
  await vi.advanceTimersByTimeAsync(60_000)
  await all
  expect(opened.sort()).toEqual(['order', 'receipt'])
})
