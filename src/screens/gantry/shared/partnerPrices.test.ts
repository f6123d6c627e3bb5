import { expect, it } from 'vitest'
import type { Coupon } from '@/api/coupons'
import type { WashMode } from '@/models/autowashModel'
import { byPrice, withPartnerPrices } from './partnerPrices'

const mode = (factoryPrice: WashMode['factoryPrice'], washModelExtraAttributive = '{"showPrice":"16"}') =>
  ({ id: 1, carWashMode: '', carWashModeCode: '', factoryPrice, washModelExtraAttributive }) as WashMode

const coupon = { payType: 2512, type: 'BJCNPC', typeName: '', coupons: [{} as Coupon] }

it.each([
  { who: 'nobody of theirs', isCustomer: false, coupons: [], pays: '16', missed: undefined },
  { who: 'a customer with a coupon', isCustomer: true, coupons: [coupon], pays: '16', missed: undefined },
  { who: 'a customer without one', isCustomer: true, coupons: [{ ...coupon, coupons: [] }], pays: 20, missed: '16' },
])('$who pays $pays at the station of an oil company', ({ isCustomer, coupons, pays, missed }) => {
  const [priced] = withPartnerPrices([mode(20)], { isCustomer, coupons })
  expect(priced.factoryPrice).toBe(pays)
  expect(priced.strikesPartnerPrice && priced.partnerPrice).toBe(missed)
})

it.each(['', 'no JSON', '{}', '{"showPrice":0}'])(
  'keeps the station’s price where the company names none: %j',
  extra => {
    expect(withPartnerPrices([mode(20, extra)], { isCustomer: false, coupons: [] })[0].factoryPrice).toBe(20)
  },
)

it('puts the dearest first, whether the price is a number or a text', () => {
  expect(byPrice([mode(10), mode('20.00'), mode(20), mode(9)]).map(one => one.factoryPrice)).toEqual([
    '20.00',
    20,
    10,
    9,
  ])
})
