import type { Id, Numeric, SourcePosition } from './records'
import { signedGet, signedPost } from './signedEndpoint'

/** A lane with its robot. Codes are text, money is in fen. */
export interface IRefuelStation {
  stationName: string
  storeName: string
  /** "2" serves an order; "0", "3" and "4" are pauses. */
  deviceStatus: string
  /** "0" no car, "1" parked well, "2" to "8" how it stands wrong. */
  carSite: string
  /** "1": the island is on the left. */
  laneDir: string
  /** "2": the car came in the wrong way round. */
  reverseStatus: string
  /** The driver is near enough. */
  distanceEnable: boolean
  /** "5" rests; "1", "3" and "4" are pauses. */
  stationOperationStatus: string
  scanTip?: string
  /** "2", like validStatus: the robot can't serve this car. */
  adaptiveStatus?: string
  validStatus?: string
  /** "2" fuel card, "3" phone; joined by ",". */
  oilPayTypeList: string
  /** "2": only the driver opens the cover at this hour. */
  semiAutomaticSwitch?: string
  hardwareVersion?: string
  /** JSON text: fen for a litre of each grade. */
  price: string
  siteContactNumber?: string
}

export interface IRefuelOrder {
  id: Id
  stationId: Id
  /** It is open. */
  orderEnable?: boolean
  /** "2" refuelling, "3" stopped and paid by itself, "4", "5" and "8" to pay, "6" finished. */
  oilStatus: string
  /** "2" fuel card, "3" phone. */
  oilPayType: string
  /** "1" for an amount, "2" full. */
  oilType: string
  oilAmount?: Numeric
  oilActualAmount?: Numeric
  /** The grade. */
  oilProductNum: string
  oilGunNum?: string
  /** "1" the driver opens the cover, "2" the robot. */
  coverMode: string
  plateNumber?: string
  storeName: string
  serviceStartTime?: string
  realtimeAmount?: Numeric
  /** Millilitres. */
  realtimeQuantity?: Numeric
  invoiceUrl?: string
  siteContactNumber?: string
  wxAppId?: string
  wxDumpUrl?: string
  aliAppId?: string
  aliDumpUrl?: string
}

export interface NewRefuelOrder {
  stationId: Id
  oilProductNum: string
  longitude: Numeric
  latitude: Numeric
  plateNumber?: string
  oilPayType: string
  oilAmount: Numeric
  oilType: string
  coverMode: string
}

/** What the robot reports; also comes as a device event. */
export interface DeviceMessage {
  type: string
  code?: string
  msg?: string
  userDetailMsg?: string
}

interface OperateCommand extends SourcePosition {
  stationId: Id
  /** "1" goes on, "2" stops at once and ends the order. */
  deviceOperateStatus: '1' | '2'
}

/** Asked again and again, or told by the screen: no toast for each failure. */
const QUIET = { hiddenErrToast: true }

export const getOrderPageApi = signedGet<
  { pageNum: number; pageSize: number },
  { list: IRefuelOrder[]; total: number } | null
>('order/getOrderPage')

export const getOrderInfoApi = signedGet<{ id: Id }, IRefuelOrder | null>('order/getOrderInfo', QUIET)

export const saveOrderApi = signedPost<NewRefuelOrder, { id: Id } | null>('order/saveOrder', QUIET)

/** The driver's open order, if there is one. */
export const getInServiceOrderOfCurrentUserApi = signedGet<void, Partial<IRefuelOrder> | null>(
  'order/getOrderCurrentUserInfo',
  QUIET,
)

/** Another driver's order that the lane serves. */
export const getInServiceOrderOfOtherUserInfoApi = signedGet<{ stationId: Id }, object | null>(
  'order/getOrderOtherUserInfo',
  QUIET,
)

export const getStationInfoApi = signedGet<SourcePosition & { stationId: Id }, IRefuelStation | null>(
  'station/getStationInfo',
  QUIET,
)

/** The robot's step for an order, 1 to 6. */
export const getStationProgressInfoApi = signedGet<{ orderId: Id }, { oilProgress: Numeric } | null>(
  'station/getStationProgressInfo',
  QUIET,
)

export const updateStationDeviceOperateStatusApi = signedPost<OperateCommand>(
  'station/updateStationDeviceOperateStatus',
  QUIET,
)

/** Closes an order that a fault left open. */
export const updateOrderAbortStatusApi = signedPost<{ stationId: Id; orderAbortStatus: 1 }>(
  'station/updateOrderAbortStatus',
  QUIET,
)

export const getStationMqMessageApi = signedGet<{ stationId: Id }, DeviceMessage | null>(
  'station/getStationMqMessage',
  QUIET,
)

export const getGunProductListApi = signedGet<{ stationId: Id }, { oilProductNum: string }[] | null>(
  'station/getGunProductList',
  QUIET,
)

/** Starts (1) or ends (2) the watch on the lane's card reader. */
export const updateCardMonitorTriggerApi = signedPost<{
  stationId: Id
  triggerStatus: 1 | 2
  oilProductNum?: string
}>('station/updateCardMonitorTrigger', QUIET)

/** "true": the driver doesn't want to confirm the operation again. */
export const getWindowConfirmApi = signedGet<
  { coverMode: string; oilPayType: string },
  { windowsConfirm?: boolean | string } | null
>('order/getWindowConfirm', QUIET)

export const updateWindowConfirmApi = signedPost<{ coverMode: string; oilPayType: string }>(
  'order/updateWindowConfirm',
  QUIET,
)
