/*
 * Pins `signatureOf` to known digests, then sends a request through a stubbed `fetch` to see what
 * reaches the body. The time is fixed, because the timestamp is part of the signed text.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { updateOperationHabitInfoApi } from './refuelVehicles'
import { signatureOf } from './signature'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const timestamp = 1_700_000_000_000

// For the first case, the signed text is
// "id=123&request_method=GET&request_path=/ext/client/order/getOrderInfo&timestamp=1700000000000&key=ab".
// Any change to the sorting, the separators or the filter changes the digest.
it.each([
  {
    values: 'a number',
    call: { method: 'GET', path: 'order/getOrderInfo', data: { id: 123 } } as const,
    digest: '404C29E18E71451C8250DA01FC703764',
  },
  {
    values: 'a list and Chinese text, but nothing empty, zero or false',
    call: {
      method: 'POST',
      path: 'station/x',
      data: {
        stationId: '7',
        plate: '浙A12345',
        grades: ['92', '95'],
        orderAbortStatus: 1,
        note: '',
        litres: 0,
        full: false,
      },
    } as const,
    digest: 'B8B4DBB418BFE89A6501FFBBE4B70AAE',
  },
])('signs $values', ({ call, digest }) => {
  expect(signatureOf({ ...call, timestamp }, 'ab')).toBe(digest)
})

it('sends empty values with the signature, and absent ones not at all', async () => {
  // Only `Date` is faked, so timers still run as usual and the request can finish without being
  // advanced.
  vi.useFakeTimers({ now: timestamp, toFake: ['Date'] })
  const fetch = vi.fn(async (_url: string, _init: RequestInit) => new Response('{"code":"200"}'))
  vi.stubGlobal('fetch', fetch)

  await updateOperationHabitInfoApi({ plateNumber: '浙A12345', oilProductNum: '', oilAmount: undefined })

  // The empty `oilProductNum` is in the body although the signature skips it; the undefined
  // `oilAmount` was dropped altogether.
  expect(JSON.parse(fetch.mock.calls[0][1].body as string)).toEqual({
    plateNumber: '浙A12345',
    oilProductNum: '',
    sign: '9788B31F2E59CB0108DB946A4E3717FC',
    timestamp,
  })
})
