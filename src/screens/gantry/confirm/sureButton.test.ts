/*
 * Checks the button for one state that allows paying and for changes to it. Each row is merged
 * over `ready` and names only what differs.
 */
import { expect, it } from 'vitest'
import { type SureState, sureButton } from './sureButton'

/**
 * Nothing here holds the payment back, and 20 instead of 25 leaves a price to strike out.
 */
const ready: SureState = {
  machine: { statusCode: 3 },
  signedIn: true,
  goods: 'ready',
  isPriced: true,
  waitsForPlate: false,
  ordering: false,
  total: '20',
  before: '25',
}

it.each<[string, Partial<SureState>, object]>([
  ['pays', {}, { text: '支付 ¥20', before: '25', action: 'pay' }],
  ['has nothing struck out without discounts', { total: '25' }, { text: '支付 ¥25', action: 'pay' }],
  ['logs a guest in', { signedIn: false }, { text: '登录后查看金额', action: 'logIn' }],
  ['calls service at a broken machine', { machine: { statusCode: -2 } }, { text: '拨打服务热线', action: 'call' }],
  ['waits for the car', { machine: { statusCode: 2 } }, { text: '支付 ¥20', before: '25', reason: '请先停好车' }],
  [
    'waits while an order is under way',
    { ordering: true },
    { text: '支付 ¥20', before: '25', reason: '订单处理中，请稍候' },
  ],
  ['names no price that may still change', { isPriced: false }, { text: '支付', reason: '正在计算优惠' }],
])('%s', (_name, change, button) => {
  // `toEqual` ignores undefined keys, so a row may leave out a `before` or `reason` that is
  // returned as undefined.
  expect(sureButton({ ...ready, ...change })).toEqual(button)
})
