/*
 * Checks the pay button and the total it shows. The cases start from a state in which the driver
 * can pay and spoil one or two things in it, so each row shows the obstacle that wins and whether
 * the price can be shown meanwhile.
 */
import { expect, it } from 'vitest'
import { type OrderState, payButton, totalOf } from './orderView'

const ready: OrderState = {
  signedIn: true,
  loginFailed: false,
  goods: 'ready',
  machine: 'known',
  plateRead: true,
  discountsKnown: true,
  ordering: false,
  total: '12.5',
}

// The amount follows rules of its own: a machine still being checked leaves ¥12.5 on the button,
// while an unread plate or unknown discounts take it away, since they can change the price.
it.each<{ state: Partial<OrderState>; text: string; reason?: string; action?: string }>([
  { state: {}, text: '支付 ¥12.5', action: 'pay' },
  { state: { ordering: true }, text: '支付 ¥12.5', reason: '订单处理中，请稍候' },
  { state: { signedIn: undefined }, text: '支付', reason: '正在登录' },
  { state: { goods: 'missing' }, text: '支付 ¥--', reason: '暂无价格，无法下单' },
  { state: { plateRead: false, discountsKnown: false }, text: '支付', reason: '正在识别车牌' },
  { state: { machine: 'checking' }, text: '支付 ¥12.5', reason: '正在确认设备状态' },
  // coupons are only read once the machine's state is known
  {
    state: { machine: 'unknown', discountsKnown: false },
    text: '支付',
    reason: '设备状态获取失败，点击重试',
    action: 'checkMachine',
  },
  { state: { discountsKnown: false }, text: '支付', reason: '正在计算优惠' },
])('with $state the button reads "$text", kept back by: $reason', ({ state, text, reason, action }) => {
  // toEqual passes over keys that are undefined, so a row can leave out `reason` or `action`, and
  // `before` needs no mention.
  expect(payButton({ ...ready, ...state })).toEqual({ text, reason, action })
})

it('needs nothing but the login from a guest', () => {
  // Plate and discounts stay unknown for a guest, and neither may turn up as a reason here.
  const guest = { ...ready, signedIn: false, plateRead: false, discountsKnown: false }
  expect(payButton(guest)).toEqual({ text: '登录后进行下一步', action: 'openLogin' })
  // A failed login leaves `signedIn` undefined too, so it must not be taken for one that is still
  // running.
  expect(payButton({ ...ready, signedIn: undefined, loginFailed: true }).action).toBe('logInAgain')
})

it('shows a guest the price without discounts, and a driver no total that may still change', () => {
  expect(totalOf({ ...ready, signedIn: false, plateRead: false, discountsKnown: false })).toBe('12.5')
  expect(totalOf({ ...ready, discountsKnown: false })).toBeUndefined()
  expect(totalOf({ ...ready, signedIn: undefined })).toBeUndefined()
})
