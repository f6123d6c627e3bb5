/*
 * Checks the text about earned points for a member who lacks 20 points to the next level. Each
 * case overrides only the fields that matter to it, because its values are spread last.
 */
import { expect, it } from 'vitest'
import { earningText } from './earningText'

const member = { currentShowPoint: 100, distancePoint: 20, nextLevelName: '白银级' }
const rise = '，可升白银级，领取升级礼包'

// 35.6 yuan give 35 points and a rise, while exactly 20 points give none. Of a price of 25.8, only
// the real balance of 10.5 counts, which rounds down to 10.
it.each([
  { is: 'a rise to the next level', more: { price: 35.6 }, text: `+35积分${rise}` },
  { is: 'no rise without a point more than is missing', more: { price: 20 }, text: '+20积分' },
  {
    is: 'no rise from the top',
    more: { price: 35.6, member: { ...member, currentShowPoint: 'max' as const } },
    text: '+35积分',
  },
  { is: 'only what the account really holds', more: { price: 25.8, payType: 9005 }, text: '+10积分' },
  { is: 'nothing for less than a yuan', more: { price: 0.99 }, text: undefined },
  { is: 'nothing for partner points', more: { price: 35, payType: 3501 }, text: undefined },
  { is: 'nothing at a partner', more: { price: 35, factoryType: 0 }, text: undefined },
])('an order earns $is', ({ more, text }) =>
  expect(earningText({ member, realRestAmount: 10.5, factoryType: 1, ...more })).toBe(text),
)
