/*
 * Checks what a driver reads during a wash and where they are sent after it. The pure functions
 * are fed from small tables, whereas useWayOut runs as a rendered hook against fake timers, a
 * stubbed fetch and a page stack of its own.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { WashOrderDetail } from '@/api/washOrders'
import type { enum_micro_order_status as Status } from '@/constants/orders'
import { createPage, pageStack, topPage } from '@/platform/pageStack'
import { readAlarm } from './alarmTexts'
import { reportedStep } from './reportedStep'
import { useWayOut, wayOut } from './useWayOut'

/**
 * Active unless told otherwise, since reportedStep drops only points with status 0.
 */
const point = (pointName: string, status = 1) => ({ pointName, status })

// In the first case 前进预洗 is inactive and 洗车机通电 has no entry in the table, so 后退风干2 decides and
// gives 三位立体风干.
test.each([
  [
    'the first active one that means something',
    [point('前进预洗', 0), point('洗车机通电'), point('后退风干2')],
    '三位立体风干',
  ],
  ['nothing without one', [point('洗车机通电'), point('清洗车身程序', 0)], undefined],
])('of the machine’s steps a driver reads %s', (_case, points, text) => {
  expect(reportedStep(points)).toBe(text)
})

// For mayRecover, undefined means not known yet and false means a known no. This is why the
// complete order with an alarm stays on the page in the fourth case and gets its receipt in the
// fifth.
test.each([
  ['goes on', 2001, false, undefined, undefined],
  ['stands still for the staff to come', 2001, true, false, undefined],
  ['is complete', 5000, false, undefined, '/subPackageOrder/pages/complete/index?orderId=7'],
  ['is complete, with an alarm of which more is to be said', 5000, true, undefined, undefined],
  [
    'is complete, and the staff sees to its alarm',
    5000,
    true,
    false,
    '/subPackageOrder/pages/complete/index?orderId=7',
  ],
  [
    'is complete, but its machine waits for the driver',
    5000,
    true,
    true,
    '/subPackageReset/pages/resetTip/index?orderId=7&deviceNo=3301',
  ],
])('where a driver goes whose wash %s', (_case, orderStatus, isAlarm, mayRecover, address) => {
  expect(wayOut({ orderId: 7, factoryNo: '3301', orderStatus: orderStatus as Status, isAlarm }, mayRecover)).toBe(
    address,
  )
})

// Every request is refused here. useMayRecover throws on the first two refusals and takes the
// third as a no, which opens the way to the receipt. Ten seconds leave room for three reads, two
// seconds apart.
test('a driver gets the receipt although the service won’t say whether the machine waits for them', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', async () => Response.json({ code: 500, msg: '系统繁忙' }))
  pageStack.setState({ pages: [createPage('/subPackageOrder/pages/index?orderId=7')] })
  const order = { orderId: 7, factoryNo: '3301', orderStatus: 5000, isAlarm: true } as unknown as WashOrderDetail
  renderHook(() => useWayOut(order))
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  expect(topPage()?.path).toBe('/subPackageOrder/pages/complete/index')
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

// Station 3 has no alarmPic and falls back to other_5.jpg. Splitting the empty sceneTxt gives one
// empty string, which the filter removes, and the advice is the part of the prompt after $_$.
test('an alarm without a tip still brings its advice', () => {
  const resetTip = { sceneTxt: '' }
  const alarm = readAlarm({ name: '', resetTip, prompt: '一$_$请留在车内', refundType: 1, grantResetType: 0 }, 3)
  expect(alarm).toEqual({ picture: 'other_5.jpg', causes: [], advice: '请留在车内', refunded: true })
})
