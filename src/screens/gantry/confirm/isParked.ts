import { dataOf } from '@/api/answer'
import { machineFboxStatusAPI } from '@/api/machines'
import { MACHINE_CODE } from '@/constants/machine'
import { getStatusCodeByMachineType } from '@/machine/state/machineStatus'
import type { StationOfMachine } from '@/models/machineStation'

/** Asks the machine itself, because the page may have been covered and its state may be old. */
export async function isParked({ factoryDevice, deviceWithTypeVO }: StationOfMachine) {
  const values = await dataOf(machineFboxStatusAPI({ id: factoryDevice.deviceId })).catch(() => null)
  if (!values) return false
  const product = deviceWithTypeVO?.machineType?.productKey ?? ''
  return getStatusCodeByMachineType(product, values).statusCode === MACHINE_CODE.CODE_STOP
}
