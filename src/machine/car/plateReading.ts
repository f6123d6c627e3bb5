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
import { headStart } from '@/utils/headStart'

const findCamera = ({ factoryDevice }: Pick<MachineStation, 'factoryDevice'>) =>
  dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id }))

/** What the machine's camera sees; nothing without a camera. */
async function lookAtCar(station: Pick<MachineStation, 'factoryDevice'>, found = findCamera(station)) {
  const camera = await found
  return camera ? ((await dataOf(microRecognitCarInfoApi(camera))) ?? undefined) : undefined
}

/** The same for a car that is to be known before it is washed: one that wasn't recognised is looked at once more. */
export async function recogniseCar({ factoryDevice }: Pick<MachineStation, 'factoryDevice'>) {
  const camera = await dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id }))
  if (!camera) return undefined
  const look = () => dataOf(microRecognitCarInfoApi(camera))
  const car = await look().catch(() => null)
  return (car?.carName || car?.carPlateNumber ? car : await look()) ?? undefined
}

const early = headStart<RecognisedCar | undefined>()

/** Lets the camera look before there is a page to ask for it. */
export const lookAhead = (station: MachineStation) => early.give(station.id, readCar(station))

/** Lets the machine's camera look at the car, unless it does so already; nothing at a station that doesn't. */
export const readCarOnce = (station: MachineStation) => early.take(station.id) ?? readCar(station)

async function readCar(station: MachineStation): Promise<RecognisedCar | undefined> {
  const camera = findCamera(station)
  // only counts where the camera is to look
  camera.catch(() => undefined)
  return (await dataOf(getFactoryNeedLprApi({ factoryId: station.id }))) ? lookAtCar(station, camera) : undefined
}

/** Reads the plate on a photo of the phone. */
export async function readPhoto({ id, factoryDevice }: MachineStation, photo: string) {
  const imgUrl = asset(await uploadImg(photo))
  const car = await dataOf(getUpdatePlateApi({ factoryId: id, factoryDeviceId: factoryDevice.id, imgUrl }))
  if (!car?.carPlateNumber) throw '未识别到车牌，请重新拍照'
  return car.carPlateNumber
}
