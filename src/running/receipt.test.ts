/*
 * Checks the figures, texts and pictures that a receipt derives from an order and its payments.
 * Small builders fill in the fields that a case doesn't care about, so each table row holds only
 * what decides its result.
 */
import { expect, test } from 'vitest'
import type { OrderBaseInfo } from '@/api/washOrders'
import { A0Variant } from './inBay'
import { discountsOf, modePicture, modePrice, pointsEarned } from './receipt'

const payment = (payType: number, discountPrice: number) => ({ payType, discountPrice, createTime: 0 })

test('payments of one kind are added up, so that the lines make the total', () => {
  // Types 2008 and 2501 both have 2 as their thousands, so 5.1 and 3.2 add up to a coupon of 8.3.
  // Type 1020 belongs to none of the three kinds and is left out.
  const payments = [payment(1020, 19.9), payment(2008, 5.1), payment(2501, 3.2), payment(3006, 2), payment(6004, 1.8)]
  expect(discountsOf(payments)).toEqual({ coupon: 8.3, points: 2, rights: 1.8 })
  expect(discountsOf([])).toEqual({ coupon: 0, points: 0, rights: 0 })
})

test.each([
  [19.9, 19],
  [1.01, 1],
  [1, 0],
  [0, 0],
])('%d yuan earn %i points', (paid, points) => expect(pointsEarned(paid)).toBe(points))

const order = (item: object, more: Partial<OrderBaseInfo> = {}) =>
  ({ price: 10, orderContent: item, ...more }) as OrderBaseInfo

// In the third row no unit time is given, so 10 minutes are assumed, and a price of 10 for a count
// of 4 makes 2.50. The last row has a renewal price but no renewal, so it shows no second price.
test.each([
  { variant: undefined, order: order({}), shows: ['¥10', undefined] },
  { variant: undefined, order: order({}, { price: undefined }), shows: ['¥--', undefined] },
  { variant: A0Variant.timed, order: order({ count: 4 }), shows: ['10分钟/2.50元', undefined] },
  {
    variant: A0Variant.guided,
    order: order({ count: 15, carWashUnitTime: 5, a0Price: '4' }),
    shows: ['5分钟/4元', '15分钟'],
  },
  {
    variant: A0Variant.robot,
    order: order({ count: 20 }, { a0price: 8, orderRenewal: true, orderRenewalPrice: 2 }),
    shows: ['¥8', '¥2'],
  },
  { variant: A0Variant.robot, order: order({}, { orderRenewalPrice: 2 }), shows: ['¥--', undefined] },
])('a wash of machine kind $variant costs $shows', ({ variant, order, shows }) => {
  const { price, more } = modePrice(order, variant)
  expect([price, more]).toEqual(shows)
})

// The lookup needs the whole text to match: `[333,329]` equals no single key and gets the default
// picture, though it contains 329.
test('the picture follows the goods, whatever other numbers the order holds', () => {
  expect(modePicture(order({ skuId: '329', modeId: 3330 }))).toMatch('/standard_wash_circle.png')
  expect(modePicture(order({ skuId: '330' }))).toMatch('/fast_wash_circle.png')
  expect(modePicture(order({ skuId: '505', a0Price: 333 }))).toMatch('/default_wash_circle.png')
  expect(modePicture(order({ skuId: '333' }), '[333,329]')).toMatch('/default_wash_circle.png')
})
