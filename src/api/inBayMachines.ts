import { get, post } from './endpoint'
import type { Id, Numeric } from './records'
import type { CreatedWashOrder, CreateWashOrderRequest } from './washOrders'

export interface InBayStep {
  id: Id
  stepName?: string
  stepType: string
}

export interface InBayMode {
  id: Id
  modeName: string
  modeIcon?: string
  carType?: Numeric
  checked?: boolean
  steps?: InBayStep[]
}

/** All fields are text. */
export interface InBayState {
  /** One of `ArmWork`. */
  workStatus: string
  stepStatus?: string
  /** The step that comes next. */
  customStep?: string
  /** "1": somebody at the site drives it. */
  manualControl?: string
}

interface SingleControl {
  deviceId: Id
  /** Name of a point. */
  commandName: string
  value: string
  orderId: Id
}

interface ExtensionPrice {
  delayUnitPrice: string
  /** Minutes. */
  delayUnitDuration: string
  /** What the driver's rights leave of the price, as in 0.8. */
  delayUnitPriceDiscountRate?: Numeric
}

export const getWashDeviceStatusAPI = get<
  { deviceNo: string },
  {
    /** 0: offline. */
    internetStatus: number
    /** 2: in use. */
    useState: number
  } | null
>('/washorder/outlets/device/getDeviceInfo')

export const deviceRunningInfoApi = get<{ deviceNo: string }, InBayState | null>(
  '/washorder/washCarA0/deviceRunningInfo',
)

/** Ends an order that somebody left running. */
export const getFinishLastOrderAPI = get<{ orderId: Id }>('/washorder/washCarA0/finishLastOrder')

/** Seconds. */
export const getWashCountDownAPI = get<{ orderId: Id }, number | null>('/washorder/getOrderCountDown')

export const queryModeListApi = get<{ deviceNo: string; deviceId?: string }, InBayMode[] | null>(
  '/washorder/washCarA0/queryModeList',
)

/** "1" start, with the robot's mode; "2" pause, "3" go on, "4" resume after a stop. */
export const updateDeviceStatusApi = get<{ orderId: Id; thirdDeviceOperatorEvent: string; modeId?: Id }>(
  '/washorder/washCarA0/updateDeviceStatus',
)

/** The robot's state. */
export const getA0DeviceInfoAPI = get<{ deviceNo: string }, InBayState | null>(
  '/washorder/washCarA0/selfDeviceRunningInfo',
)

export const getA0ModeInfoAPI = get<{ modeId: Id }, { steps: InBayStep[] } | null>('/washorder/washCarA0/querySelfMode')

/** Reads points of the robot; their names joined by ",". */
export const getA0ControlStatusAPI = get<{ deviceId: Id; keys: string }, Record<string, Numeric> | null>(
  '/washorder/washCarA0/getA0SingleControl',
)

/** Switches one tool of the robot. */
export const getA0SingleControlAPI = post<SingleControl>('/washorder/washCarA0/a0SingleControl')

/** The attribute is JSON text; it names a duration and a price when the machine sells extensions. */
export const getExtendInfoAPI = get<{ deviceNo: string }, { washModelExtraAttributive?: string } | null>(
  '/factory/goods/getA0GoodsByDeviceNo',
)

export const featchExtraPriceAPI = get<{ deviceNo: string; count: number; orderId: Id }, ExtensionPrice | null>(
  '/factory/goods/getA0ExtraPriceByDeviceNo',
)

export const createExtendOrderAPI = post<CreateWashOrderRequest & { id: Id }, CreatedWashOrder | null>(
  '/washorder/orderRenewal',
)
