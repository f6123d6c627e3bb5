/*
 * Carries the requests of a refuelling: the lane and its state, the order from saving to progress,
 * commands to the robot, and what a driver confirms. Answers to the questions pass through
 * `reading`, so that screens get yuan and litres, except the one about another driver's order,
 * whose data stays as sent. Money in a new order goes out in fen. Requests other than the list of
 * orders use the `QUIET` options, and saving an order adds `ORDER` to them.
 */
import type { Cover, CoverHours, LaneCheck, OilPay, OilType } from '@/constants/refuelling'
import { transYuanToFen } from '@/utils/money'
import { ORDER, QUIET } from './endpoint'
import { asSent, fen, flag, json, list, number, parted, reading, record, type Sent, text, textCode } from './readers'
import type { Id, Numeric, SourcePosition } from './records'
import { signedGet, signedPost } from './signedEndpoint'

/**
 * The service counts in thousandths: 12340 or "12340" is read as 12.34, and a missing number stays
 * undefined.
 */
const thousandth = (sent: Parameters<typeof number>[0]) => {
  const value = number(sent)
  return value === undefined ? undefined : value / 1000
}

/** In yuan and litres. */
export const pumpReading = record({ realtimeAmount: fen, realtimeQuantity: thousandth })
export type PumpReading = ReturnType<typeof pumpReading>

/**
 * This is a plain set of fields and not a finished record, so that a record can spread it beside
 * its own fields, as `refuelStation` does.
 */
export const laneState = {
  /** A code from `LaneDevice`. */
  deviceStatus: text,
  /** 0: no car; 1: parked well; 2 to 8: the different ways to park wrongly. */
  carSite: number,
  /** Whether the car stands the right way round. */
  reverseStatus: textCode<LaneCheck>(),
  adaptiveStatus: textCode<LaneCheck>(),
  validStatus: textCode<LaneCheck>(),
}

/** Yuan per litre, by fuel grade. */
const prices = (sent: Record<string, number | string>) =>
  Object.fromEntries(Object.entries(sent).map(([grade, price]) => [grade, fen(price)]))

/** The service calls a lane with its robot a station. */
const refuelStation = record({
  ...laneState,
  stationName: text,
  storeName: text,
  /** "1": the pumps are on the left. */
  laneDir: text,
  distanceEnable: flag,
  /** "5": closed; "1", "3" and "4": paused. */
  stationOperationStatus: text,
  scanTip: text,
  oilPayTypeList: parted(','),
  semiAutomaticSwitch: textCode<CoverHours>(),
  price: json(prices),
  siteContactNumber: text,
})
/**
 * The price may be sent as an object or as JSON text: '{"92":785}' is read as 7.85 yuan for grade
 * 92. Broken text gives an empty price table and leaves the other fields of the station as they
 * are.
 */
export type SentRefuelStation = Sent<typeof refuelStation>
export type IRefuelStation = ReturnType<typeof refuelStation>

const refuelOrder = record({
  id: asSent<Id>,
  stationId: asSent<Id>,
  orderEnable: flag,
  /** "2": refuelling; "3": stopped and paid automatically; "4", "5", "8": not paid yet; "6": finished. */
  oilStatus: text,
  oilPayType: textCode<OilPay>(),
  oilType: textCode<OilType>(),
  oilAmount: fen,
  oilActualAmount: fen,
  /** The fuel grade. */
  oilProductNum: text,
  oilGunNum: text,
  coverMode: textCode<Cover>(),
  plateNumber: text,
  storeName: text,
  serviceStartTime: text,
  realtimeAmount: fen,
  realtimeQuantity: thousandth,
  invoiceUrl: text,
  siteContactNumber: text,
  wxAppId: text,
  wxDumpUrl: text,
})
export type SentRefuelOrder = Sent<typeof refuelOrder>
export type IRefuelOrder = ReturnType<typeof refuelOrder>

/** Drivers who pay by card enter the amount at the pump. */
export interface NewRefuelOrder {
  stationId: Id
  oilProductNum: string
  longitude: Numeric
  latitude: Numeric
  plateNumber?: string
  oilPayType?: OilPay
  oilAmount?: number
  oilType?: OilType
  coverMode?: Cover
}
/** Money in fen. */
export type SentNewRefuelOrder = Omit<NewRefuelOrder, 'oilAmount' | 'oilType'> & {
  /**
   * Amount and type are required here although the driver's order may lack them, so `saveOrderApi`
   * has to fill both.
   */
  oilAmount: string
  oilType: OilType | ''
}

