/*
 * Pins down how the readers forgive careless answers: numbers sent as text, missing fields, broken
 * JSON and refused calls. Most tests go through `wash`, a record that has a field for each of
 * several readers.
 */
import { expect, it } from 'vitest'
import { asSent, code, fen, flag, json, list, maybe, moment, number, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

const wash = record({
  orderId: asSent<Id>,
  orderStatus: code<2000 | 2001>(),
  createDate: moment,
  timeLeft: number,
  isEmergency: flag,
  payPrice: fen,
  car: maybe(record({ plate: text })),
})

it('reads what the service may send for one and the same thing', () => {
  // `payPrice` and `car` are left out, and `toEqual` accepts that they read as undefined.
  const careful = {
    orderId: 7,
    orderStatus: 2000,
    createDate: 1_700_000_000_000,
    timeLeft: 20,
    isEmergency: true,
  } as const
  const careless = {
    orderId: '7',
    orderStatus: '2000',
    createDate: '1700000000000',
    timeLeft: '20',
    isEmergency: 1,
    payPrice: '1990',
    car: null,
    unknown: 'field',
  } as const
  expect(wash(careful)).toEqual(careful)
  // The price comes in fen, so "1990" reads as 19.9. The id stays a text, and the unknown field is
  // gone.
  expect(wash(careless)).toEqual({ ...careful, orderId: '7', payPrice: 19.9 })
})

it.each([null, undefined, '', 'free'])('a price of %o is missing, not 0', sent => expect(number(sent)).toBe(undefined))

// The cast lets a number through that the type doesn't list.
it('an unknown code stays what it is', () => expect(wash({ orderId: 1, orderStatus: 9 as 2000 }).orderStatus).toBe(9))

it.each(['{"sceneTxt":', 'null', '', null, '{"sceneTxt":null}'])('%o says nothing and harms nothing', sent =>
  expect(json(record({ sceneTxt: text }))(sent)).toEqual({ sceneTxt: '' }),
)

it('a list forgives nothing and odd records, but no other answer', () => {
  const read = list(wash)
  // Null gives an empty list, and a null among the records is dropped, which leaves one.
  expect([read(null), read([null, { orderId: 1 }]).length]).toEqual([[], 1])
  // A text in place of the list must throw, or it would pass for an empty list.
  expect(() => read('closed' as never)).toThrow()
})

it('a refusal keeps its envelope and brings no data', async () => {
  const sent: Sent<typeof wash> = { orderId: 1 }
  // The refusal brings data of the wrong kind, which must not reach the caller.
  const ask = reading(
    async (ok: boolean) => ({ code: ok ? 200 : 500, msg: 'no', data: ok ? sent : ('odd' as never) }),
    wash,
  )
  expect((await ask(true)).data?.orderId).toBe(1)
  expect(await ask(false)).toEqual({ code: 500, msg: 'no', data: null })
})
