/*
 * Checks with fake time and a stubbed fetch that the time limit counts from the last bytes, not
 * from the start of the request.
 */
import { expect, test, vi } from 'vitest'
import { fetchAndImport } from './appFiles'

test('a file that comes slowly is waited for as long as it comes', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', async (_: string, { signal }: RequestInit) => {
    const body = new ReadableStream({
      start(line) {
        signal?.addEventListener('abort', () => line.error(signal.reason))
        // The longest gap is 6 seconds, under the limit of 8, although the whole file takes 19.
        for (const seconds of [6, 12, 18]) setTimeout(() => line.enqueue(new Uint8Array(1000)), seconds * 1000)
        setTimeout(() => line.close(), 19_000)
      },
    })
    return new Response(body)
  })
  const page = fetchAndImport(async () => 'page', ['assets/map.js'])
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await page).toBe('page')
})
