/*
 * Checks what each order status leads to after payment. judgeStart answers with a word while the
 * start is still open and with a function once the wait is over, so the tests call that function
 * and then look at the page stack or at the dialogs' store. Both outlive a single test, which is
 * why they are set back before each one.
 */
import { beforeEach, expect, it } from 'vitest'
import type { WashOrderDetail } from '@/api/washOrders'
import { dialogs } from '@/platform/dialogs'
import { getCurrentPages, startPageStack } from '@/platform/pageStack'
import { judgeStart } from './followStart'

const order = (orderStatus: number) =>
  ({ orderId: 9, orderStatus, orderContent: '[{"modeId":560}]' }) as WashOrderDetail

beforeEach(() => {
  startPageStack()
  dialogs.setState({ modals: [] })
})

// The limit is 12 000 ms: 11 seconds after payment the order still waits, and at 13 seconds (11
// 000 + 2000) it gets a function instead. Without `paidSince` the payment counts as made just now.
it('gives the machine twelve seconds to start', () => {
  const paid = { paidSince: Date.now() - 11_000 }
  expect(judgeStart(order(1000), {}, '3001')).toBe('unpaid')
  expect(judgeStart(order(2000), {}, '3001')).toBe('waiting')
  expect(judgeStart(order(2000), paid, '3001')).toBe('waiting')
  expect(judgeStart(order(2000), { paidSince: paid.paidSince - 2000 }, '3001')).toBeTypeOf('function')
})

it.each([
  { status: 2000, opens: '/subPackageAutowash/pages/washA0Error/index?orderId=9&deviceNo=3001' },
  { status: 2001, opens: '/subPackageAutowash/pages/washA0Serve3/index?orderId=9&deviceNo=3001&modeId=560' },
  { status: 5000, opens: '/subPackageOrder/pages/complete/index?orderId=9' },
])('an order with status $status opens $opens', ({ status, opens }) => {
  // A `paidSince` of 1 lies in 1970, so the time to start is long over for status 2000; the other
  // two statuses don't look at it.
  const end = judgeStart(order(status), { paidSince: 1 }, '3001')
  if (typeof end === 'function') end()
  expect(getCurrentPages().at(-1)?.address).toBe(opens)
})

it.each([
  { status: 3000, text: '洗车机启动失败，洗车费用正在退还，请重新扫码尝试。' },
  { status: 4001, text: '洗车机启动失败，洗车费用已退还至您的账户，请重新扫码尝试。' },
  { status: 6000, text: '订单已关闭，请重新下单' },
])('an order with status $status ends with a notice', ({ status, text }) => {
  const end = judgeStart(order(status), {}, '3001')
  if (typeof end === 'function') end()
  // The whole list is compared, so a second modal would fail the test as well.
  expect(dialogs.getState().modals.map(({ content }) => content)).toEqual([text])
})

it('lets a driver who comes back after the wash order another one', () => {
  const pages = getCurrentPages()
  const end = judgeStart(order(5000), { recalled: true }, '3001')
  if (typeof end === 'function') end()
  expect(getCurrentPages()).toBe(pages)
})
