/*
 * Checks how priceOrder splits a price between right, coupon and points, and what total and
 * earning remain. Each row is laid over an order that uses points but owns none, so a row names
 * only what differs.
 */
import { expect, it } from 'vitest'
import type { CouponWorth } from '@/api/coupons'
import type { OrderCoupon } from '@/models/orderCoupon'
import { priceOrder } from './orderPrices'

/**
 * A block of 20 points is worth 1 yuan. The steps aren't in order, so the largest that fits must
 * be searched for: 130 points make 120 in whole blocks, the steps 20, 40 and 100 fit, and 100
 * points pay 5 yuan.
 */
const pointRule = { baseNum: 20, payRate: 0.05, payStep: [200, 20, 100, 40] }
const BANK = 2508
const coupon = (worth: CouponWorth) => ({ worth }) as OrderCoupon
const off = (yuan: number) => coupon({ kind: 'off', yuan })
const rights = (discountPrice: number, payType = 6004) => ({ discountPrice, payType })
const order = { usePoint: true, pointRule, points: 0 }

// In the row with a share, the coupon takes 0.2 of the whole 18, not of the 13 that the right
// leaves: 18 - 5 - 3.6 = 9.4. That needs 200 points worth 10, so the total is 0 and the earning is
// 14.4 - 10 = 4.4.
it.each([
  { given: { price: 25, coupon: off(8), points: 130 }, due: 17, total: '12', pointsSpent: 100, earning: 12 },
  {
    given: { price: 18, rights: rights(5), coupon: coupon({ kind: 'share', share: 0.2 }), points: 1000 },
    due: 9.4,
    total: '0',
    pointsSpent: 200,
    earning: 4.4,
  },
  { given: { price: 0.6, points: 500 }, due: 0.6, total: '0', pointsSpent: 20, earning: 0 },
  { given: { price: 12.5, points: 19 }, due: 12.5, total: '12.5', pointsSpent: 0, earning: 12.5 },
  { given: { price: 7.3, points: 1000, usePoint: false }, due: 7.3, total: '7.3', pointsSpent: 100, earning: 7.3 },
  {
    given: { price: 3.6, points: 500, pointRule: { ...pointRule, payStep: [] } },
    due: 3.6,
    total: '0',
    pointsSpent: 80,
    earning: 0,
  },
  { given: { price: 18, rights: rights(0, BANK), rightsType: BANK }, due: 0, total: '0', pointsSpent: 0, earning: 0 },
])('prices $given', ({ given, due, total, pointsSpent, earning }) => {
  expect(priceOrder({ ...order, ...given })).toMatchObject({ due, totalText: total, pointsSpent, earning })
})

it('lets right and coupon together take no more than the price', () => {
  // Together they would take 25 of 18. The right goes first with 15, and the coupon gets the 3
  // that are left.
  const prices = priceOrder({ ...order, price: 18, rights: rights(15), coupon: off(10) })
  expect(prices).toMatchObject({ byRights: 15, byCoupon: 3, total: 0 })
})

it('has no total before the price is known', () => {
  // The unknown price is NaN, which runs through to the total, while the amounts of right, coupon
  // and points fall back to 0.
  const prices = priceOrder({ ...order, rights: rights(5), points: 500 })
  expect(prices).toMatchObject({ byRights: 0, byPoints: 0, totalText: '--', total: Number.NaN })
})
