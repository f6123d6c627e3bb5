/*
 * Checks how navigation changes the page stack: repeated taps, the greatest depth, relaunching,
 * going back and web addresses. Each test sets the stack directly and then compares the addresses
 * left in it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { backTo, navigateTo, navigateToWeb, redirectTo, reLaunch } from './navigation'
import { createPage, getCurrentPages, pageStack } from './pageStack'

beforeEach(() => void vi.useFakeTimers())
// The repeat guards outlive a test; running their timers makes them forget the last address, so
// the next test may open it.
afterEach(() => {
  vi.runAllTimers()
  vi.useRealTimers()
})

const open = (...addresses: string[]) => pageStack.setState({ pages: addresses.map(createPage) })
const addresses = () => getCurrentPages().map(({ address }) => address)

it('opens a page once however often it is tapped, until the taps rest for half a second', () => {
  open('/main')
  // The taps come 400 ms apart and each restarts the 500 ms wait, so only the first opens a page.
  for (let tap = 0; tap < 4; tap++) {
    navigateTo('/a?id=1')
    vi.advanceTimersByTime(400)
  }
  navigateTo('/a?id=2')
  // Redirecting has a guard of its own, so this replaces the top page although the address was
  // just opened.
  redirectTo('/a?id=2')
  vi.advanceTimersByTime(500)
  navigateTo('/a?id=2')
  expect(addresses()).toEqual(['/main', '/a?id=1', '/a?id=2', '/a?id=2'])
})

it('keeps at most nine pages', () => {
  open('/main')
  // /8 is the ninth page; from then on the top is replaced, so /9 and /10 take its place in turn.
  for (let page = 1; page < 11; page++) navigateTo(`/${page}`)
  expect(addresses()).toEqual(['/main', '/1', '/2', '/3', '/4', '/5', '/6', '/7', '/10'])
})

it.each([
  { from: ['/main', '/a', '/b'], to: ['/main', '/c'] },
  { from: ['/main'], to: ['/c'] },
])('relaunches from $from to $to', ({ from, to }) => {
  open(...from)
  reLaunch('/c')
  expect(addresses()).toEqual(to)
})

// Only the path is compared, so the page with id=1 is kept although id=2 was asked for.
it.each([
  { from: ['/main', '/a?id=1', '/b'], to: ['/main', '/a?id=1'] },
  { from: ['/main', '/b'], to: ['/main', '/a?id=2'] },
])('goes back to a page from $from, also after the pages were loaded anew', ({ from, to }) => {
  open(...from)
  backTo('/a?id=2')
  expect(addresses()).toEqual(to)
})

it('hands a web address to the page that shows it without losing any of it', () => {
  open('/main')
  const webUrl = 'https://web.example.com/a.html?b=1&c=二#d'
  navigateToWeb(webUrl, { injectJs: 'x=1&y' })
  expect(getCurrentPages()[1].params).toEqual({ injectJs: 'x=1&y', webUrl })
})
