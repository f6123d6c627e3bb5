import { expect, it } from 'vitest'
import { failureView } from './failureView'

it.each([
  { left: 60, asked: false, status: undefined, action: 'restart', says: '请重试启动' },
  { left: 30, asked: true, status: 2000, action: 'wait', says: '正在重新启动' },
  { left: 0, asked: true, status: 2000, action: 'back', says: '将自动退款' },
  { left: 30, asked: true, status: 3000, action: 'back', says: '正在退还' },
  { left: 30, asked: false, status: 4000, action: 'back', says: '已退还' },
])('with $left s left, restart asked: $asked, status $status the driver can $action', ({ action, says, ...start }) => {
  const view = failureView(start)
  expect(view.action).toBe(action)
  expect(view.line).toContain(says)
})
