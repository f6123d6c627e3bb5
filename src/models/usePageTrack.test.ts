/*
 * Checks which parts of the report belong to the opening and which to the closing of a page. The
 * source page stays "home" although the props change later, the user is the one who logged in
 * meanwhile, and nothing is sent before the unmount.
 */
import { renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { answerCalls } from '../../tests/support/answers'
import { usePageTrack } from './usePageTrack'

it('reports the stay of the page as it opened, under the user who closes it', () => {
  vi.useFakeTimers()
  const calls = answerCalls({ saveData: { code: 200 } })
  const { rerender, unmount } = renderHook(usePageTrack, {
    initialProps: { pointNameEn: 'mail/index', sourcePageNameEn: 'home', userId: 0 },
  })
  vi.advanceTimersByTime(3000)
  rerender({ pointNameEn: 'mail/index', sourcePageNameEn: 'login', userId: 7 })
  expect(calls).toEqual([])
  unmount()
  const stay = { pointNameEn: 'mail/index', sourcePageNameEn: 'home', userId: '7', stayLength: '3000' }
  expect(calls).toEqual([expect.objectContaining(stay)])
})
