/*
 * Turns the state of an order into the pay button: its text, the reason that keeps the driver from
 * paying, and what a tap does. Login troubles are dealt with first, then the list of obstacles is
 * searched in order. The total is judged separately, so an amount can be shown while paying is
 * still held back.
 */
import type { PayButton } from '@/buying/discounts/payButton'
import type { GateState } from '@/machine/arrival/useGates'
import { UNKNOWN_MACHINE } from './nextStep'

export interface OrderState {
  /**
   * Undefined while it isn't known whether there is a user; false means a guest.
   */
  signedIn?: boolean
  loginFailed: boolean
  goods: 'loading' | 'missing' | 'ready'
  machine: GateState
  plateRead: boolean
  discountsKnown: boolean
  ordering: boolean
  total: string
  /** The price without discounts, where the button shows it, too. */
  before?: string
}

/** The first one that holds keeps the driver from paying. Those with an action can be tried again by a tap. */
const obstacles: [holds: (state: OrderState) => boolean, reason: string, action?: PayAction][] = [
  [({ ordering }) => ordering, '订单处理中，请稍候'],
  [({ signedIn }) => signedIn === undefined, '正在登录'],
  [({ goods }) => goods === 'loading', '正在读取价格'],
  [({ goods }) => goods === 'missing', '暂无价格，无法下单'],
  [({ plateRead }) => !plateRead, '正在识别车牌'],
  [({ machine }) => machine === 'checking', '正在确认设备状态'],
  [({ machine }) => machine === 'unknown', UNKNOWN_MACHINE, 'checkMachine'],
  [({ discountsKnown }) => !discountsKnown, '正在计算优惠'],
]

/**
 * Gives '--' when there is no price, and undefined as long as the amount may still change. A
 * guest's total is final once the goods are ready, because no plate or discounts are waited for; a
 * signed-in driver's needs both.
 */
export function totalOf({ signedIn, goods, plateRead, discountsKnown, total }: OrderState) {
  if (goods === 'missing') return '--'
  const final = goods === 'ready' && (signedIn === false || (signedIn && plateRead && discountsKnown))
  return final ? total : undefined
}

export type PayAction = 'logInAgain' | 'openLogin' | 'checkMachine' | 'pay'

export function payButton(state: OrderState): PayButton<PayAction> {
  // Comes before the obstacles, where an undefined `signedIn` would read as a login still under
  // way.
  if (state.loginFailed) return { text: '登录失败，点击重试', action: 'logInAgain' }
  if (state.signedIn === false) return { text: '登录后进行下一步', action: 'openLogin' }
  // With no obstacle the stand-by entry has no reason and the action 'pay'. An obstacle without an
  // action yields a reason alone, so a tap has nothing to do.
  const [, reason, action] = obstacles.find(([holds]) => holds(state)) ?? [undefined, undefined, 'pay' as const]
  const total = totalOf(state)
  const text = total === undefined ? '支付' : `支付 ¥${total}`
  // The earlier price is dropped when it equals the total: 12.5 before and 12.5 now shows one
  // amount, 15 before and 12.5 now shows both.
  const before = total === undefined || total === state.before ? undefined : state.before
  return { text, before, reason, action }
}
