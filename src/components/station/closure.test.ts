import { afterEach, expect, test, vi } from 'vitest'
import { stationClosure } from './closure'

afterEach(() => void vi.useRealTimers())

const open = { status: 2000, workStatus: 0 }
const notice = { homeTip: '保养到 18:00' }

test.each([
  ['about to open', { status: '1000', workStatus: '20' }, undefined, { kind: 'soon' }],
  ['in maintenance', { status: 2000, workStatus: 3 }, { shutDownInfo: null }, { kind: 'stopped' }],
  ['closed for good', { status: 3000, workStatus: 0 }, undefined, { kind: 'stopped' }],
  ['with a notice', open, { shutDownInfo: notice }, { kind: 'stopped', tip: notice.homeTip }],
  ['in its hours', open, { openTimeList: [{ startTime: '08:00', endTime: '20:00' }] }, undefined],
  ['before its hours', open, { openTimeList: [{ startTime: '10:00', endTime: '20:00' }] }, { kind: 'resting' }],
  ['without an answer', open, undefined, undefined],
])('a station %s', (_, station, info, closure) => {
  vi.useFakeTimers({ now: new Date('2027-01-01T09:00+08:00') })
  expect(stationClosure(station, info)).toEqual(closure)
})
