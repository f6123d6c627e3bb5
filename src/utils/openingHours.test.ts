/*
 * Checks how opening entries become display rows and when a station counts as closed. The moments
 * carry China's offset, so the zone of the computer that runs the tests doesn't matter.
 */
import { expect, test } from 'vitest'
import { isOutsideHours, openingRows } from './openingHours'

const daily = { startTime: '08:00', endTime: '20:00' }
/**
 * Friday 18:00 to Saturday 02:00, as the end lies before the start.
 */
const late = { week: '5', startTime: '18:00', endTime: '02:00' }

test('hours read as people say them, days with the same times in one row', () => {
  expect(
    openingRows([
      { week: '1,2,3,4,5', startTime: '13:30', endTime: '21:00' },
      { week: '1,2,3,4,5', startTime: '07:30', endTime: '12:00' },
      { week: '6,7', startTime: '09:00', endTime: '01:00' },
    ]),
  ).toEqual([
    { days: '周一至周五', times: ['07:30-12:00', '13:30-21:00'] },
    { days: '周六、周日', times: ['09:00-次日01:00'] },
  ])
  // An entry without a week holds every day and gets no day name; 24:00 is a valid end.
  expect(openingRows([{ startTime: '00:00', endTime: '24:00' }])).toEqual([{ days: '', times: ['24小时'] }])
})

// 1 January 2027 is a Friday
test.each([
  ['before opening', [daily], '2027-01-01T07:59', true],
  ['at opening', [daily], '2027-01-01T08:00', false],
  ['at closing', [daily], '2027-01-01T20:00', true],
  ['past midnight of an open night', [late], '2027-01-02T01:30', false],
  ['past midnight of any other night', [late], '2027-01-01T01:30', true],
  ['in a break', [daily, { startTime: '21:00', endTime: '23:00' }], '2027-01-01T20:30', true],
  [
    'with entries that nobody can read',
    [{ from: 8 }, null, { startTime: '8 Uhr', endTime: '' }, { ...daily, week: '周五' }],
    '2027-01-01T03:00',
    false,
  ],
  ['without hours', null, '2027-01-01T03:00', false],
])('%s', (_, entries, moment, rests) => {
  // In the row with unreadable entries all four are dropped, for missing times, null, a time that
  // isn't HH:MM and a weekday that isn't a number. With none left the station counts as open.
  expect(isOutsideHours(entries, new Date(`${moment}+08:00`))).toBe(rests)
})
