import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { trackPageApi } from '@/api/track'
import { usePageTrack } from './usePageTrack'

vi.mock('@/api/track', () => ({ trackPageApi: vi.fn(async () => undefined) }))

it('reports the stay of the page as it opened, under the user who closes it', () => {
  vi.useFakeTimers()
  const { rerender, unmount } = renderHook(usePageTrack, {
    initialProps: { pointNameEn: 'mail/index', sourcePageNameEn: 'home', userId: 0 },
  })
  vi.advanceTimersByTime(3000)
  rerender({ pointNameEn: 'mail/index', sourcePageNameEn: 'login', userId: 7 })
  expect(trackPageApi).not.toHaveBeenCalled()
  unmount()
  const stay = { pointNameEn: 'mail/index', sourcePageNameEn: 'home', userId: 7, stayLength: 3000 }
  expect(trackPageApi).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(stay))
})
