/*
 * Turns the machine's status, the doors and the account into the texts and flags of the start
 * screen. The order of the checks is their rank: frozen account, car not at the stop, open doors.
 * `isReady` is set only when none of them applies.
 */
import { MACHINE_CODE as Code } from '@/constants/machine'
import type { MachineStatus } from '@/machine/state/machineStatus'
import { OpenDoors, openDoorText } from '@/machine/state/useDoorWatch'

interface Parking {
  machine: MachineStatus
  doors: OpenDoors
  isFrozen: boolean
}

export function guideView({ machine, doors, isFrozen }: Parking) {
  if (isFrozen) return { title: '账户异常，暂时无法提供服务', footer: '账户异常，暂时无法提供服务' }
  const { statusCode, statusTitle = '', headerTitle = '', footerTitle = '' } = machine
  // An empty header or footer falls back to the status title, hence `||` instead of `??`.
  if (statusCode !== Code.CODE_STOP)
    return {
      title: headerTitle || statusTitle,
      footer: footerTitle || statusTitle,
      callsService: statusCode === Code.CODE_ERROR,
    }
  if (doors !== OpenDoors.none) return { title: '请关闭车门', footer: openDoorText(doors) }
  return { title: '车已停好', footer: '检测到车已停好,请选择洗车模式', isReady: true }
}
