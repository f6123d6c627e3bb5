import { dataOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import {
  type CameraRecord,
  getFactoryNeedLprApi,
  getMicroPhotoApi,
  getUpdatePlateApi,
  microRecognitCarInfoApi,
} from '@/api/plates'
import { remembered } from '@/api/remembered'
import { uploadImg } from '@/api/uploadImg'
import { asset } from '@/constants/files'

type AtMachine = Pick<MachineStation, 'factoryDevice'>

/** Nothing at a machine without one. */
export const findCamera = ({ factoryDevice }: AtMachine) =>
  dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id }))

const look = (camera: CameraRecord) => dataOf(microRecognitCarInfoApi(camera))

/**
 * The car at the machine, which is to be known before it is washed: one that wasn't recognised is looked at once more.
 * `found` is the camera, where somebody has asked for it.
 */
export async function recogniseCar(machine: AtMachine, found?: CameraRecord | null) {
  const camera = found === undefined ? await findCamera(machine) : found
  if (!camera) return undefined
  const car = await look(camera).catch(() => null)
  if (car?.carName || car?.carPlateNumber) return car
  // what was asked for long before the car stood there may be out of date
  const current = await findCamera(machine)
  return (current && (await look(current))) ?? undefined
}

const lookAtCar = remembered(async ({ id, factoryDevice }: Pick<MachineStation, 'id' | 'factoryDevice'>) => {
  const found = findCamera({ factoryDevice })
  // only counts where the camera is to look
  found.catch(() => undefined)
  const camera = (await dataOf(getFactoryNeedLprApi({ factoryId: id }))) && (await found)
  return camera ? ((await look(camera)) ?? undefined) : undefined
})

/**
 * What the machine's camera sees; nothing without a camera, or at a station that doesn't read plates. Two pages that open
 * one after the other need one look.
 */
export const readCar = ({ id, factoryDevice }: MachineStation) => lookAtCar({ id, factoryDevice })

/** Reads the plate on a photo of the phone. */
export async function readPhoto({ id, factoryDevice }: MachineStation, photo: string) {
  const imgUrl = asset(await uploadImg(photo))
  const car = await dataOf(getUpdatePlateApi({ factoryId: id, factoryDeviceId: factoryDevice.id, imgUrl }))
  if (!car?.carPlateNumber) throw '未识别到车牌，请重新拍照'
  return car.carPlateNumber
}
