/*
 * Asks for the vehicle known at a station, the list of vehicle types and the habits stored for a
 * number plate, and sends changes of the first and the last. Readers turn fen into yuan and
 * placeholders for missing choices into undefined on the way in; `updateOperationHabitInfoApi`
 * turns yuan back into fen on the way out. The requests are sent with the `QUIET` options.
 */
import type { CarFit, Cover, OilPay, OilType } from '@/constants/refuelling'
import { transYuanToFen } from '@/utils/money'
import { QUIET } from './endpoint'
import { asSent, fen, list, number, reading, record, type Sent, text, textCode } from './readers'
import type { Id } from './records'
import { signedGet, signedPost } from './signedEndpoint'

const refuelVehicle = record({
  plateNumber: text,
  vehicleTypeNo: asSent<Id | null | undefined>,
  brandName: text,
  vehicleTypeName: text,
  carAdaptationType: textCode<CarFit>(),
})
export type SentRefuelVehicle = Sent<typeof refuelVehicle>
export type IRefuelVehicle = ReturnType<typeof refuelVehicle>

/** A choice that was never made can come as the text "null". */
const chosen = (sent?: string | null) => (sent && sent !== 'null' ? sent : undefined)
/**
 * The cast checks nothing at run time: a code outside `Code` passes through, and only a missing
 * value, an empty text and "null" become undefined.
 */
const chosenCode =
  <Code extends string>() =>
  (sent?: string | null) =>
    chosen(sent) as Code | undefined

const refuelHabit = record({
  oilPayType: chosenCode<OilPay>(),
  oilProductNum: chosen,
  oilType: chosenCode<OilType>(),
  oilAmount: fen,
  coverMode: chosenCode<Cover>(),
})
export type SentRefuelHabit = Sent<typeof refuelHabit>
export type IRefuelHabit = ReturnType<typeof refuelHabit>

const vehicleType = record({
  id: asSent<Id>,
  name: text,
  /** 1: a brand; 2: a model. */
  level: number,
  parentId: asSent<Id | null | undefined>,
  letter: text,
})
export type SentVehicleType = Sent<typeof vehicleType>
export type IVehicleTypeItem = ReturnType<typeof vehicleType>

export const getStationVehicleTypeInfoApi = reading(
  signedGet<{ stationId: Id }, SentRefuelVehicle | null>('station/getStationVehicleTypeInfo', QUIET),
  refuelVehicle,
)

export const getVehicleTypeListApi = reading(
  signedGet<void, SentVehicleType[] | null>('station/getVehicleTypeList', QUIET),
  list(vehicleType),
)

export const updateStationVehicleTypeApi = signedPost<{ stationId: Id; vehicleTypeNo: Id }>(
  'station/updateStationVehicleType',
  QUIET,
)

export const getOperationHabitInfoApi = reading(
  signedGet<{ stationId: Id; plateNumber: string }, SentRefuelHabit | null>(
    'operationHabit/getOperationHabitInfo',
    QUIET,
  ),
  refuelHabit,
)

const saveHabit = signedPost<SentRefuelHabit & { plateNumber: string }>(
  'operationHabit/updateOperationHabitInfo',
  QUIET,
)

/**
 * The habit was read in yuan, so its amount has to go back in fen: 20000 is read as 200 and saved
 * as 20000 fen again. A missing amount stays undefined and isn't converted.
 */
export const updateOperationHabitInfoApi = ({ oilAmount, ...habit }: IRefuelHabit & { plateNumber: string }) =>
  saveHabit({ ...habit, oilAmount: oilAmount === undefined ? undefined : transYuanToFen(oilAmount) })
