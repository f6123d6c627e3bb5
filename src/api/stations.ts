import type { enum_status, enum_work_status } from '@/constants/station'
import { get, post } from './endpoint'
import { flag, list, maybe, number, reading, record, type Sent, text, textCode } from './readers'
import type { Id, Position } from './records'
import {
  introduction,
  mapStation,
  metres,
  openInfo,
  queueStation,
  type SentIntroduction,
  type SentMapStation,
  type SentOpenInfo,
  type SentStationDetail,
  stationDetail,
} from './stationRecords'

interface StationsQuery extends Position {
  isShort: true
  f_total_score: 0
  status: enum_status
  workStatus?: enum_work_status
}

/** Finds open stations; with other values, those that open soon. */
export const getStoresApi = reading(
  get<StationsQuery, (SentMapStation | null)[] | null>('/factory/app/factory/list/status'),
  list(mapStation),
)

export const getFactoryIntroduceApi = reading(
  get<{ factoryId: Id; isRepeated: true; isCollect?: true; userId?: Id }, SentIntroduction | null>(
    '/factory/app/factory/queryById',
  ),
  introduction,
)

export const getDistanceToFactoryApi = reading(
  get<Position & { factoryId: Id }, string | null>('/factory/app/factory/getDistanceToFactory'),
  metres,
)

export const getItemsAndOpenByIdApi = reading(
  get<{ factoryId: Id }, SentOpenInfo | null>('/factory/app/factory/getItemsAndOpenById'),
  openInfo,
)

export const queryByIdV2Api = reading(
  get<{ factoryId: Id } & Partial<Position>, SentStationDetail | null>('/factory/app/factory/queryByIdV2'),
  stationDetail,
)

const deviceSettings = list(record({ type: number, status: number, param1: text, param2: text }))
export type SentDeviceSettings = Sent<typeof deviceSettings>

export const findFactoryDeviceSetByTypeApi = reading(
  get<{ factoryId: Id; type: number }, SentDeviceSettings>('/factory/factoryDeviceSet/findFactoryDeviceSetByType'),
  deviceSettings,
)

const nearStations = list(record({ name: text, distance: number }))

export const getNearFactoryApi = reading(
  get<Position, Sent<typeof nearStations>>('/factory/app/factory/getOrderlyFactoryList'),
  nearStations,
)

const queuePage = record({
  factoryInfoList: list(queueStation),
  mostCommonlyUsedFactory: maybe(queueStation),
})
export type SentQueuePage = Sent<typeof queuePage>

export const getFactoryListApi = reading(
  post<
    Position & { size: number; current: number } & ({ isCollect: true } | { openStatus: 'OPEN' }),
    SentQueuePage | null
  >('/factory/app/factory/queuingSituationFactoryList'),
  queuePage,
)

const hours = list(record({ factoryFree: flag }))
export type SentQueues = Record<string, Sent<typeof hours>>
export type StationQueue = ReturnType<typeof hours>

/** Answers with the next hours of each station, beginning with the present one. */
export const getFactoryQueuesApi = reading(
  post<{ factoryIds: Id[] }, SentQueues | null>('/factory/app/factory/orderCountByTimeSlots'),
  sent => new Map(Object.entries(sent).flatMap(([id, queue]) => (Array.isArray(queue) ? [[id, hours(queue)]] : []))),
)

const service = record({
  id: textCode(),
  carWashMode: text,
  carWashModeCode: text,
  carWashTime: number,
  carWashContent: text,
  factoryPrice: number,
  remainPrice: number,
  discountDetailList: list(record({ name: text, discountPrice: number })),
})
export type SentStationService = Sent<typeof service>
export type StationService = ReturnType<typeof service>

const services = record({ goodsSkuVOs: list(service) })

export const getFactoryWashModeListApi = reading(
  get<{ factoryId: Id; platformType: number }, Sent<typeof services> | null>(
    '/factory/goods/getFactoryGoodsDetailInfo',
  ),
  services,
)
