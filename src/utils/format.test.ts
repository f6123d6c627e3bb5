/*
 * Runs the four formatters over their limits: changes of unit, rounding, and input that is no
 * number.
 */
import { expect, test } from 'vitest'
import { formatClock, formatCountDown, formatDistance, formatDistanceTime } from './format'

// 999.6 m is below the limit of 1000 before it is rounded, hence 1000m. 3599 s are 59.98 minutes,
// which round to 60 and read as one hour.
test.each([
  [formatDistance, 999.6, '1000m'],
  [formatDistance, 1000, '1.0km'],
  [formatDistance, 12345, '12.3km'],
  [formatDistance, '850', '850m'],
  [formatDistance, 'abc', '-'],
  [formatDistance, null, '-'],
  [formatDistanceTime, 10, '1分钟'],
  [formatDistanceTime, 3500, '58分钟'],
  [formatDistanceTime, 3599, '1小时0分钟'],
  [formatDistanceTime, 7199, '2小时0分钟'],
  [formatDistanceTime, 5400, '1小时30分钟'],
  [formatDistanceTime, undefined, '-'],
  [formatClock, 3725, '01:02:05'],
  [formatClock, 360_000, '100:00:00'],
  [formatCountDown, 65, '01:05'],
  [formatCountDown, 4505, '75:05'],
  [formatCountDown, 'abc', '-'],
])('%o writes %s as %s', (format, value, text) => {
  expect(format(value)).toBe(text)
})
