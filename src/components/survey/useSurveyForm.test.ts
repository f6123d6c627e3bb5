/*
 * Makes sure that a tag id arriving as text asks for a reason just like a numeric one; the casts
 * let the string pass the number type.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { SurveySource } from '@/api/survey'
import { useSurveyForm } from './useSurveyForm'

test.each([58, '58'])('whoever chooses "其他" is asked for a reason, also when its id comes as %j', id => {
  const place = { source: SurveySource.wayToStation, sourceDetail: '101' }
  const { result } = renderHook(() => useSurveyForm(place, [{ tagId: id as number, tagName: '其他' }], () => {}))
  act(() => result.current.toggle(id as number))
  expect(result.current.needsReason).toBe(true)
})
