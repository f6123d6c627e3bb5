/*
 * Checks which wash mode is settled from the modes on sale, the coupons, the driver's choice and
 * payment with partner points.
 */
import { expect, it } from 'vitest'
import type { OrderCoupon } from '@/models/orderCoupon'
import type { WashMode } from '@/models/washMode'
import { settleMode } from './washModes'

const mode = (id: number, carWashModeCode: string, more: Partial<WashMode> = {}) =>
  ({ id, carWashModeCode, carWashMode: '', factoryPrice: 15, ...more }) as WashMode
const fast = mode(1, 'XN000200')
const regular = mode(2, 'XN000201')
const better = mode(3, 'XN000202', { isDefault: true })
const modes = [fast, regular, better]

const coupon = (mode: string, isUsable = true) =>
  ({ payType: 2008, worth: { kind: 'free' }, modes: [mode], isUsable }) as OrderCoupon

// Coupons that pay for nothing lead to the first mode, id 1, and not to the default one, id 3. A
// chosen id may be a string: '1' finds mode 1, while 9 finds nothing and the default applies.
it.each([
  { is: 'the default mode without coupons', coupons: [], id: 3 },
  { is: 'the mode that a coupon pays for', coupons: [coupon('XN000201')], id: 2 },
  { is: 'the best mode that coupons pay for', coupons: [coupon('XN000200'), coupon('XN000202')], id: 3 },
  { is: 'the first mode when no coupon can be used', coupons: [coupon('XN000202', false)], id: 1 },
  { is: "the driver's mode whatever coupons come", coupons: [coupon('XN000202')], chosenId: '1', id: 1 },
  { is: 'another mode when the chosen one is gone', coupons: [], chosenId: 9, id: 3 },
])('orders $is', ({ coupons, chosenId, id }) => expect(settleMode({ modes, coupons, chosenId }).mode?.id).toBe(id))

it('offers one mode to who pays with partner points: the regular one, else the cheapest', () => {
  // The regular mode wins at 25 although another costs 10, and although the coupon is for the fast
  // one. Without it, the mode that has no `showPrice` counts as the dearest, so id 1 wins from
  // second place.
  const priced = [mode(1, 'XN000200', { showPrice: 10 }), mode(2, 'XN000201', { showPrice: 25 }), mode(3, 'XN000202')]
  const pay = (modes: WashMode[]) => settleMode({ modes, coupons: [coupon('XN000200')], paysInPartnerPoints: true })
  expect(pay(priced)).toEqual({ modes: [priced[1]], mode: priced[1] })
  expect(pay([priced[2], priced[0]]).mode?.id).toBe(1)
  expect(pay([])).toEqual({ modes: [], mode: undefined })
})
