import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { machineFboxStatusAPI } from '@/api/machines'
import { getStatusCodeByMachineType, type MachineStatus } from '@/machine/state/machineStatus'

type Points = NonNullable<MachineStatus['points']>

/** Nothing when the machine tells nothing that can be read. */
export async function readPoints({ factoryDevice, deviceWithTypeVO }: MachineStation) {
  const values = await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))
  return values ? getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values).points : undefined
}

/** How a machine that was sent to its place is getting on. */
export function judgeHoming({
  homingData,
  waitData,
  warningData,
  stopData,
}: Pick<Points, 'homingData' | 'waitData' | 'warningData' | 'stopData'>) {
  if (homingData === 1) return 'moving'
  return waitData === 1 || (warningData !== 1 && stopData !== 1) ? 'home' : 'stuck'
}

/** No sensor sees a car. */
export const isEmpty = ({ stopAData, stopBData, carBodyData, carWheelData }: Points) =>
  [stopAData, stopBData, carBodyData, carWheelData].every(seen => seen === 0)
