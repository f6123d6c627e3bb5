/*
 * Checks the date helpers with the phone's zone set to New York and the clock frozen at 22:40:05
 * in China, so a result that leaned on the local zone would come out wrong. The hooks set this up
 * before each test and give the real clock and zone back afterwards. Expected moments are written
 * with an explicit offset, so they don't depend on the zone either.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { chinaTime, convertToTimestamp, generateTimeStrings, getDateFormat, simpleTimeToTime } from './dates'

beforeEach(() => {
  vi.stubEnv('TZ', 'America/New_York')
  vi.useFakeTimers({ now: new Date('2024-01-07T22:40:05+08:00') })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test.each([
  ['now for 0', 0, 'Y-M-D H:I:S', '2024-01-07 22:40:05'],
  ["a text without a zone as China's time", '2024-01-05 08:30:00', 'Y/M/D H:I:S', '2024/01/05 08:30:00'],
  ['a day without a time as that day', '2024-01-05', 'YMD H', '20240105 00'],
  ['a moment before 1970', Date.parse('1965-05-20T08:00+08:00'), 'Y-M-D', '1965-05-20'],
  ['weekday and quarter', new Date('2024-12-29T08:00+08:00'), 'W Q', '日 4'],
  ['what is no date as nothing', 'soon', 'Y-M-D', ''],
  ['a missing number as nothing', Number.NaN, 'Y-M-D', ''],
])('a date template reads %s', (_, date, template, text) => {
  expect(getDateFormat(date, template)).toBe(text)
})

test('leading zeros can be left out', () => {
  expect(getDateFormat('2024-01-05', 'Y-M-D', true)).toBe('2024-1-5')
})

test('the hours of a day ahead go on past midnight', () => {
  const hours = generateTimeStrings()
  // The clock stands at 22:40 in China, so the list starts at the full hour 22 and wraps to 00
  // after 23.
  expect(hours.slice(0, 3)).toEqual(['22:00', '23:00', '00:00'])
  expect(hours).toHaveLength(24)
})

// 930 is padded to 0930 before the colon goes in. The number 0 is midnight, while an empty text
// falls back to the current time, 22:40.
test.each([
  [930, '09:30'],
  ['18:00', '18:00'],
  [0, '00:00'],
  ['', '22:40'],
])('the hour %j reads %s', (hour, text) => {
  expect(simpleTimeToTime(hour)).toBe(text)
})

test('a date is the same moment with hyphens and with slashes, and 0 when there is none', () => {
  const dates = ['2024-01-05 08:30:00', '2024/01/05 08:30:00', '', 'soon']
  const moment = Date.parse('2024-01-05T08:30+08:00')
  expect(dates.map(convertToTimestamp)).toEqual([moment, moment, 0, 0])
})

test.each([
  ['2024-01-05 08:30:00', '2024-01-05T08:30+08:00'],
  ['2024/1/5 8:30', '2024-01-05T08:30+08:00'],
  ['2024-01-05T08:30:00.000', '2024-01-05T08:30+08:00'],
  ['2024-01-05', '2024-01-05T00:00+08:00'],
  ['2024-01-05T08:30:00Z', '2024-01-05T08:30Z'],
  ['1704414600000', '2024-01-05T08:30+08:00'],
  [1704414600000, '2024-01-05T08:30+08:00'],
  ['0000-00-00 00:00:00', ''],
  ['', ''],
  [null, ''],
])('the service means the same moment by %j wherever the phone is', (sent, moment) => {
  // An empty expected moment parses to NaN, and toBe accepts NaN as equal to itself.
  expect(chinaTime(sent)).toBe(Date.parse(moment))
})
