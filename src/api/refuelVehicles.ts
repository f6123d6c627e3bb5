import type { Id, Numeric } from './records'
import { signedGet, signedPost } from './signedEndpoint'

/** The car that a lane has recognised. */
export interface IRefuelVehicle {
  plateNumber?: string
  vehicleTypeNo?: Id
  brandName?: string
  vehicleTypeName?: string
  /** "1" not served, "2" the driver opens the cover, "3" the robot can. */
  carAdaptationType?: string
}

/** How a car was refuelled last. An empty value, or the text "null", is none. */
export interface IRefuelHabit {
  oilPayType?: string
  oilProductNum?: string
  oilType?: string
  /** Fen. */
  oilAmount?: Numeric
  coverMode?: string
}

export interface IVehicleTypeItem {
  id: Id
  name: string
  /** 1 a brand, 2 a model. */
  level: number
  /** A model's brand. */
  parentId?: Id
  /** A brand's initial, or "#". */
  letter?: string
}

const QUIET = { hiddenErrToast: true }

export const getStationVehicleTypeInfoApi = signedGet<{ stationId: Id }, IRefuelVehicle | null>(
  'station/getStationVehicleTypeInfo',
  QUIET,
)

export const getVehicleTypeListApi = signedGet<void, IVehicleTypeItem[] | null>('station/getVehicleTypeList', QUIET)

export const updateStationVehicleTypeApi = signedPost<{ stationId: Id; vehicleTypeNo: Id }>(
  'station/updateStationVehicleType',
  QUIET,
)

export const getOperationHabitInfoApi = signedGet<{ stationId: Id; plateNumber: string }, IRefuelHabit | null>(
  'operationHabit/getOperationHabitInfo',
  QUIET,
)

export const updateOperationHabitInfoApi = signedPost<IRefuelHabit & { plateNumber: string }>(
  'operationHabit/updateOperationHabitInfo',
  QUIET,
)
