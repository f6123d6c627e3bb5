/*
 * Checks how an order is judged paid: by its price and payments if they can be read, and as paid
 * if they can't tell. The last test covers the hook, which must stay at unpaid after a failure and
 * ask again.
 */
import { renderHook, waitFor } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { retryFailed } from '@/platform/retries'
import { answerCalls } from '../../tests/support/answers'
import { useWasPaid, wasPaid } from './wasPaid'

afterEach(() => vi.unstubAllGlobals())

/**
 * Each payment gets the same discount of 25, so the cases differ only in price and pay types.
 */
const receipt = (payPrice: number | null, ...payTypes: number[]) => ({
  code: 200,
  data: {
    orderBaseInfo: { payPrice },
    orderPayDetailVOList: payTypes.map(payType => ({ payType, discountPrice: 25 })),
  },
})

test.each([
  { of: 'money', answer: receipt(25, 1020), isPaid: true },
  { of: 'partner points, which the price does not count', answer: receipt(0, 3501), isPaid: true },
  { of: 'a coupon and a right alone', answer: receipt(0, 2008, 6004), isPaid: false },
  { of: 'an unknown price', answer: receipt(null), isPaid: true },
  { of: 'no record', answer: { code: 200, data: null }, isPaid: true },
])('an order of $of was paid: $isPaid', async ({ answer, isPaid }) => {
  answerCalls({ V2: answer })
  expect(await wasPaid(7)).toBe(isPaid)
})

test('an order that may have been free isn’t called paid after a lost answer, but looked up again', async () => {
  const answers = [{ code: 500 }, receipt(0, 3501)]
  const calls = answerCalls({ V2: () => answers.shift() })
  const { result } = renderHook(() => useWasPaid({ orderId: 7, payPrice: 0 }, true))
  await waitFor(() => {
    // waitFor repeats this, so the lookup is retried once its failure has come in.
    retryFailed()
    expect(result.current).toBe(true)
  })
  expect(calls).toHaveLength(2)
})
