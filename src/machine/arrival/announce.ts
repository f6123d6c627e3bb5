import type { MachineStation } from '@/api/machineInfo'
import { startMachineDmonAPI, washorderPrepareAnticollisionAPI } from '@/api/machines'

/** Has the service watch the machine and tell it that a car comes; the driver needn't know whether it does. */
export function announce({ factoryDevice: { deviceNo, boxUid } }: Pick<MachineStation, 'factoryDevice'>) {
  washorderPrepareAnticollisionAPI({ deviceNo }).catch(() => undefined)
  startMachineDmonAPI({ deviceId: boxUid }).catch(() => undefined)
}
