import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import {
  getFactoryNeedLprApi,
  getMicroPhotoApi,
  getUpdatePlateApi,
  microRecognitCarInfoApi,
  type RecognisedCar,
} from '@/api/plates'
import { uploadImg } from '@/api/uploadImg'
import { asset } from '@/constants/files'

const findCamera = ({ factoryDevice }: Pick<MachineStation, 'factoryDevice'>) =>
  dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id }))

/** For a car that has to be known before it is washed: one that wasn't recognised is looked at once more. */
export async function recogniseCar(station: Pick<MachineStation, 'factoryDevice'>) {
  const camera = await findCamera(station)
  if (!camera) return undefined
  const look = () => dataOf(microRecognitCarInfoApi(camera))
  const car = await look().catch(() => null)
  return (car?.carName || car?.carPlateNumber ? car : await look()) ?? undefined
}

/** What the machine's camera sees; nothing without a camera, or at a station that doesn't read plates. */
export async function readCar(station: MachineStation): Promise<RecognisedCar | undefined> {
  const found = findCamera(station)
  // only counts where the camera is to look
  found.catch(() => undefined)
  const camera = (await dataOf(getFactoryNeedLprApi({ factoryId: station.id }))) && (await found)
  return camera ? ((await dataOf(microRecognitCarInfoApi(camera))) ?? undefined) : undefined
}

/** Reads the plate on a photo of the phone. */
export async function readPhoto({ id, factoryDevice }: MachineStation, photo: string) {
  const imgUrl = asset(await uploadImg(photo))
  const car = await dataOf(getUpdatePlateApi({ factoryId: id, factoryDeviceId: factoryDevice.id, imgUrl }))
  if (!car?.carPlateNumber) throw '未识别到车牌，请重新拍照'
  return car.carPlateNumber
}
