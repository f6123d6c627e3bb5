import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { machineFboxStatusAPI } from '@/api/machines'
import { getStatusCodeByMachineType, type MachineStatus } from '@/machine/state/machineStatus'

type Points = NonNullable<MachineStatus['points']>

/** Nothing when the machine says nothing that can be read now: a box that is offline repeats what it said before. */
export async function readPoints({ factoryDevice, deviceWithTypeVO }: MachineStation) {
  const values = (await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId }))) ?? {}
  if (values.ONLINE === 0 || Object.keys(values).length === 0) return undefined
  return getStatusCodeByMachineType(deviceWithTypeVO?.machineType?.productKey ?? '', values).points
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
