/*
 * Checks the texts made from a coupon's worth and the clock parts made from seconds. A share is
 * the part taken off, so 0.7 must read as 3折, and a kind without a text must give no prize at all.
 */
import { expect, test } from 'vitest'
import type { CouponWorth } from '@/api/coupons'
import { clockOf, prizesOf } from './prizes'

test.each<[CouponWorth, string | undefined]>([
  [{ kind: 'price', yuan: 2 }, '2元 夜间2元立洗券 全部模式可用'],
  [{ kind: 'off', yuan: 5 }, '5元 5元夜间洗车抵扣券 全部模式可用'],
  [{ kind: 'share', share: 0.7 }, '3折 3折精洗优惠券 精洗模式可用'],
  [{ kind: 'share', share: 0.85 }, '1.5折 1.5折精洗优惠券 精洗模式可用'],
  [{ kind: 'free' }, undefined],
])('%o reads %s', (worth, text) => {
  // Months count from 0 here, so 4 is May.
  const [prize] = prizesOf({ ticketTemplateDetailVOList: [{ worth }], endTime: new Date(2026, 4, 2).getTime() })
  expect(prize && `${prize.figure}${prize.unit} ${prize.title} ${prize.scope}`).toBe(text)
  // For the row without a text, both sides are undefined.
  expect(prize?.until).toBe(text && '2026/05/02')
})

test.each([
  [3661, '01:01:01'],
  [90_000, '25:00:00'],
  [0, '00:00:00'],
])('%i seconds are left as %s', (seconds, text) => {
  expect(clockOf(seconds).join(':')).toBe(text)
})
