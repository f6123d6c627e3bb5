import { get, post } from './endpoint'
import type { Id, Numeric, SourcePosition } from './records'

/** A self-service bay. Codes are text; flags may be. */
export interface IBayStation {
  id: Id
  storeName: string
  stationName?: string
  /** "1" opens soon, "3" under maintenance, "4" closed. */
  stationOperationStatus: string
  enableSelfHelpWash: boolean | string
  /** False outside the self-service hours. */
  businessHoursRange: boolean | string
  businessStartTimeSimple?: Numeric
  businessEndTimeSimple?: Numeric
  /** Firmware of the controller. */
  deviceVersion?: string
  /** The name that the controller shows over Bluetooth. */
  hardwareCode?: string
}

export interface IBayDevice {
  /** One of `ArmWork`. */
  workStatus: string
  /** "1": its firmware is being changed. */
  otaUpgradeStatus?: string
  deviceLock?: string
  /** "1": somebody at the site drives it. */
  manualControl?: string
  stepStatus?: string
  /** The step that comes next. */
  customStep?: string
}

/** One purchase of time; money in fen. */
export interface BayPurchase {
  /** Minutes. */
  washCarTime: number
  washCarPrice: number
  /** "1" Alipay, "2" WeChat. */
  orderPayType: string
  refundAmount?: number
}

export interface IBayOrder {
  orderId: Id
  storeName: string
  stationName?: string
  /** "2" in service; "3", "4" and "5" ended. */
  washOrderStatus: string
  /** Its name is in the dictionary "wash_order_status_vo". */
  washOrderStatusVo?: string
  serviceStartTime?: string
  /** The end of the time paid for. */
  serviceEndTime?: string
  orderDetailQueryList: BayPurchase[]
  /** "1": not rated yet. */
  orderEvaluationStatus?: string
  ksOrderEvaluation?: {
    /** JSON text: a list of a key and its value. */
    scoreContent?: string
    evaluationContent?: string
    evaluationPic?: string
  } | null
}

export interface IBayMode {
  id: Id
  modeName: string
  modeIcon?: string
  /** 2: running. */
  modeUseStatus?: number
  /** "1" foam, "2" rinse, "3" waits for the driver's scrub, "4" detection, "5" pre-wash. */
  steps: { id: Id; stepType: string }[]
}

interface ChargingStandard {
  /** "1" first purchase, "2" extension. */
  subscribeChargingStandardType: '1' | '2'
  /** Fen. */
  washCarPrice: number
  /** Minutes. */
  washCarTime: number
}

interface NewBayOrder extends SourcePosition {
  stationId: Id
  subscribeChargingStandardType: '1' | '2'
  /** The driver has said that nobody else uses the bay. */
  confirmEnable?: boolean
  /** The order to extend. */
  orderId?: Id
}

export type BayGuide = 'clientOperateGuide' | 'localFlushingGuide'

const QUIET = { hiddenErrToast: true }

export const getStationInfoClientApi = get<{ stationId: Id }, IBayStation | null>(
  '/ks/ext/client/station/getStationInfoClient',
)

export const getDeviceInfoClientApi = get<{ stationId: Id }, IBayDevice | null>(
  '/ks/ext/client/device/getDeviceInfoClient',
  QUIET,
)

/** Whether the driver is near enough. */
export const getStationDistanceClientApi = get<
  SourcePosition & { stationId: Id },
  { checkEnable: boolean | string } | null
>('/ks/ext/client/station/getStationDistanceClient')

export const getStationSubscribeClientListApi = get<{ stationId: Id }, ChargingStandard[] | null>(
  '/ks/ext/client/station/getStationSubscribeClientList',
)

export const saveUserOrderInfoApi = post<NewBayOrder, { orderId: Id; orderDetailId: Id } | null>(
  '/ks/ext/client/order/saveUserOrderInfo',
  QUIET,
)

/** Takes the id of the purchase. Answers with WeChat's parameters as JSON text, or with Alipay's order. */
export const updateUserOrderPayApi = post<{ id: Id; orderPayPlatform: '3'; orderPayType: '1' | '2' }, string | null>(
  '/ks/ext/client/order/updateUserOrderPay',
  QUIET,
)

export const getUserOrderDetailApi = get<{ orderId: Id }, IBayOrder | null>(
  '/ks/ext/client/order/getUserOrderDetail',
  QUIET,
)

export const getUserOrderDetailPageApi = get<{ pageNum: number; pageSize: number }, { total: Numeric } | null>(
  '/ks/ext/client/order/getUserOrderDetailPage',
)

/** The driver's order that this bay still takes. */
export const getUserAvailableOrderInfoApi = get<{ stationId: Id }, { orderId?: Id } | null>(
  '/ks/ext/client/order/getUserAvailableOrderInfo',
)

/** Whether another order runs here. */
export const getUserOrderServingApi = get<{ stationId: Id }, { checkExistOrder?: boolean } | null>(
  '/ks/ext/client/order/getUserOrderServing',
)

/** Ends an order: after a fault, or because the driver wants to. */
export const updateWashOrderStatusApi = post<{ orderId: Id; abnormalEndStatus: boolean }>(
  '/ks/ext/client/order/updateWashOrderStatus',
)

export const saveOrderEvaluationApi = post<{
  orderId: Id
  scoreContentList: { key: string; name: string; val: Numeric }[]
  evaluationContent: string
  /** Keys of pictures, joined by ",". */
  evaluationPic: string
}>('/ks/ext/client/order/saveOrderEvaluation')

/** Before an order; "3" sends the machine back to its place. */
export const updateDeviceStatusApi = post<SourcePosition & { stationId: Id; deviceFunctionOperateType: '3' }>(
  '/ks/ext/client/device/updateDeviceStatus',
)

/** During an order: "1" start or go on, "2" pause, "3" and "4" reset, "0" for a bay that is offline. */
export const updateClientDeviceStatusApi = post<SourcePosition & { stationId: Id; deviceOperatorEvent: string }>(
  '/ks/ext/client/device/updateClientDeviceStatus',
  QUIET,
)

/** Chooses the next step; "0" takes the choice back. */
export const updateClientCustomStepApi = post<SourcePosition & { orderId: Id; customStep: Id }>(
  '/ks/ext/client/device/updateClientCustomStep',
  QUIET,
)

/** "1": the car stands turned round. */
export const getClientDeviceStartSiteApi = get<{ stationId: Id }, { carPositionStatus?: string } | null>(
  '/ks/ext/client/device/getClientDeviceStartSite',
)

export const getClientModeInfoListApi = get<{ stationId: Id }, IBayMode[] | null>(
  '/ks/ext/client/mode/getClientModeInfoList',
)

/** Starts a mode. */
export const updateClientModeInfoAndDeviceStatusApi = post<SourcePosition & { orderId: Id; id: Id }>(
  '/ks/ext/client/mode/updateClientModeInfoAndDeviceStatus',
  QUIET,
)

/** The guides that the driver has seen. */
export const getClientGuideShowApi = get<void, Partial<Record<BayGuide, boolean | Numeric>> | null>(
  '/ks/ext/client/guide/getClientGuideShow',
)

export const updateClientGuideShowApi = post<{ clientGuideShowKey: BayGuide }>(
  '/ks/ext/client/guide/updateClientGuideShow',
)
