import type { BayOperation, BayOrderState, BayTime, BayWallet } from '@/constants/bays'
import type { ArmStep, ArmWork } from '@/constants/machine'
import { get, post } from './endpoint'
import {
  asSent,
  dayTime,
  fen,
  flag,
  list,
  maybe,
  moment,
  number,
  reading,
  record,
  type Sent,
  text,
  textCode,
} from './readers'
import type { Id, SourcePosition } from './records'

const bayStation = record({
  id: asSent<Id>,
  storeName: text,
  stationName: text,
  stationOperationStatus: textCode<BayOperation>(),
  enableSelfHelpWash: flag,
  /** False outside the self-service hours. */
  businessHoursRange: flag,
  businessStartTimeSimple: dayTime,
  businessEndTimeSimple: dayTime,
  /** Firmware of the controller. */
  deviceVersion: text,
  /** The name that the controller shows over Bluetooth. */
  hardwareCode: text,
})
export type SentBayStation = Sent<typeof bayStation>
export type IBayStation = ReturnType<typeof bayStation>

const bayDevice = record({
  workStatus: textCode<ArmWork>(),
  /** Its firmware is being changed. */
  otaUpgradeStatus: flag,
  deviceLock: flag,
  /** Somebody at the site drives it. */
  manualControl: flag,
  stepStatus: asSent<Id | null | undefined>,
  /** The step that comes next. */
  customStep: asSent<Id | null | undefined>,
})
export type SentBayDevice = Sent<typeof bayDevice>
export type IBayDevice = ReturnType<typeof bayDevice>

const bayPurchase = record({
  /** Minutes. */
  washCarTime: number,
  washCarPrice: fen,
  orderPayType: textCode<BayWallet>(),
  refundAmount: fen,
})
export type BayPurchase = ReturnType<typeof bayPurchase>

const scoreList = list(record({ key: text, name: text, val: number }))

/** Come as JSON text; none that can't be read. */
function scores(sent?: string | null) {
  try {
    return scoreList(JSON.parse(sent || 'null'))
  } catch {
    return []
  }
}

const bayOrder = record({
  orderId: asSent<Id>,
  storeName: text,
  stationName: text,
  washOrderStatus: textCode<BayOrderState>(),
  /** Its name is in the dictionary "wash_order_status_vo". */
  washOrderStatusVo: textCode<BayOrderState>(),
  serviceStartTime: moment,
  /** The end of the time paid for. */
  serviceEndTime: moment,
  orderDetailQueryList: list(bayPurchase),
  /** "1": not rated yet. */
  orderEvaluationStatus: text,
  ksOrderEvaluation: maybe(
    record({
      scoreContent: scores,
      evaluationContent: text,
      evaluationPic: text,
    }),
  ),
})
export type SentBayOrder = Sent<typeof bayOrder>
export type IBayOrder = ReturnType<typeof bayOrder>

const bayMode = record({
  id: asSent<Id>,
  modeName: text,
  modeIcon: text,
  /** 2: running. */
  modeUseStatus: number,
  steps: list(record({ id: asSent<Id>, stepType: textCode<ArmStep>() })),
})
export type SentBayMode = Sent<typeof bayMode>
export type IBayMode = ReturnType<typeof bayMode>

const bayOffer = record({
  subscribeChargingStandardType: textCode<BayTime>(),
  washCarPrice: fen,
  /** Minutes. */
  washCarTime: number,
})

/** Somebody else may stand there unless the service says no. */
const unlessDenied = (sent: Parameters<typeof flag>[0]) => flag(sent) ?? (sent != null && sent !== '')

interface NewBayOrder extends SourcePosition {
  stationId: Id
  subscribeChargingStandardType: BayTime
  /** The driver has said that nobody else uses the bay. */
  confirmEnable?: boolean
  /** The order to extend. */
  orderId?: Id
}

export type BayGuide = 'clientOperateGuide' | 'localFlushingGuide'

const QUIET = { hiddenErrToast: true }

