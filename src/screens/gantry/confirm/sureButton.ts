/*
 * Turns the state of the confirm page into the text, reason and action of its button. The checks
 * return early, so their order decides which obstacle the driver is told about first. Only the
 * last line gives 'pay', and `usePayChain` asks for that same action again before it orders.
 */
import type { PayButton } from '@/buying/discounts/payButton'
import { MACHINE_CODE as Code } from '@/constants/machine'
import type { MachineStatus } from '@/machine/state/machineStatus'

export interface SureState {
  machine: MachineStatus
  signedIn?: boolean
  goods: 'loading' | 'missing' | 'ready'
  isPriced: boolean
  /** The camera is still reading the plate, which may belong to an unlimited right. */
  waitsForPlate: boolean
  ordering: boolean
  total: string
  before: string
}

export type SureAction = 'logIn' | 'loadModes' | 'call' | 'pay'

export function sureButton(state: SureState): PayButton<SureAction> {
  const { machine, signedIn, goods, total } = state
  // Undefined means that the login isn't known yet; it falls through to '正在登录'.
  if (signedIn === false) return { text: '登录后查看金额', action: 'logIn' }
  if (goods === 'missing') return { text: '服务模式加载失败，点击重试', action: 'loadModes' }
  if (machine.statusCode === Code.CODE_ERROR)
    return { text: '拨打服务热线', reason: machine.statusTitle, action: 'call' }
  const isPriced = signedIn && goods === 'ready' && state.isPriced
  const text = isPriced ? `支付 ¥${total}` : '支付'
  // Both are texts: '25' against '25' strikes nothing out, '20' against '25' shows the 25.
  const before = isPriced && total !== state.before ? state.before : undefined
  if (state.ordering) return { text, before, reason: '订单处理中，请稍候' }
  if (!isPriced) return { text, reason: signedIn ? '正在计算优惠' : '正在登录' }
  if (state.waitsForPlate) return { text, before, reason: '正在识别车牌' }
  if (machine.statusCode !== Code.CODE_STOP) return { text, before, reason: machine.statusTitle || '请先停好车' }
  return { text, before, action: 'pay' }
}
