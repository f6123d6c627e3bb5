/*
 * Works out what the button for the next step says and does from the login, the price and the
 * machine. The first thing in the way decides, and a result without an action means that the
 * driver can only wait.
 */
import type { PayButton } from '@/buying/discounts/payButton'
import type { GateState } from '@/machine/arrival/useGates'

interface ReadyState {
  /** Undefined while the login runs, and if it fails. */
  signedIn?: boolean
  price: 'loading' | 'missing' | 'known'
  machine: GateState
}

export type NextAction = 'logIn' | 'reload' | 'checkMachine' | 'goOn'

export const UNKNOWN_MACHINE = '设备状态获取失败，点击重试'

export function nextStep({ signedIn, price, machine }: ReadyState): PayButton<NextAction> {
  const text = '下一步'
  // Has to come before the check for a guest, because `!signedIn` would also hold while the login
  // is running.
  if (signedIn === undefined) return { text, reason: '正在登录' }
  if (!signedIn) return { text: '登录后进行下一步', action: 'logIn' }
  if (price === 'missing') return { text, reason: '价格加载失败，点击重新加载', action: 'reload' }
  if (price === 'loading') return { text, reason: '正在读取价格' }
  if (machine === 'unknown') return { text, reason: UNKNOWN_MACHINE, action: 'checkMachine' }
  return machine === 'known' ? { text, action: 'goOn' } : { text, reason: '正在确认设备状态' }
}