export const getStationInfoClientApi = reading(
  get<{ stationId: Id }, SentBayStation | null>('/ks/ext/client/station/getStationInfoClient'),
  bayStation,
)

export const getDeviceInfoClientApi = reading(
  get<{ stationId: Id }, SentBayDevice | null>('/ks/ext/client/device/getDeviceInfoClient', QUIET),
  bayDevice,
)

/** Whether the driver is near enough. */
export const getStationDistanceClientApi = reading(
  get<SourcePosition & { stationId: Id }, { checkEnable: boolean | string } | null>(
    '/ks/ext/client/station/getStationDistanceClient',
  ),
  record({ checkEnable: flag }),
)

export const getStationSubscribeClientListApi = reading(
  get<{ stationId: Id }, Sent<typeof bayOffer>[] | null>('/ks/ext/client/station/getStationSubscribeClientList'),
  list(bayOffer),
)

export const saveUserOrderInfoApi = post<NewBayOrder, { orderId: Id; orderDetailId: Id } | null>(
  '/ks/ext/client/order/saveUserOrderInfo',
  QUIET,
)

/** Takes the id of the purchase. Answers with WeChat's parameters as JSON text, or with Alipay's order. */
export const updateUserOrderPayApi = post<{ id: Id; orderPayPlatform: '3'; orderPayType: BayWallet }, string | null>(
  '/ks/ext/client/order/updateUserOrderPay',
  QUIET,
)

export const getUserOrderDetailApi = reading(
  get<{ orderId: Id }, SentBayOrder | null>('/ks/ext/client/order/getUserOrderDetail', QUIET),
  bayOrder,
)

const bayOrderPage = record({ total: number })

export const getUserOrderDetailPageApi = reading(
  get<{ pageNum: number; pageSize: number }, Sent<typeof bayOrderPage> | null>(
    '/ks/ext/client/order/getUserOrderDetailPage',
  ),
  bayOrderPage,
)

/** The driver's order that this bay still takes. */
export const getUserAvailableOrderInfoApi = get<{ stationId: Id }, { orderId?: Id } | null>(
  '/ks/ext/client/order/getUserAvailableOrderInfo',
)

/** Whether another order runs here. */
export const getUserOrderServingApi = reading(
  get<{ stationId: Id }, { checkExistOrder?: boolean | string } | null>('/ks/ext/client/order/getUserOrderServing'),
  record({ checkExistOrder: unlessDenied }),
)

/** Ends an order: after a fault, or because the driver wants to. */
export const updateWashOrderStatusApi = post<{ orderId: Id; abnormalEndStatus: boolean }>(
  '/ks/ext/client/order/updateWashOrderStatus',
)

export const saveOrderEvaluationApi = post<{
  orderId: Id
  scoreContentList: { key: string; name: string; val: number }[]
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

/** Whether the car stands turned round. */
export const getClientDeviceStartSiteApi = reading(
  get<{ stationId: Id }, { carPositionStatus?: string } | null>('/ks/ext/client/device/getClientDeviceStartSite'),
  record({ carPositionStatus: flag }),
)

export const getClientModeInfoListApi = reading(
  get<{ stationId: Id }, SentBayMode[] | null>('/ks/ext/client/mode/getClientModeInfoList'),
  list(bayMode),
)

/** Starts a mode. */
export const updateClientModeInfoAndDeviceStatusApi = post<SourcePosition & { orderId: Id; id: Id }>(
  '/ks/ext/client/mode/updateClientModeInfoAndDeviceStatus',
  QUIET,
)

/** The guides that the driver has seen. */
const seenGuides = record({ clientOperateGuide: flag, localFlushingGuide: flag } satisfies Record<BayGuide, unknown>)

export const getClientGuideShowApi = reading(
  get<void, Sent<typeof seenGuides> | null>('/ks/ext/client/guide/getClientGuideShow'),
  seenGuides,
)

export const updateClientGuideShowApi = post<{ clientGuideShowKey: BayGuide }>(
  '/ks/ext/client/guide/updateClientGuideShow',
)
