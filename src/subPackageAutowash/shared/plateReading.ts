import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getFactoryNeedLprApi, getMicroPhotoApi, microRecognitCarInfoApi } from '@/api/plates'

/** Lets the machine's camera read the car's plate; nothing at a station that doesn't look at plates. */
export async function readPlate({ id, factoryDevice }: MachineStation) {
  const needed = await dataOf(getFactoryNeedLprApi({ factoryId: id }))
  const camera = needed && (await dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id })))
  return camera ? (await dataOf(microRecognitCarInfoApi(camera)))?.carPlateNumber : undefined
}
