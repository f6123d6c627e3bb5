/*
 * Follows coupons from the shape the service sends to what they do in an order. Small helpers
 * build groups that pass through couponGroup and transformCouponList before the discount or the
 * modes are checked. The tests of fit and of the default choice build order coupons directly and
 * skip that conversion.
 */
import { expect, it } from 'vitest'
import { couponGroup, type SentCouponGroup } from '@/api/couponGroups'
import { type Coupon, coupon as read } from '@/api/coupons'
import type { OrderCoupon } from '@/models/orderCoupon'
import { getMicroCouponDiscountPrice } from './couponDiscount'
import { getCouponFucMicro } from './couponFit'
import { getMicroTargetCoupon } from './defaultCoupon'
import { transformCouponList } from './orderCoupons'

const station = { id: 101, factoryDevice: { factoryBrief: 0 } }
/**
 * What ticketParam1 holds depends on ticketType: yuan for '20', a share for '30', a fixed price
 * for '50'. Fields in `more` are spread last, so they add to the ticket or replace its defaults.
 */
const own = (ticketType: string, ticketParam1: string, more = {}): SentCouponGroup => ({
  payType: 2008,
  coupon: [{ ticketId: ticketType, ticketType, ticketParam1, usableStatus: 1, ...more }],
})
/**
 * These coupons arrive with differently named fields, and the kind stands in f_dpromotion_mode.
 */
const older = (kind: string, value: string): SentCouponGroup => ({
  payType: 2501,
  coupon: [{ f_ticket_id: 9, f_dpromotion_mode: kind, f_ticket_set_param1: value, usableStatus: 1 }],
})
const partner = (ticket: object, payType = 2512): SentCouponGroup => ({
  payType,
  typeName: '加油站',
  coupon: [{ id: 'QR1', use: 1, ...ticket }],
})

// All cases start from 12.5 yuan. A quarter of it is 3.125, which rounds to 3.13; a fixed price of
// 9.9 leaves 2.6 off; 15 yuan off is cut to the 12.5 that the wash costs.
it.each([
  { kind: '8 yuan off', group: own('20', '8'), discount: 8 },
  { kind: 'the second parameter off', group: own('10', '30', { ticketParam2: '6' }), discount: 6 },
  { kind: 'a quarter off, half a cent up', group: own('30', '0.25'), discount: 3.13 },
  { kind: 'a free wash', group: own('40', ''), discount: 12.5 },
  { kind: 'a fixed price', group: own('50', '9.9'), discount: 2.6 },
  { kind: 'a fixed price above the price', group: own('50', '20'), discount: 0 },
  { kind: 'an upgrade', group: own('60', '3'), discount: 0 },
  { kind: 'an older coupon of 15 yuan', group: older('20', '15'), discount: 12.5 },
  { kind: "a partner's money", group: partner({ money: '5' }), discount: 5 },
  { kind: "a partner's free wash", group: partner({ money: 0, discountType: 2 }), discount: 12.5 },
  { kind: "a partner's fixed price", group: partner({ money: '9.9', discountType: '2' }), discount: 2.6 },
])('takes $kind off 12.5 yuan', ({ group, discount }) => {
  const [coupon] = transformCouponList([couponGroup(group)], station)
  expect(getMicroCouponDiscountPrice(12.5, coupon)).toBe(discount)
})

// The three stations take different paths: factoryBrief 0 gives two modes, factoryBrief 3 gives
// one, and 7545 has an entry of its own that wins over its factoryBrief of 3.
it.each([
  { of: 'an ordinary station', at: station, modes: ['XN000200', 'XN000201'] },
  {
    of: 'a station with an amount agreed',
    at: { id: 1, factoryDevice: { factoryBrief: 3 } },
    modes: ['XN000138'],
  },
  {
    of: 'a station with fast washes only',
    at: { id: 7545, factoryDevice: { factoryBrief: 3 } },
    modes: ['XN000200'],
  },
])("a partner's coupon pays for the modes of $of", ({ at, modes }) => {
  expect(transformCouponList([couponGroup(partner({}))], at)[0]).toMatchObject({
    modes,
    typeName: '加油站专用',
    isUsable: true,
  })
})

const NORMAL = { carWashModeCode: 'XN000201' }
const FAST = { carWashModeCode: 'XN000200' }
const upgradeTo = (mode: string) => ({ kind: 'upgrade', mode }) as const

it.each<{ fit: string; coupon: Partial<Coupon>; usable: boolean }>([
  { fit: 'every mode', coupon: {}, usable: true },
  { fit: 'every mode by name', coupon: { modes: ['XN000138'] }, usable: true },
  { fit: 'this mode among others', coupon: { modes: ['XN000201', 'XN000202'] }, usable: true },
  { fit: 'another mode', coupon: { modes: ['XN000202'] }, usable: false },
  { fit: 'an upgrade to a mode on sale', coupon: { worth: upgradeTo('XN000200') }, usable: true },
  { fit: 'an upgrade to no mode on sale', coupon: { worth: upgradeTo('XN000202') }, usable: false },
  { fit: 'every mode, but not this order', coupon: { isUsable: false }, usable: false },
  { fit: 'every mode, without a word about this order', coupon: { isUsable: undefined }, usable: true },
])('a coupon for $fit can be used: $usable', ({ coupon, usable }) => {
  // The case's fields are spread last, so an explicit `isUsable: undefined` really replaces the
  // value that was read.
  const offered = { payType: 2008, ...read({ usableStatus: 1 }), ...coupon }
  const { couponsList, effectList } = getCouponFucMicro([offered], NORMAL, [NORMAL, FAST])
  expect(effectList).toHaveLength(usable ? 1 : 0)
  // A coupon that says nothing about its use counts as usable, hence the default of true.
  expect(couponsList[0]?.isUsable ?? true).toBe(usable)
})

it('starts with the largest discount, then with the one that expires first', () => {
  const coupon = (ticketId: string, yuan: number, endTime?: number) =>
    ({ ticketId, worth: { kind: 'off', yuan }, endTime }) as OrderCoupon
  // At 20 yuan three coupons take 8 off. 'soon' ends at 2000, before 'late' at 3000, and 'endless'
  // has no end, which ranks as infinity.
  const coupons = [coupon('small', 5, 1), coupon('endless', 8), coupon('late', 8, 3000), coupon('soon', 8, 2000)]
  expect(getMicroTargetCoupon(20, coupons)?.ticketId).toBe('soon')
  // At 4 yuan every discount is cut to 4, so the end time alone decides and 'small', ending at 1,
  // wins.
  expect(getMicroTargetCoupon(4, coupons)?.ticketId).toBe('small')
  // The pay type matters here: the start is looked at for this type only, so with 2008 the coupon
  // would be chosen a day early.
  const tomorrow = { ...coupon('tomorrow', 20), payType: 2501, startTime: Date.now() + 86_400_000 }
  expect(getMicroTargetCoupon(20, [tomorrow])).toBeUndefined()
})
