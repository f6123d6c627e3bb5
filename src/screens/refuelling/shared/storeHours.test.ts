import { expect, it } from 'vitest'
import { businessOf, hoursOf } from './storeHours'

it.each([
  { hours: [600, '2200'], at: '05:59', is: '不在营业时间' },
  { hours: [600, '2200'], at: '06:00', is: '营业中' },
  { hours: [600, '2200'], at: '21:29', is: '营业中' },
  { hours: [600, '2200'], at: '21:30', is: '即将打烊' },
  { hours: [600, '2200'], at: '22:00', is: '不在营业时间' },
  { hours: ['1800', 600], at: '23:50', is: '营业中' },
  { hours: ['1800', 600], at: '05:45', is: '即将打烊' },
  { hours: ['1800', 600], at: '12:00', is: '不在营业时间' },
  { hours: [30, 2359], at: '00:10', is: '不在营业时间' },
  { hours: [0, 2359], at: '00:00', is: '营业中' },
  { hours: [600, 0], at: '12:00', is: undefined },
])('a store open $hours is $is at $at', ({ hours: [start, end], at, is }) => {
  const store = { businessStartTimeSimple: start, businessEndTimeSimple: end }
  expect(businessOf(store, new Date(`2027-01-05T${at}+08:00`))).toBe(is)
})

it('writes hours in full', () =>
  expect(hoursOf({ businessStartTimeSimple: 30, businessEndTimeSimple: '2200' })).toEqual({
    startTime: '00:30',
    endTime: '22:00',
  }))
