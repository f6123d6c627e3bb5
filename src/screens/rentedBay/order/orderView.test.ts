import { expect, it } from 'vitest'
import type { BayPurchase, IBayOrder } from '@/api/bay'
import { amountsText, usedTime } from './orderView'

const line = (orderPayType: string, washCarPrice?: number, refundAmount?: number) =>
  ({ orderPayType, washCarPrice, refundAmount }) as BayPurchase

it.each([
  { lines: [line('1', 500), line('2', 1500), line('2', 500)], paid: '微信20元、支付宝5元', refunded: '' },
  { lines: [line('2', 1500, 250), line('2', undefined, undefined)], paid: '微信15元', refunded: '微信2.5元' },
  { lines: null, paid: '', refunded: '' },
])('sums up what was paid as "$paid" and what came back as "$refunded"', ({ lines, paid, refunded }) => {
  expect(amountsText(lines, 'washCarPrice')).toBe(paid)
  expect(amountsText(lines, 'refundAmount')).toBe(refunded)
})

it.each([
  ['10:00:00', '0分钟'],
  ['10:00:59', '1分钟'],
  ['10:59:59', '1小时0分钟'],
  ['11:05:30', '1小时6分钟'],
  ['11:59:59', '2小时0分钟'],
])('from 10:00 to %s a bay was used for %s', (end, text) => {
  const at = (time: string) => `2027-01-01 ${time}`
  expect(usedTime({ serviceStartTime: at('10:00:00'), serviceEndTime: at(end) } as IBayOrder)).toBe(text)
})
