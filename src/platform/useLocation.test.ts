/*
 * Mounts the hook while storage is empty, then stores a position from outside and expects the
 * mounted hook to swap the fallback centre for it.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { MAP_CENTER_LATLNG } from '@/constants/app'
import { rememberPosition, useLocation } from './useLocation'

test('a page that opened before anybody knew the position takes the one that another page finds', () => {
  localStorage.clear()
  const { result } = renderHook(useLocation)
  expect(result.current).toEqual([MAP_CENTER_LATLNG, expect.any(Function), false])
  act(() => rememberPosition(30.2, 120.2))
  expect(result.current).toEqual([{ lat: 30.2, lng: 120.2 }, expect.any(Function), true])
})
