import type { ArmWork } from '@/constants/machine'
import { get, ORDER, PATIENT, post, QUIET } from './endpoint'
import { asSent, flag, json, list, number, reading, record, type Sent, text, textCode } from './readers'
import type { Id, Numeric } from './records'
import type { CreatedWashOrder, CreateWashOrderRequest } from './washOrders'

const inBayStep = record({ id: asSent<Id>, stepName: text, stepType: text })
export type SentInBayStep = Sent<typeof inBayStep>
export type InBayStep = ReturnType<typeof inBayStep>

const inBayMode = record({
  id: asSent<Id>,
  modeName: text,
  modeIcon: text,
  carType: asSent<Numeric | undefined>,
  checked: flag,
  steps: list(inBayStep),
})
export type SentInBayMode = Sent<typeof inBayMode>
export type InBayMode = ReturnType<typeof inBayMode>

const inBayState = record({
  workStatus: textCode<ArmWork>(),
  /** The running step: a guided bay sends its id, a robot its type. */
  stepStatus: text,
  customStep: text,
  manualControl: flag,
})
export type SentInBayState = Sent<typeof inBayState>
export type InBayState = ReturnType<typeof inBayState>

interface SingleControl {
  deviceId: Id
  commandName: string
  value: string
  orderId: Id
}

const timedBay = record({
  /** 0: offline. */
  internetStatus: number,
  /** 2: in use. */
  useState: number,
})

export const getWashDeviceStatusAPI = reading(
  get<{ deviceNo: string }, Sent<typeof timedBay> | null>('/washorder/outlets/device/getDeviceInfo'),
  timedBay,
)

export const deviceRunningInfoApi = reading(
  get<{ deviceNo: string }, SentInBayState | null>('/washorder/washCarA0/deviceRunningInfo', QUIET),
  inBayState,
)

export const getFinishLastOrderAPI = get<{ orderId: Id }>('/washorder/washCarA0/finishLastOrder')

/** In seconds. */
export const getWashCountDownAPI = reading(
  get<{ orderId: Id }, Sent<typeof number>>('/washorder/getOrderCountDown', QUIET),
  number,
)

const modes = list(inBayMode)

export const queryModeListApi = reading(
  get<{ deviceNo: string; deviceId?: string }, Sent<typeof modes>>('/washorder/washCarA0/queryModeList'),
  modes,
)

/** "1" starts (a robot also needs its mode), "2" pauses, "3" continues, "4" continues after a stop. */
export const updateDeviceStatusApi = get<{ orderId: Id; thirdDeviceOperatorEvent: string; modeId?: Id }>(
  '/washorder/washCarA0/updateDeviceStatus',
  PATIENT,
)

export const getA0DeviceInfoAPI = reading(
  get<{ deviceNo: string }, SentInBayState | null>('/washorder/washCarA0/selfDeviceRunningInfo', QUIET),
  inBayState,
)

const stepsOfMode = record({ steps: list(inBayStep) })

export const getA0ModeInfoAPI = reading(
  get<{ modeId: Id }, Sent<typeof stepsOfMode> | null>('/washorder/washCarA0/querySelfMode'),
  stepsOfMode,
)

type SentTools = Record<string, string | number | null>

const tools = (sent: SentTools) => Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, flag(value)]))

/** `keys` are names of the robot's tools, joined by ",". */
export const getA0ControlStatusAPI = reading(
  get<{ deviceId: Id; keys: string }, SentTools | null>('/washorder/washCarA0/getA0SingleControl', QUIET),
  tools,
)

export const getA0SingleControlAPI = post<SingleControl>('/washorder/washCarA0/a0SingleControl')

const extendedGoods = record({
  washModelExtraAttributive: json(record({ delayUnitDuration: number, delayUnitPrice: number })),
})

export const getExtendInfoAPI = reading(
  get<{ deviceNo: string }, Sent<typeof extendedGoods> | null>('/factory/goods/getA0GoodsByDeviceNo'),
  extendedGoods,
)

const extensionPrice = record({
  delayUnitPrice: number,
  delayUnitDuration: number,
  /** 0.8 means that the driver pays 80 % of the price. */
  delayUnitPriceDiscountRate: number,
})

export const featchExtraPriceAPI = reading(
  get<{ deviceNo: string; count: number; orderId: Id }, Sent<typeof extensionPrice> | null>(
    '/factory/goods/getA0ExtraPriceByDeviceNo',
  ),
  extensionPrice,
)

export const createExtendOrderAPI = post<CreateWashOrderRequest & { id: Id }, CreatedWashOrder | null>(
  '/washorder/orderRenewal',
  ORDER,
)
