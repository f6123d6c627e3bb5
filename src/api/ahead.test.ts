/*
 * Checks the two ways to save a request: asking before a page needs the answer, and sharing one
 * answer among parts that ask together. The counted calls of the mock show when a real request was
 * made.
 */
import { expect, it, vi } from 'vitest'
import { askableAhead, sharedOnItsWay } from './ahead'
import { endSession } from './session'

const prices = () => vi.fn(async ({ deviceNo }: { deviceNo: string }) => `price at ${deviceNo}`)

it('what was asked ahead serves the same driver once', async () => {
  const ask = prices()
  const endpoint = askableAhead(ask)
  endpoint.ahead({ deviceNo: '3001' })
  expect(await endpoint({ deviceNo: '3001' })).toBe('price at 3001')
  expect(ask).toHaveBeenCalledTimes(1)
  await endpoint({ deviceNo: '3001' })
  expect(ask).toHaveBeenCalledTimes(2)

  // The third call is the one asked ahead. Ending the session makes its answer unusable, so the
  // endpoint must ask again: four in all.
  endpoint.ahead({ deviceNo: '3001' })
  endSession()
  await endpoint({ deviceNo: '3001' })
  expect(ask).toHaveBeenCalledTimes(4)
})

it('an answer is shared only while it is on its way, and only for the same question', async () => {
  const ask = prices()
  const endpoint = sharedOnItsWay(ask)
  // Three questions, but two devices, hence two calls. Once they are answered nothing is shared,
  // and the next question is the third call.
  const answers = ['3001', '3001', '3002'].map(deviceNo => endpoint({ deviceNo }))
  expect(await Promise.all(answers)).toEqual(['price at 3001', 'price at 3001', 'price at 3002'])
  expect(ask).toHaveBeenCalledTimes(2)
  await endpoint({ deviceNo: '3001' })
  expect(ask).toHaveBeenCalledTimes(3)
})
