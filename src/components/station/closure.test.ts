/*
 * Runs stationClosure over a table of station states and opening infos while the clock stands
 * still, and compares each result with the expected closure or with undefined.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { enum_status, enum_work_status } from '@/constants/station'
import { stationClosure } from './closure'

afterEach(() => void vi.useRealTimers())

const state = (status: enum_status, workStatus: enum_work_status) => ({ status, workStatus })
const open = state(2000, 0)
const notice = { homeTip: '保养到 18:00' }

test.each([
  ['about to open', state(1000, 20), undefined, { kind: 'soon' }],
  ['in maintenance', state(2000, 3), {}, { kind: 'stopped' }],
  ['closed for good', state(3000, 0), undefined, { kind: 'stopped' }],
  ['with a notice', open, { shutDownInfo: notice }, { kind: 'stopped', tip: notice.homeTip }],
  ['in its hours', open, { openTimeList: [{ startTime: '08:00', endTime: '20:00' }] }, undefined],
  ['before its hours', open, { openTimeList: [{ startTime: '10:00', endTime: '20:00' }] }, { kind: 'resting' }],
  ['without an answer', open, undefined, undefined],
])('a station %s', (_, station, info, closure) => {
  // 09:00 lies inside 08:00 to 20:00 but before 10:00, which is what tells the two rows with hours
  // apart.
  vi.useFakeTimers({ now: new Date('2027-01-01T09:00+08:00') })
  // toEqual skips undefined properties, so a closure whose tip is undefined still equals one
  // without a tip.
  expect(stationClosure(station, info)).toEqual(closure)
})
