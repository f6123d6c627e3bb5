import type { MachinePoints } from '@/api/machines'
import { MACHINE_CODE as Code, MACHINE_GUIDE_STEP as Step } from '@/constants/machine'
import { getStatusCodeByMachineType, type MachineStatus } from './machineStatus'

/** In milliseconds: how long the driver waits for a machine that has gone offline. */
const PATIENCE = 60_000

export interface Connection {
  /** What the machine reported when it was last online. */
  status: MachineStatus
  /** The machine is offline, and the driver waits for it until this time. */
  waitsUntil?: number
  isMissing?: boolean
}

export const CONNECTING: Connection = {
  status: { statusCode: Code.CODE_DEFAULT, statusTitle: '正在连接洗车机...' },
}

function decode(productKey: string, values: MachinePoints) {
  try {
    return getStatusCodeByMachineType(productKey, values)
  } catch {
    // the app doesn't know this kind of machine
    return undefined
  }
}

export function hear(
  before: Connection,
  values: MachinePoints | null,
  productKey: string,
  patience = PATIENCE,
): Connection {
  const heard = values && decode(productKey, values)
  if (!heard) return { ...before, isMissing: true }
  if (heard.step !== Step.STEP_ONLINE) {
    const { statusCode = before.status.statusCode, statusTitle = before.status.statusTitle } = heard
    return { status: { ...heard, statusCode, statusTitle } }
  }
  const wasOnline = before.status.step !== undefined
  const waitsUntil = before.waitsUntil ?? Date.now() + (wasOnline ? PATIENCE : patience)
  return { status: before.status, waitsUntil }
}

const broken = (statusTitle: string): MachineStatus => ({ statusCode: Code.CODE_ERROR, statusTitle })

export function tell({ status, waitsUntil, isMissing }: Connection, secondsLeft: number): MachineStatus {
  if (isMissing) return broken('洗车机网络不佳，请等待或联系客服')
  if (waitsUntil === undefined) return status
  if (secondsLeft === 0) return broken('洗车机网络不佳，可继续等待或联系客服')
  return { statusCode: Code.CODE_OFFLINE, statusTitle: `洗车机正在连接中，请等待${secondsLeft}s` }
}
