import { get, post } from './endpoint'
import type { Id, Numeric, Position } from './records'

export interface MachineDevice {
  id: Id
  /** The number on the machine's code. */
  deviceNo: string
  /** Id of its state points. */
  deviceId: Id
  /** Id of its communication box. */
  boxUid: string
  /** Id of its device events. */
  thirdDeviceId?: Id
  /** 9999 and 9998 are the first two in-bay machines, 10002 has a service line of its own. */
  stationNum?: number
  boxNum?: Numeric
  status?: number
  businessCategory?: string
  /** Codes joined by ",". */
  inOutType?: string
  /** "1": it can wash around a roof rack. */
  adStatus?: string
  factoryBrief?: Numeric
  cameraSerial?: string
}

/** The station behind a machine's device number, with the machine. */
export interface MachineStation extends Position {
  id: Id
  name: string
  address: string
  provinceId?: Id
  /** 3: a partner's station, with payment rules of its own. */
  factoryType?: number
  /** Resting at this hour. */
  rest?: boolean
  factoryDeviceId: Id
  factoryParameterVO?: { dayNightMode?: number; dayNightModeValue?: number }
  factoryDevice: MachineDevice
  deviceWithTypeVO?: { id?: Id; machineTypeId?: number; machineType?: { productKey: string } }
  /** 1 WeChat Pay, 2 Alipay, 3 points. */
  factoryDeviceTradeConfigs?: { type: number }[]
  factoryDeviceBusinesses?: object[]
  factoryDeviceRests?: object[]
  /** "1" marks the third in-bay machine. */
  factoryBusinessA0?: { factoryAttributeCode_16?: string }
}

/** A wash mode that a machine sells; money in yuan. */
export interface WashModeItem {
  id: Id
  carWashMode: string
  carWashModeCode: string
  /** The steps, joined by ",". */
  carWashContent?: string
  /** Minutes. */
  carWashTime?: Numeric
  factoryPrice: Numeric
  specPrice?: Numeric | null
  vipPrice?: Numeric | null
  showPrice?: Numeric | null
  /** 1 on the mode to begin with. */
  isDefault?: number
  payType?: number
  carWashModeCleanScore?: number
  carWashModeDryScore?: number
  /** JSON text. */
  washModelExtraAttributive?: string
  /** Minutes that one factoryPrice buys at an in-bay machine. */
  carWashUnitTime?: Numeric
  washSetDefaultTime?: Numeric
  washTimeMaxLimit?: Numeric
}

/** What a member or a partner's customer may use for a wash. */
export interface RightsItem {
  equitiesId?: Id
  userEquitiesId?: Id
  equitiesName: string
  payType: number
  discountPrice: number
  isUseful: boolean
  isRecommended?: boolean
  isNeedCarNo?: boolean
  carNo?: string
  disableUsedCode?: 'UNBOUND_CAR_NO' | 'UN_MATCH_CAR_NO' | 'UN_SEND_OR_UNBOUND' | 'USE_TIMES_LIMIT'
  disableUsedReason?: string
  /** How often the plate may still change; null is no limit. */
  changeTimes?: number | null
}

interface RightsQuery {
  deviceNo: string
  skuId: Id
  /** Minutes at an in-bay machine. */
  count?: number
  /** The plate that was read, or nothing. */
  autoBrand: string
}

export const getMicroFactoryInfoAPI = get<{ deviceNo: string }, MachineStation | null>('/factory/factory/getByDeviceNo')

/** The partners whose payments the station takes, a letter each. */
export const getMicroFactoryThirdCompanyAPI = get<{ deviceNo: string }, string[] | null>(
  '/factory/thirdCompanyFactory/getTradeByDeviceNo',
)

export const getFactoryGoodsListAPI = get<
  { deviceNo: string; autoBrand?: string },
  { goodsSkuVOs: WashModeItem[] } | null
>('/factory/goods/listToC')

export const getGoodsSkuByIds = get<{ skuIds: Id }, WashModeItem[] | null>('/goods/sku/list')

/** Whether the station has offers of these kinds for certain plates. */
export const getMicroInsideAutoNoWashFlagApi = get<{ deviceNo: string; types: string }, boolean | null>(
  '/factory/spec/offer/getdFactoryInsderAutoNoFlag',
)

export const getMicroFactoryVoiceApi = get<{ deviceNo: string }, { code: string; voicePath: string }[] | null>(
  '/factory/factoryDeviceVoiceConfig/findAllDeviceVoiceConfigByDeviceNo',
)

export const getUserFactoryRightsApi = get<RightsQuery, RightsItem[] | null>('/factory/goods/listUserEquitiesToCV2')

/** Binds a plate to a right. */
export const featchMemberBindNo = post<{ userEquitiesId: Id; carNo: string }>('/point/userEquities/modifyEquitiesCarNo')

/** Whether the operator has granted the driver an exception at the machine; 1 is yes. */
export const microGetGrantStatusApi = get<{ deviceNo: string; type: 1 | 2 }, { grantStatus?: number } | null>(
  '/factory/factoryUserGrant/findGrantStatus',
)
