/*
 * Checks the texts for the sums per wallet and for the time used.
 */
import { expect, it } from 'vitest'
import type { BayPurchase, IBayOrder } from '@/api/bayOrders'
import type { BayWallet } from '@/constants/bays'
import { amountsText, usedTime } from './orderView'

const line = (orderPayType: BayWallet, washCarPrice?: number, refundAmount?: number): BayPurchase => ({
  orderPayType,
  washCarPrice,
  refundAmount,
})

// In the first row 15 and 5 add up to 20, and WeChat is named first although the Alipay line
// leads. A line without amounts counts as zero.
it.each([
  { lines: [line('1', 5), line('2', 15), line('2', 5)], paid: '微信20元、支付宝5元', refunded: '' },
  { lines: [line('2', 9.99, 2.5), line('2')], paid: '微信9.99元', refunded: '微信2.5元' },
  { lines: [], paid: '', refunded: '' },
])('sums up what was paid as "$paid" and what came back as "$refunded"', ({ lines, paid, refunded }) => {
  expect(amountsText(lines, 'washCarPrice')).toBe(paid)
  expect(amountsText(lines, 'refundAmount')).toBe(refunded)
})

// 59 minutes and 59 seconds round up to a full hour, which must not read as 60 minutes.
it.each([
  ['10:00:00', '0分钟'],
  ['10:00:59', '1分钟'],
  ['10:59:59', '1小时0分钟'],
  ['11:05:30', '1小时6分钟'],
  ['11:59:59', '2小时0分钟'],
])('from 10:00 to %s a bay was used for %s', (end, text) => {
  const at = (time: string) => Date.parse(`2027-01-01T${time}`)
  expect(usedTime({ serviceStartTime: at('10:00:00'), serviceEndTime: at(end) } as IBayOrder)).toBe(text)
})
