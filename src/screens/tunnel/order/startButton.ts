/*
 * Decides what the single start button says and does. The checks form a ranking in which the first
 * hindrance that applies wins, so moving a line changes what the driver is told. useTunnelOrder.ts
 * asks it again just before buying, which keeps button and purchase under the same rule.
 */
import type { PayButton } from '@/buying/discounts/payButton'
import { MACHINE_CODE as Code } from '@/constants/machine'
import type { MachineStatus } from '@/machine/state/machineStatus'

export interface StartState {
  machine: MachineStatus
  /**
   * Undefined while the login is still under way, false for a guest.
   */
  signedIn?: boolean
  modes: 'loading' | 'missing' | 'ready'
  isPriced: boolean
  ordering: boolean
  obstacle?: string
}

export type StartAction = 'call' | 'logIn' | 'loadModes' | 'choosePayment' | 'start'

const START = '立即启动'
/** Only a hint: the service may still accept the order. */
const BUSY = '洗车机正在服务中，请等待'

export function startButton(state: StartState): PayButton<StartAction> {
  const { machine, signedIn, modes, isPriced, ordering, obstacle } = state
  // Comes first and offers no action, so a running purchase can't be started twice.
  if (ordering) return { text: START, reason: '订单处理中，请稍候' }
  if (machine.statusCode === Code.CODE_ERROR)
    return { text: '拨打服务热线', reason: machine.statusTitle, action: 'call' }
  if (machine.statusCode !== Code.CODE_STOP) return { text: START, reason: machine.statusTitle || '请先停好车' }
  if (signedIn === undefined) return { text: START, reason: '正在登录' }
  if (!signedIn) return { text: START, reason: '登录后下单', action: 'logIn' }
  if (modes === 'missing') return { text: START, reason: '服务模式加载失败', action: 'loadModes' }
  // Unlike the other waiting states this one can be pressed; the driver then gets a message.
  if (modes === 'loading') return { text: START, reason: '正在读取服务模式', action: 'loadModes' }
  if (!isPriced) return { text: START, reason: '正在计算优惠' }
  if (obstacle) return { text: START, reason: obstacle, action: 'choosePayment' }
  return { text: START, reason: machine.isAtWork ? BUSY : undefined, action: 'start' }
}
