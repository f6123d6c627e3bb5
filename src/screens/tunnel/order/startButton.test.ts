/*
 * Checks which action and reason `startButton` gives for each hindrance, and which one wins when
 * two meet. The button's text isn't compared.
 */
import { expect, it } from 'vitest'
import { MACHINE_CODE as Code } from '@/constants/machine'
import { type StartState, startButton } from './startButton'

/**
 * Nothing hinders this order. Each case lays its `more` over it, so the result shows the effect of
 * the named change alone.
 */
const ready: StartState = {
  machine: { statusCode: Code.CODE_STOP, statusTitle: '' },
  signedIn: true,
  modes: 'ready',
  isPriced: true,
  ordering: false,
}
const error = { statusCode: Code.CODE_ERROR, statusTitle: '洗车机异常' }
const moving = { statusCode: Code.CODE_CONTINUE, statusTitle: '请继续前行' }

// Two cases combine hindrances to fix their order: an unparked guest is told to drive on, not to
// log in, and a purchase under way outranks a broken machine. An omitted `action` or `reason` is
// expected to be undefined.
it.each<{ is: string; more: Partial<StartState>; action?: string; reason?: string }>([
  { is: 'ready', more: {}, action: 'start' },
  { is: 'in a machine that is out of order', more: { machine: error }, action: 'call', reason: '洗车机异常' },
  { is: 'not parked', more: { machine: moving, signedIn: false }, reason: '请继续前行' },
  {
    is: 'behind another car',
    more: { machine: { ...ready.machine, isAtWork: true } },
    action: 'start',
    reason: '洗车机正在服务中，请等待',
  },
  { is: 'a guest', more: { signedIn: false }, action: 'logIn', reason: '登录后下单' },
  { is: 'without modes', more: { modes: 'missing' }, action: 'loadModes', reason: '服务模式加载失败' },
  { is: 'without a final price', more: { isPriced: false }, reason: '正在计算优惠' },
  { is: 'paying already', more: { ordering: true, machine: error }, reason: '订单处理中，请稍候' },
  {
    is: 'without a way to pay',
    more: { obstacle: '请先选择支付方式' },
    action: 'choosePayment',
    reason: '请先选择支付方式',
  },
])('a driver who is $is: $action', ({ more, action, reason }) => {
  const button = startButton({ ...ready, ...more })
  expect([button.action, button.reason]).toEqual([action, reason])
})
