import { get, PATIENT, post, QUIET } from './endpoint'
import { flag, number, picture, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

/** The record of a machine's camera. The app only hands it back to the service. */
export type CameraRecord = Record<string, unknown>

const recognisedCar = record({
  carPlateNumber: text,
  carName: text,
  carColor: text,
  /** The year of the car's model, which can come with a month, as in "2023-04". */
  carYear: (sent?: string | number | null) => number(String(sent ?? '').split('-')[0]),
  imgUrl: picture,
})
export type SentCar = Sent<typeof recognisedCar>
export type RecognisedCar = ReturnType<typeof recognisedCar>

export const getMicroPhotoApi = get<{ factoryDeviceId: Id }, CameraRecord | null>(
  '/factory/factoryDeviceCamera/getCameraInfoByFactoryDeviceId',
  QUIET,
)

export const microRecognitCarInfoApi = reading(
  post<CameraRecord, SentCar | null>('/channel/recognition/captureAndRecognitionSyn', { ...QUIET, ...PATIENT }),
  recognisedCar,
)

export const getFactoryNeedLprApi = reading(
  get<{ factoryId: Id }, Sent<typeof flag>>('/factory/factory/checkFactoryNeedLPR'),
  flag,
)

export const getUpdatePlateApi = reading(
  post<{ factoryId: Id; factoryDeviceId: Id; imgUrl: string }, SentCar | null>(
    '/channel/carPlateRecognition/recognitionV2',
  ),
  recognisedCar,
)
