/*
 * Puts one answer into `window.earlyAnswers`, as the page's own HTML does, and checks when
 * `takeEarlyAnswer` hands it out: once, in the first ten seconds, and for the stored driver or
 * else the guest. A mocked `performance.now` sets the age of the page.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { settings } from '@/constants/settings'
import { setStorage } from '@/platform/storage'
import { type EarlyAnswers, takeEarlyAnswer } from './earlyAnswers'

const reply = { status: 200, ok: true, text: '{}', lead: 0 }
/**
 * Makes a new map each time, so an answer used up by one expectation is there again for the next.
 */
const ask = (answer: ReturnType<EarlyAnswers['get']>) => {
  window.earlyAnswers = new Map([['/price', answer]])
  return takeEarlyAnswer('/price')
}
// the clock of a test run may be past the page's first seconds
beforeEach(() => void vi.spyOn(performance, 'now').mockReturnValue(9000))
afterEach(() => {
  window.earlyAnswers = undefined
  localStorage.clear()
})

it('a phone that has never logged in takes what was asked for a guest, and nothing else', async () => {
  expect(await ask(Promise.resolve({ ...reply, driver: String(settings.guestUserId) }))).toMatchObject(reply)
  expect(await ask(Promise.resolve({ ...reply, driver: '20001' }))).toBeUndefined()
})

it('what was asked early serves once, soon, and only its own driver', async () => {
  setStorage('w_userid', 20001)
  expect(await ask(Promise.resolve({ ...reply, driver: '20001' }))).toMatchObject(reply)
  // Doesn't go through `ask`, which would put the answer back.
  expect(await takeEarlyAnswer('/price')).toBeUndefined()
  expect(await ask(Promise.resolve({ ...reply, driver: '20002' }))).toBeUndefined()
  expect(await ask(Promise.reject(new Error('lost')))).toBeUndefined()

  // 11,000 ms is past the limit of 10,000, so even an answer without a driver, which would suit
  // anyone, is left unused.
  vi.spyOn(performance, 'now').mockReturnValue(11_000)
  expect(await ask(Promise.resolve(reply))).toBeUndefined()
})
