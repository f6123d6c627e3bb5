/*
 * Picks the button for a driver whose machine failed to start; the first case that fits wins, so a
 * time that has run out outranks the state of the machine.
 */
import type { PayButton } from '@/buying/discounts/payButton'
import { MACHINE_CODE as Code } from '@/constants/machine'
import type { MachineStatus } from '../state/machineStatus'

interface FailedStart {
  machine: MachineStatus
  secondsLeft: number
}

export function failedStartButton({ machine, secondsLeft }: FailedStart): PayButton<'scan' | 'call' | 'restart'> {
  const { statusCode, statusTitle } = machine
  if (secondsLeft === 0) return { text: '扫一扫', action: 'scan' }
  if (statusCode === Code.CODE_ERROR) return { text: '拨打服务热线', action: 'call' }
  if (statusCode === Code.CODE_STOP) return { text: '重新启动', action: 'restart' }
  // This button has a reason in place of an action.
  return { text: '重新启动', reason: statusTitle || '请先停好车' }
}
