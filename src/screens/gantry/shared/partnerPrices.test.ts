/*
 * Checks who pays the oil company's price, what happens where it names none, and how modes are
 * sorted.
 */
import { expect, it } from 'vitest'
import type { Coupon } from '@/api/coupons'
import type { WashMode } from '@/models/washMode'
import { byPrice, withPartnerPrices } from './partnerPrices'

/**
 * An undefined `showPrice` also becomes 16 here, so a mode without one has to replace the whole
 * attribute object.
 */
const mode = (factoryPrice: WashMode['factoryPrice'], showPrice: number | undefined = 16) =>
  ({ id: 1, carWashMode: '', carWashModeCode: '', factoryPrice, washModelExtraAttributive: { showPrice } }) as WashMode

const coupon = { payType: 2512, type: 'BJCNPC', typeName: '', coupons: [{} as Coupon] }

it.each([
  { who: 'nobody of theirs', isCustomer: false, coupons: [], pays: 16, missed: undefined },
  { who: 'a customer with a coupon', isCustomer: true, coupons: [coupon], pays: 16, missed: undefined },
  { who: 'a customer without one', isCustomer: true, coupons: [{ ...coupon, coupons: [] }], pays: 20, missed: 16 },
])('$who pays $pays at the station of an oil company', ({ isCustomer, coupons, pays, missed }) => {
  // The station asks 20 and the company 16: a customer without a coupon pays 20 and sees the 16
  // struck out.
  const [priced] = withPartnerPrices([mode(20)], { isCustomer, coupons })
  expect(priced.factoryPrice).toBe(pays)
  expect(priced.strikesPartnerPrice && priced.partnerPrice).toBe(missed)
})

it('keeps the station’s price where the company names none', () => {
  const nameless = { ...mode(20), washModelExtraAttributive: {} }
  // A missing price and a price of 0 take different fallbacks, but both must end at 20.
  const priced = withPartnerPrices([nameless, mode(20, 0)], { isCustomer: false, coupons: [] })
  expect(priced.map(one => one.factoryPrice)).toEqual([20, 20])
})

it('puts the dearest first', () => {
  // 9 beside 10 would show a comparison as text, which puts 9 first.
  expect(byPrice([mode(9), mode(10), mode(20)]).map(one => one.factoryPrice)).toEqual([20, 10, 9])
})
