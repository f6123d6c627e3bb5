/*
 * Checks that the receipt hook leaves the machine's variant unknown while its lookup fails, and
 * fills it in once a repeated lookup succeeds.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { answerCalls } from '../../tests/support/answers'
import { A0Variant } from './inBay'
import { useReceipt } from './useReceipt'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a lost answer doesn’t turn the receipt of a robot’s wash into another machine’s', async () => {
  vi.useFakeTimers()
  const robot = { code: 200, data: { factoryBusinessA0: { factoryAttributeCode_16: '1' }, factoryDevice: {} } }
  const answers = [() => Promise.reject(new Error('lost')), () => robot]
  answerCalls({
    V2: { code: 200, data: { orderBaseInfo: { factoryNo: '3002' } } },
    getByDeviceNo: () => answers.shift()?.(),
  })
  const { result } = renderHook(() => useReceipt('7'))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  // One of the two prepared answers is used up: a single lookup was made, and lost.
  expect(answers).toHaveLength(1)
  expect(result.current).toMatchObject({ order: { factoryNo: '3002' }, variantKnown: false })
  // 6000 ms in total, past the 5000 ms between lookups, so the second answer is in.
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(result.current).toMatchObject({ variant: A0Variant.robot, variantKnown: true })
})
