/*
 * Counts how often the wrapped function is really asked, for equal and different queries and for
 * two drivers.
 */
import { expect, it, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { sharedOnItsWay } from './sharedOnItsWay'

it('an answer is shared only while it is on its way, and only for the same question', async () => {
  const ask = vi.fn(async ({ deviceNo }: { deviceNo: string }) => `price at ${deviceNo}`)
  const endpoint = sharedOnItsWay(ask)
  const answers = ['3001', '3001', '3002'].map(deviceNo => endpoint({ deviceNo }))
  expect(await Promise.all(answers)).toEqual(['price at 3001', 'price at 3001', 'price at 3002'])
  // Three answers need two calls: the second 3001 joins the first, while 3002 has its own key.
  expect(ask).toHaveBeenCalledTimes(2)
  // The earlier answer for 3001 has arrived and its entry is gone, so this asks a third time.
  await endpoint({ deviceNo: '3001' })
  expect(ask).toHaveBeenCalledTimes(3)
})

it('the next driver gets an answer of their own', async () => {
  const ask = vi.fn(async () => 'order')
  const endpoint = sharedOnItsWay(ask)
  for (const driver of [20001, 20002]) {
    setStorage('w_userid', driver)
    // Not awaited: the first driver's question is still on its way when the second asks the same,
    // so only the driver in the key separates them.
    endpoint({})
  }
  expect(ask).toHaveBeenCalledTimes(2)
})
