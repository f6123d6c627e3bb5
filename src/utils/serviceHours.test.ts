/*
 * Checks the length of a span of hours, and how the service's settings turn into times, a
 * description and whether the present moment lies inside. The clock is set anew for each moment
 * and given back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { calculateTimeDifference, generateDry } from './serviceHours'

afterEach(() => void vi.useRealTimers())

const hours = (param1: string, param2: string) => ({ type: 4, status: 0, param1, param2 })

// A span past midnight lasts until the next day. Equal times last 00:00 here, although generateDry
// reads them as the whole day.
test.each([
  ['22:00-06:00', '08:00'],
  ['00:00-23:59', '23:59'],
  ['08:00-08:00', '00:00'],
  ['', ''],
])('%s lasts %s', (span, length) => {
  expect(calculateTimeDifference(span)).toBe(length)
})

test.each([
  [
    '22:00',
    '06:00',
    '22:00-次日06:00',
    { '05:00': true, '06:00': true, '12:00': false, '21:59': false, '23:00': true },
  ],
  ['08:00', '18:00', '08:00-18:00', { '07:59': false, '08:00': true, '18:00': true, '18:01': false }],
  ['00:00', '23:59', '全天', { '00:00': true, '23:59': true }],
  ['08:00', '08:00', '全天', { '07:00': true, '08:00': true, '20:00': true }],
])('hours from %s to %s read %s', (start, end, timesDesc, moments) => {
  for (const [time, isRange] of Object.entries(moments)) {
    // Half a minute past, so an end of 18:00 has to include 18:00:30.
    vi.useFakeTimers({ now: new Date(`2024-01-05T${time}:30+08:00`) })
    expect(generateDry([hours(start, end)]), time).toEqual({ times: `${start}-${end}`, isRange, timesDesc })
  }
})

test('the last setting that gives hours in use counts', () => {
  const others = [
    { ...hours('03:00', '04:00'), status: 1 },
    { ...hours('05:00', '06:00'), type: 3 },
  ]
  // The entries with status 1 or type 3 come last and still have to be passed over, so 08:00-18:00
  // wins.
  expect(generateDry([hours('01:00', '02:00'), hours('08:00', '18:00'), ...others]).times).toBe('08:00-18:00')
  expect(generateDry(others)).toEqual({ times: '', isRange: false, timesDesc: '' })
})
