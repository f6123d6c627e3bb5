/*
 * Checks which way to pay is settled for an order, and what keeps a bill from being paid. The
 * first table builds a station from bare config types and sends it through the real
 * `getMicroConfigPayType`, so it covers the list of options together with `settlePayType`. The
 * second table hands plain bills to `payObstacle`.
 */
import { expect, it } from 'vitest'
import { getMicroConfigPayType } from '@/buying/payment/payOptions'
import { payObstacle, settlePayType } from './payType'

const WECHAT = 1020
const ALIPAY = 1010
const BALANCE = 9005
const PARTNER = 3501

const settle = (kinds: number[], more: { restAmount?: number; chosen?: number; point?: number; preset?: null }) => {
  const station = { factoryDeviceTradeConfigs: kinds.map(type => ({ type })) }
  const { restAmount, point } = more
  const partnerPoints = point === undefined ? undefined : { pcitcUserId: 'p1', withoutPwd: 1, point }
  // The price is fixed at 20, so an account with 20 just covers it and one with 19.99 doesn't.
  // `preset` gets through only where a case names it, because null means something else than a
  // missing one.
  return settlePayType({ price: 20, ...more, options: getMicroConfigPayType(station, { restAmount, partnerPoints }) })
}

it.each([
  { is: 'WeChat at first', kinds: [1, 2], more: {}, type: WECHAT },
  { is: 'the account that covers the price', kinds: [1, 2], more: { restAmount: 20 }, type: BALANCE },
  { is: 'no account that is too small', kinds: [1, 2], more: { restAmount: 19.99 }, type: WECHAT },
  {
    is: "the driver's choice, whatever the account holds",
    kinds: [1, 2],
    more: { restAmount: 50, chosen: ALIPAY },
    type: ALIPAY,
  },
  { is: 'nothing that the station does not take', kinds: [2], more: { chosen: WECHAT }, type: undefined },
  {
    is: 'nothing where the driver has to choose, whatever the account holds',
    kinds: [1, 2],
    more: { preset: null, restAmount: 50 },
    type: undefined,
  },
  { is: 'partner points alone', kinds: [1, 2], more: { point: 200, chosen: WECHAT, restAmount: 50 }, type: PARTNER },
  { is: 'no money in place of too few partner points', kinds: [1, 2], more: { point: 150 }, type: undefined },
] as const)('pays by $is', ({ kinds, more, type }) => expect(settle([...kinds], more)).toBe(type))

// The account is compared with the total: 19.99 is too little for 20 but enough for 12. A total of
// 0 needs no way to pay.
it.each([
  { bill: { total: 0 }, obstacle: undefined },
  { bill: { total: 12 }, obstacle: '请先选择支付方式' },
  { bill: { total: 20, payType: BALANCE, restAmount: 19.99 }, obstacle: '余额不足，请选择其它支付方式' },
  { bill: { total: 12, payType: BALANCE, restAmount: 19.99 }, obstacle: undefined },
])('what keeps $bill from being paid: $obstacle', ({ bill, obstacle }) => expect(payObstacle(bill)).toBe(obstacle))
