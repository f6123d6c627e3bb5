/*
 * Checks the texts made from coupon templates and the clock parts made from seconds. Types and
 * amounts come as numbers in some rows and as text in others, and both must read the same.
 */
import { expect, test } from 'vitest'
import { clockOf, prizesOf } from './prizes'

test.each([
  [{ ticketType: '50', ticketParam1: 2 }, '2元 夜间2元立洗券 全部模式可用'],
  [{ ticketType: 20, ticketParam1: '5' }, '5元 5元夜间洗车抵扣券 全部模式可用'],
  [{ ticketType: '30', ticketParam1: 0.7 }, '3折 3折精洗优惠券 精洗模式可用'],
  [{ ticketType: '30', ticketParam1: 0.85 }, '1.5折 1.5折精洗优惠券 精洗模式可用'],
  [{ ticketType: '10' }, undefined],
])('%o reads %s', (template, text) => {
  // The end is a text with a time of day, of which only the date may remain.
  const [prize] = prizesOf({ ticketTemplateDetailVOList: [template], endTime: '2026-05-02 23:59:59' })
  expect(prize && `${prize.figure}${prize.unit} ${prize.title} ${prize.scope}`).toBe(text)
  // A type without a text gives no prize, hence no date either.
  expect(prize?.until).toBe(text && '2026/05/02')
})

test.each([
  [3661, '01:01:01'],
  [90_000, '25:00:00'],
  [0, '00:00:00'],
])('%i seconds are left as %s', (seconds, text) => {
  expect(clockOf(seconds).join(':')).toBe(text)
})
