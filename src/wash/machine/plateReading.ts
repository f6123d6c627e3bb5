import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getFactoryNeedLprApi, getMicroPhotoApi, getUpdatePlateApi, microRecognitCarInfoApi } from '@/api/plates'
import { storedImage, uploadImg } from '@/api/uploadImg'

/** Lets the machine's camera read the car's plate; nothing at a station that doesn't look at plates. */
export async function readPlate({ id, factoryDevice }: MachineStation) {
  const needed = await dataOf(getFactoryNeedLprApi({ factoryId: id }))
  const camera = needed && (await dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id })))
  return camera ? (await dataOf(microRecognitCarInfoApi(camera)))?.carPlateNumber : undefined
}

/** Reads the plate on a photo of the phone. */
export async function readPhoto({ id, factoryDevice }: MachineStation, photo: string) {
  const imgUrl = storedImage(await uploadImg(photo))
  const car = await dataOf(getUpdatePlateApi({ factoryId: id, factoryDeviceId: factoryDevice.id, imgUrl }))
  if (!car?.carPlateNumber) throw '未识别到车牌，请重新拍照'
  return car.carPlateNumber
}
