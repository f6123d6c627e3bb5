/*
 * Sends two requests for a machine side by side and swallows their failures, so the caller neither
 * waits nor learns of one.
 */
import type { MachineStation } from '@/api/machineInfo'
import { startMachineDmonAPI, washorderPrepareAnticollisionAPI } from '@/api/machines'

export function announce({ factoryDevice: { deviceNo, boxUid } }: Pick<MachineStation, 'factoryDevice'>) {
  washorderPrepareAnticollisionAPI({ deviceNo }).catch(() => undefined)
  startMachineDmonAPI({ deviceId: boxUid }).catch(() => undefined)
}
