/*
 * Checks which action and text failureView gives for each mix of time left, restart asked and
 * order status. Rows that leave out isPaid count as paid.
 */
import { expect, it } from 'vitest'
import { failureView } from './failureView'

// In the third row the order is still waiting, but with 0 seconds left neither a restart nor a
// wait is offered, so it falls through to the refund text. With isPaid false the same row asks for
// a new scan instead.
it.each([
  { left: 60, asked: false, status: 2000, action: 'restart', says: '请重试启动' },
  { left: 30, asked: true, status: 2000, action: 'wait', says: '正在重新启动' },
  { left: 0, asked: true, status: 2000, action: 'back', says: '将自动退款' },
  { left: 30, asked: true, status: 3000, action: 'back', says: '正在退还' },
  { left: 30, asked: false, status: 4000, action: 'back', says: '已退还' },
  { left: 60, asked: false, status: 2000, isPaid: false, action: 'restart', says: '请重试启动' },
  { left: 0, asked: true, status: 2000, isPaid: false, action: 'back', says: '重新扫码' },
  { left: 30, asked: false, status: 4000, isPaid: false, action: 'back', says: '重新扫码' },
  { left: 60, asked: false, status: undefined, action: 'wait', says: '正在确认' },
  { left: 0, asked: false, status: undefined, action: 'back', says: '在“订单”中查看' },
  { left: 60, asked: false, status: null, action: 'back', says: '重新扫码' },
])(
  'with $left s left, restart asked: $asked, status $status the driver can $action',
  ({ action, says, isPaid = true, ...start }) => {
    const view = failureView({ ...start, isPaid })
    expect(view.action).toBe(action)
    expect(view.line).toContain(says)
    // nobody reads of a refund for an order that cost nothing, can't be found or can't be read
    if (!isPaid || start.status == null) expect(view.line).not.toContain('退')
  },
)
