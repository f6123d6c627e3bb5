/*
 * Checks the business state of a store around its opening and closing times, for hours within one
 * day, hours across midnight and an end of 00:00, which counts as not entered.
 */
import { expect, it } from 'vitest'
import { businessOf } from './storeHours'

// The end itself is already closed: at 21:30, half an hour ahead is 22:00, hence 即将打烊.
it.each([
  { hours: ['06:00', '22:00'], at: '05:59', is: '不在营业时间' },
  { hours: ['06:00', '22:00'], at: '06:00', is: '营业中' },
  { hours: ['06:00', '22:00'], at: '21:29', is: '营业中' },
  { hours: ['06:00', '22:00'], at: '21:30', is: '即将打烊' },
  { hours: ['06:00', '22:00'], at: '22:00', is: '不在营业时间' },
  { hours: ['18:00', '06:00'], at: '23:50', is: '营业中' },
  { hours: ['18:00', '06:00'], at: '05:45', is: '即将打烊' },
  { hours: ['18:00', '06:00'], at: '12:00', is: '不在营业时间' },
  { hours: ['00:30', '23:59'], at: '00:10', is: '不在营业时间' },
  { hours: ['00:00', '23:59'], at: '00:00', is: '营业中' },
  { hours: ['06:00', '00:00'], at: '12:00', is: undefined },
])('a store open $hours is $is at $at', ({ hours: [start, end], at, is }) => {
  const store = { businessStartTimeSimple: start, businessEndTimeSimple: end }
  // The fixed offset makes the result independent of the test machine's time zone.
  expect(businessOf(store, new Date(`2027-01-05T${at}+08:00`))).toBe(is)
})
