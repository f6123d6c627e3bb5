import { get, post, QUIET } from './endpoint'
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
  /** The number in the machine's QR code. */
  deviceNo: text,
  /** Id for reading the machine's points. */
  deviceId: asSent<Id>,
  /** Id of the box that connects the machine. */
  boxUid: text,
  /** Id for the machine's live events. */
  thirdDeviceId: asSent<Id | undefined>,
  /** 9999 and 9998 are in-bay machines; 10002 has its own customer service number. */
  stationNum: number,
  /** 1: the machine takes pickups. */
  boxNum: number,
  status: number,
  businessCategory: text,
  inOutType: text,
  /** True if the machine can wash around a roof rack. */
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
  /** 3: a partner's station, which has its own payment rules. */
  factoryType: number,
  rest: flag,
  factoryDeviceId: asSent<Id>,
  factoryParameterVO: maybe(record({ dayNightMode: number, dayNightModeValue: number })),
  factoryDevice: machineDevice,
  deviceWithTypeVO: maybe(
    record({
      id: asSent<Id | undefined>,
      machineTypeId: number,
      machineType: maybe(record({ productKey: text })),
    }),
  ),
  /** Values of `StationTakes`. */
  factoryDeviceTradeConfigs: list(record({ type: number })),
  /** A robot sends the text "1"; the number 1 doesn't count. */
  factoryBusinessA0: maybe(record({ factoryAttributeCode_16: (sent?: number | string | null) => sent === '1' })),
})
export type SentMachineStation = Sent<typeof machineStation>
export type MachineStation = ReturnType<typeof machineStation>

const washMode = record({
  id: asSent<Id>,
  carWashMode: text,
  carWashModeCode: text,
  carWashContent: text,
  carWashTime: number,
  factoryPrice: number,
  specPrice: number,
  showPrice: number,
  isDefault: flag,
  payType: number,
  carWashModeCleanScore: number,
  carWashModeDryScore: number,
  washModelExtraAttributive: json(record({ showPrice: number })),
  /** At an in-bay machine, `factoryPrice` buys this many minutes. */
  carWashUnitTime: number,
  washSetDefaultTime: number,
  washTimeMaxLimit: number,
})
export type SentWashMode = Sent<typeof washMode>
export type WashModeItem = ReturnType<typeof washMode>

type PlateObstacle = 'UNBOUND_CAR_NO' | 'UN_MATCH_CAR_NO' | 'UN_SEND_OR_UNBOUND' | 'USE_TIMES_LIMIT'

export const rightsItem = record({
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
  /** How often the plate can still be changed; null means no limit. */
  changeTimes: (sent?: number | string | null) => (sent === null ? null : number(sent)),
})
export type SentRight = Sent<typeof rightsItem>
export type RightsItem = ReturnType<typeof rightsItem>

interface RightsQuery {
  deviceNo: string
  skuId: Id
  count?: number
  autoBrand: string
}

export const getMicroFactoryInfoAPI = reading(
  get<{ deviceNo: string }, SentMachineStation | null>('/factory/factory/getByDeviceNo', QUIET),
  machineStation,
)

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

export const getMicroInsideAutoNoWashFlagApi = reading(
  get<{ deviceNo: string; types: string }, Sent<typeof flag>>('/factory/spec/offer/getdFactoryInsderAutoNoFlag'),
  flag,
)

/** The addresses of the sound files are built like those of pictures. */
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

export const featchMemberBindNo = post<{ userEquitiesId: Id; carNo: string }>('/point/userEquities/modifyEquitiesCarNo')

const grant = record({ grantStatus: flag })

export const microGetGrantStatusApi = reading(
  get<{ deviceNo: string; type: 1 | 2 }, Sent<typeof grant> | null>('/factory/factoryUserGrant/findGrantStatus'),
  grant,
)
