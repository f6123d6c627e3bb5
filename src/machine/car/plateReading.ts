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

export const findCamera = ({ factoryDevice }: AtMachine) =>
  dataOf(getMicroPhotoApi({ factoryDeviceId: factoryDevice.id }))

const look = (camera: CameraRecord) => dataOf(microRecognitCarInfoApi(camera))

/** A car that isn't recognised at once is looked at a second time. */
export async function recogniseCar(machine: AtMachine, found?: CameraRecord | null) {
  const camera = found === undefined ? await findCamera(machine) : found
  if (!camera) return undefined
  const car = await look(camera).catch(() => null)
  if (car?.carName || car?.carPlateNumber) return car
  // the camera's record may be old: it can have been loaded long before the car came
  const current = await findCamera(machine)
  return (current && (await look(current))) ?? undefined
}

const lookAtCar = remembered(async ({ id, factoryDevice }: Pick<MachineStation, 'id' | 'factoryDevice'>) => {
  const found = findCamera({ factoryDevice })
  // a failure only matters if the station reads plates, and then it is thrown below
  found.catch(() => undefined)
  const camera = (await dataOf(getFactoryNeedLprApi({ factoryId: id }))) && (await found)
  return camera ? ((await look(camera)) ?? undefined) : undefined
})

/** The next page needs the answer too, so it is remembered. */
export const readCar = ({ id, factoryDevice }: MachineStation) => lookAtCar({ id, factoryDevice })

export async function readPhoto({ id, factoryDevice }: MachineStation, photo: string) {
  const imgUrl = asset(await uploadImg(photo))
  const car = await dataOf(getUpdatePlateApi({ factoryId: id, factoryDeviceId: factoryDevice.id, imgUrl }))
  if (!car?.carPlateNumber) throw '未识别到车牌，请重新拍照'
  return car.carPlateNumber
}
