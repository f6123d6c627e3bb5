/*
 * Checks the three parts of an extension: its price, the order request built from it, and what a
 * machine offers. The offer cases go through the real request code with only fetch replaced, so
 * they also cover how the answers are parsed.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { extensionRequest, loadExtension, priceExtension } from './extension'

// The stubbed fetch is global and would otherwise leak into the next case.
afterEach(() => vi.unstubAllGlobals())

// A rate of 0 makes the time free, while undefined means full price. For 3 units at 4.9 and a rate
// of 0.8, 14.70 becomes 11.76 and the discount is 2.94.
it.each([
  { rate: undefined, price: 5, count: 2, totalPrice: '10.00', discount: '0.00' },
  { rate: 0.8, price: 5, count: 2, totalPrice: '8.00', discount: '2.00' },
  { rate: 0.8, price: 4.9, count: 3, totalPrice: '11.76', discount: '2.94' },
  { rate: 0, price: 5, count: 1, totalPrice: '0.00', discount: '5.00' },
])('$count units of ¥$price cost ¥$totalPrice at a rate of $rate', ({ rate, price, count, ...expected }) => {
  const offer = { delayUnitDuration: 10, delayUnitPrice: price, discountRate: rate }
  expect(priceExtension(offer, count)).toEqual({ ...expected, totalTime: `${count * 10}.00` })
})

it('orders the minutes and their price in fen', () => {
  const choice = { totalTime: '20.00', totalPrice: '19.99', payType: 1010 }
  const order = extensionRequest({ orderId: '9', deviceNo: '3001', factoryId: 101, ...choice })
  expect(JSON.parse(order.orderContent)).toEqual([
    { count: 1, skuId: '505', delayDuration: '20.00', delayAmount: '1999' },
  ])
  expect(order).toMatchObject({ id: '9', payPrice: '19.99', cashPayCommand: { price: '19.99', type: 1010 } })
})

/**
 * The machine's attribute is JSON inside a string. It only decides whether time is sold: the first
 * case offers 4 yuan from the price answer, not 5.
 */
const sold = '{"delayUnitDuration":"10","delayUnitPrice":"5"}'
it.each([
  {
    attribute: sold,
    price: { delayUnitDuration: 10, delayUnitPrice: '4', delayUnitPriceDiscountRate: '' },
    offer: { delayUnitPrice: 4, discountRate: undefined },
  },
  { attribute: sold, price: null, offer: null },
  { attribute: sold, price: { delayUnitDuration: 10 }, offer: null },
  { attribute: '{"delayUnitDuration":"10","delayUnitPrice":"0"}', offer: false },
  { attribute: 'null', offer: false },
  { attribute: 'soon', offer: false },
])('a machine with $attribute and the price $price offers $offer', async ({ attribute, price, offer }) => {
  // One stub serves both requests and tells them apart by the address.
  vi.stubGlobal('fetch', async (address: string) =>
    Response.json({ code: 200, data: address.includes('Extra') ? price : { washModelExtraAttributive: attribute } }),
  )
  const found = await loadExtension('3001', '9')
  // typeof null is "object" too, so null has to be sent to the exact comparison.
  if (typeof offer === 'object' && offer) expect(found).toMatchObject(offer)
  else expect(found).toBe(offer)
})
