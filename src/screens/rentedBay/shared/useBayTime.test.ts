/*
 * Checks with a fake clock and the real page stack that the end of the paid time is reported only
 * while the page is shown. The page must be in the stack under the same key that the context
 * provides.
 */
import { act, renderHook } from '@testing-library/react'
import { createElement, type ReactNode } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { IBayOrder } from '@/api/bayOrders'
import { PageContext } from '@/platform/page'
import { createPage, pageStack } from '@/platform/pageStack'
import { useBayTime } from './useBayTime'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-01-01T10:00:00+08:00') })
})
afterEach(() => {
  vi.useRealTimers()
})

it('tells of used up time once the driver is back from the page that covered it', () => {
  const page = createPage('/pages/index/index')
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(PageContext, { value: { key: page.key, params: {}, layer: null } }, children)
  // The order ends in 60 seconds. The 90 seconds that pass below lie beyond that end but well
  // within the 30 minutes of grace, so `onUsedUp` is due and `onOver` is not.
  const order = { washOrderStatus: '2', serviceEndTime: Date.now() + 60_000 } as IBayOrder
  const ends = { onUsedUp: vi.fn(), onOver: vi.fn() }
  pageStack.setState({ pages: [page] })
  const time = renderHook(() => useBayTime(order, ends), { wrapper })
  expect(time.result.current).toBe(60)

  act(() => pageStack.setState({ pages: [page, createPage('/pages/login/login')] }))
  act(() => vi.advanceTimersByTime(90_000))
  expect(ends.onUsedUp).not.toHaveBeenCalled()
  act(() => pageStack.setState({ pages: [page] }))
  expect(ends.onUsedUp).toHaveBeenCalledOnce()
  expect(ends.onOver).not.toHaveBeenCalled()
})
