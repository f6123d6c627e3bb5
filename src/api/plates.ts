import { get, post } from './endpoint'
import type { Id } from './records'

/** A machine's camera. Only the service reads what is in it. */
export type CameraRecord = Record<string, unknown>

export interface RecognisedCar {
  carPlateNumber?: string
  carName?: string
  carColor?: string
  carYear?: string
  imgUrl?: string
}

export const getMicroPhotoApi = get<{ factoryDeviceId: Id }, CameraRecord | null>(
  '/factory/factoryDeviceCamera/getCameraInfoByFactoryDeviceId',
  { hiddenErrToast: true },
)

/** Takes a picture with the machine's camera and reads the car on it. */
export const microRecognitCarInfoApi = post<CameraRecord, RecognisedCar | null>(
  '/channel/recognition/captureAndRecognitionSyn',
  { hiddenErrToast: true },
)

/** Whether the station reads plates with its cameras. */
export const getFactoryNeedLprApi = get<{ factoryId: Id }, boolean | null>('/factory/factory/checkFactoryNeedLPR')

/** Reads the plate on a photo that the driver took. */
export const getUpdatePlateApi = post<
  { factoryId: Id; factoryDeviceId: Id; imgUrl: string },
  { carPlateNumber?: string } | null
>('/channel/carPlateRecognition/recognitionV2')
