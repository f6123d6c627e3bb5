import { get, post } from './endpoint'
import {
  asSent,
  code,
  flag,
  json,
  list,
  maybe,
  number,
  picture,
  reading,
  record,
  type Sent,
  text,
  textCode,
} from './readers'
import type { Id } from './records'

const machineDevice = record({
  id: asSent<Id>,
  /** The number on the machine's code. */
  deviceNo: text,
  /** Id of its state points. */
  deviceId: asSent<Id>,
  /** Id of its communication box. */
  boxUid: text,
  /** Id of its device events. */
  thirdDeviceId: asSent<Id | undefined>,
  /** 9999 and 9998 are the first two in-bay machines, 10002 has a service line of its own. */
  stationNum: number,
  /** 1 marks a machine that takes pickups. */
  boxNum: number,
  status: number,
  businessCategory: text,
  /** Codes joined by ",". */
  inOutType: text,
  /** It can wash around a roof rack. */
  adStatus: flag,
  factoryBrief: number,
})
export type MachineDevice = ReturnType<typeof machineDevice>

const machineStation = record({
  id: asSent<Id>,
  name: text,
  address: text,
  lat: number,
  lng: number,
  provinceId: number,
  /** 3: a partner's station, with payment rules of its own. */
  factoryType: number,
  /** Resting at this hour. */
  rest: flag,
  factoryDeviceId: asSent<Id>,
  factoryParameterVO: maybe(record({ dayNightMode: number, dayNightModeValue: number })),
  factoryDevice: machineDevice,
  deviceWithTypeVO: maybe(
    record({
      id: asSent<Id | undefined>,
      machineTypeId: number,
      /** The key names the product, and with it how its points are called. */
      machineType: maybe(record({ productKey: text })),
    }),
  ),
  /** Each is one of `StationTakes`. */
  factoryDeviceTradeConfigs: list(record({ type: number })),
  /** "1" marks the third in-bay machine; the number doesn't. */
  factoryBusinessA0: maybe(record({ factoryAttributeCode_16: (sent?: number | string | null) => sent === '1' })),
})
export type SentMachineStation = Sent<typeof machineStation>
/** The station behind a machine's device number, with the machine. */
export type MachineStation = ReturnType<typeof machineStation>

const washMode = record({
  id: asSent<Id>,
  carWashMode: text,
  carWashModeCode: text,
  /** The steps, joined by ",". */
  carWashContent: text,
  /** Minutes. */
  carWashTime: number,
  factoryPrice: number,
  specPrice: number,
  showPrice: number,
  /** The mode to begin with. */
  isDefault: flag,
  payType: number,
  carWashModeCleanScore: number,
  carWashModeDryScore: number,
  /** What the customers of a partner pay. */
  washModelExtraAttributive: json(record({ showPrice: number })),
  /** Minutes that one factoryPrice buys at an in-bay machine. */
  carWashUnitTime: number,
  washSetDefaultTime: number,
  washTimeMaxLimit: number,
})
export type SentWashMode = Sent<typeof washMode>
/** A wash mode that a machine sells; money in yuan. */
export type WashModeItem = ReturnType<typeof washMode>

type PlateObstacle = 'UNBOUND_CAR_NO' | 'UN_MATCH_CAR_NO' | 'UN_SEND_OR_UNBOUND' | 'USE_TIMES_LIMIT'

export const rightsItem = record({
  /** The kind of right. */
  equitiesId: code<number>(),
  userEquitiesId: asSent<Id | undefined>,
  equitiesName: text,
  payType: number,
  discountPrice: number,
  isUseful: flag,
  isRecommended: flag,
  isNeedCarNo: flag,
  carNo: text,
  disableUsedCode: textCode<PlateObstacle>(),
  disableUsedReason: text,
  /** How often the plate may still change; null is no limit. */
  changeTimes: (sent?: number | string | null) => (sent === null ? null : number(sent)),
})
export type SentRight = Sent<typeof rightsItem>
/** What a member or a partner's customer may use for a wash. */
export type RightsItem = ReturnType<typeof rightsItem>

interface RightsQuery {
  deviceNo: string
  skuId: Id
  /** Minutes at an in-bay machine. */
  count?: number
  /** The plate that was read, or nothing. */
  autoBrand: string
}

export const getMicroFactoryInfoAPI = reading(
  get<{ deviceNo: string }, SentMachineStation | null>('/factory/factory/getByDeviceNo'),
  machineStation,
)

/** The partners whose payments the station takes, a letter each. */
export const getMicroFactoryThirdCompanyAPI = get<{ deviceNo: string }, string[] | null>(
  '/factory/thirdCompanyFactory/getTradeByDeviceNo',
)

const goods = record({ goodsSkuVOs: list(washMode) })

export const getFactoryGoodsListAPI = reading(
  get<{ deviceNo: string; autoBrand?: string }, Sent<typeof goods> | null>('/factory/goods/listToC'),
  goods,
)

const washModes = list(washMode)

export const getGoodsSkuByIds = reading(get<{ skuIds: Id }, Sent<typeof washModes>>('/goods/sku/list'), washModes)

/** Whether the station has offers of these kinds for certain plates. */
export const getMicroInsideAutoNoWashFlagApi = reading(
  get<{ deviceNo: string; types: string }, Sent<typeof flag>>('/factory/spec/offer/getdFactoryInsderAutoNoFlag'),
  flag,
)

/** Their files stand where the pictures do. */
const voices = list(record({ code: text, voicePath: picture }))

export const getMicroFactoryVoiceApi = reading(
  get<{ deviceNo: string }, Sent<typeof voices>>(
    '/factory/factoryDeviceVoiceConfig/findAllDeviceVoiceConfigByDeviceNo',
  ),
  voices,
)

const rights = list(rightsItem)

export const getUserFactoryRightsApi = reading(
  get<RightsQuery, Sent<typeof rights>>('/factory/goods/listUserEquitiesToCV2'),
  rights,
)

/** Binds a plate to a right. */
export const featchMemberBindNo = post<{ userEquitiesId: Id; carNo: string }>('/point/userEquities/modifyEquitiesCarNo')

/** Whether the operator has granted the driver an exception at the machine. */
const grant = record({ grantStatus: flag })

export const microGetGrantStatusApi = reading(
  get<{ deviceNo: string; type: 1 | 2 }, Sent<typeof grant> | null>('/factory/factoryUserGrant/findGrantStatus'),
  grant,
)