export const deviceMessage = record({ code: text, msg: text, userDetailMsg: text })
export type DeviceMessage = ReturnType<typeof deviceMessage>

interface OperateCommand extends SourcePosition {
  stationId: Id
  /** "1" continues; "2" stops the robot at once and ends the order. */
  deviceOperateStatus: '1' | '2'
}

const orderPage = record({ list: list(refuelOrder), total: number })

export const getOrderPageApi = reading(
  signedGet<{ pageNum: number; pageSize: number }, Sent<typeof orderPage> | null>('order/getOrderPage'),
  orderPage,
)

export const getOrderInfoApi = reading(
  signedGet<{ id: Id }, SentRefuelOrder | null>('order/getOrderInfo', QUIET),
  refuelOrder,
)

const saveOrder = signedPost<SentNewRefuelOrder, { id: Id } | null>('order/saveOrder', { ...QUIET, ...ORDER })

/**
 * An amount of 50 yuan is sent as 5000 fen. An order without an amount is sent with 0 converted in
 * the same way, and one without a type with an empty text.
 */
export const saveOrderApi = ({ oilAmount = 0, oilType, ...order }: NewRefuelOrder) =>
  saveOrder({ ...order, oilType: oilType ?? '', oilAmount: transYuanToFen(oilAmount) })

export const getInServiceOrderOfCurrentUserApi = reading(
  signedGet<void, SentRefuelOrder | null>('order/getOrderCurrentUserInfo', QUIET),
  refuelOrder,
)

/**
 * Only whether there is such an order can be learned without a cast, since the type says no more
 * than object or null.
 */
export const getInServiceOrderOfOtherUserInfoApi = signedGet<{ stationId: Id }, object | null>(
  'order/getOrderOtherUserInfo',
  QUIET,
)

export const getStationInfoApi = reading(
  signedGet<SourcePosition & { stationId: Id }, SentRefuelStation | null>('station/getStationInfo', QUIET),
  refuelStation,
)

export const getStationProgressInfoApi = reading(
  signedGet<{ orderId: Id }, { oilProgress: Numeric } | null>('station/getStationProgressInfo', QUIET),
  record({ oilProgress: number }),
)

/**
 * `stopField` names the field that holds the command. A stop ("2") that is refused at once is sent
 * a second time after a new bay login, which request.test.ts checks.
 */
export const updateStationDeviceOperateStatusApi = signedPost<OperateCommand>(
  'station/updateStationDeviceOperateStatus',
  { ...QUIET, stopField: 'deviceOperateStatus' },
)

/**
 * The type allows 1 alone, so an abort can be asked for here but not taken back.
 */
export const updateOrderAbortStatusApi = signedPost<{ stationId: Id; orderAbortStatus: 1 }>(
  'station/updateOrderAbortStatus',
  QUIET,
)

export const getStationMqMessageApi = reading(
  signedGet<{ stationId: Id }, Sent<typeof deviceMessage> | null>('station/getStationMqMessage', QUIET),
  deviceMessage,
)

/**
 * Grades become text, so that 92 and "92" are the same grade and fit `oilProductNum` of a new
 * order.
 */
export const getGunProductListApi = reading(
  signedGet<{ stationId: Id }, { oilProductNum: Numeric }[] | null>('station/getGunProductList', QUIET),
  list(record({ oilProductNum: text })),
)

/** Starts (1) or ends (2) watching the lane's card reader. */
export const updateCardMonitorTriggerApi = signedPost<{
  stationId: Id
  triggerStatus: 1 | 2
  oilProductNum?: string
}>('station/updateCardMonitorTrigger', QUIET)

interface HandWork {
  coverMode?: Cover
  oilPayType?: OilPay
}

/** True if the driver doesn't want to confirm this again. */
export const getWindowConfirmApi = reading(
  signedGet<HandWork, { windowsConfirm?: boolean | string } | null>('order/getWindowConfirm', QUIET),
  record({ windowsConfirm: flag }),
)

export const updateWindowConfirmApi = signedPost<HandWork>('order/updateWindowConfirm', QUIET)
