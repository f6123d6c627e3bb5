/*
 * Checks three plain functions behind the running order without rendering anything: which step is
 * shown, where the driver is sent, and how an alarm is read.
 */
import { expect, it, test } from 'vitest'
import { readAlarm } from './alarmTexts'
import type { RunningOrder } from './useRunningOrder'
import { wayOut } from './useWayOut'
import { stepOf } from './washSteps'

/**
 * Active unless a case says otherwise; '0' and 0 both stand for inactive.
 */
const point = (pointName: string, status: string | number = '1') => ({ pointName, status })

// In the first case the first point is inactive and the second has no text, so the third one is
// read.
test.each([
  [
    'the first active one that means something',
    [point('前进预洗', '0'), point('洗车机通电'), point('后退风干2')],
    '三位立体风干',
  ],
  ['nothing without one', [point('洗车机通电'), point('清洗车身程序', 0)], undefined],
])('of the machine’s steps a driver reads %s', (_case, points, text) => {
  expect(stepOf(points)).toBe(text)
})

// An alarm alone keeps the driver on the page; with status 5000 the address depends on whether the
// machine may recover.
test.each([
  ['goes on', { orderStatus: 2001 }, undefined],
  ['stands still for the staff to come', { orderStatus: 2001, isAlarm: true, mayRecover: false }, undefined],
  ['is complete', { orderStatus: 5000 }, '/subPackageOrder/pages/complete/index?orderId=7'],
  [
    'is complete, but its machine waits for the driver',
    { orderStatus: 5000, isAlarm: true, mayRecover: true },
    '/subPackageReset/pages/resetTip/index?orderId=7&deviceNo=3301',
  ],
])('where a driver goes whose wash %s', (_case, order, address) => {
  expect(wayOut({ orderId: 7, factoryNo: '3301', ...order } as RunningOrder)).toBe(address)
})

// The tip is broken JSON: the causes stay empty, while advice and picture are still found.
it('reads an alarm although its tip is no record', () => {
  const alarm = readAlarm({ resetTip: '{"sceneTxt":', prompt: '一$_$请留在车内', refundType: 1, grantResetType: 0 }, 3)
  expect(alarm).toEqual({ picture: 'other_5.jpg', causes: [], advice: '请留在车内', refunded: true })
})
