import type { enum_status, enum_work_status } from '@/constants/station'
import { get } from './endpoint'
import { asSent, code, flag, list, number, reading, record, type Sent, text } from './readers'
import type { Id, Position } from './records'

const sentFavourite = record({
  id: asSent<Id>,
  name: text,
  address: text,
  distance: number,
  f_work_info: text,
  workStatus: code<Exclude<enum_work_status, string>>(),
  image: text,
  lat: number,
  lng: number,
  f_factory_traffic: number,
  outerDescText: text,
  factoryWashItems: asSent<unknown[] | undefined>,
  f_remind_status: flag,
  status: code<enum_status>(),
  factoryOpenTimeList: asSent<unknown[] | undefined>,
})
export type SentFavourite = Sent<typeof sentFavourite>

function favourite(sent: SentFavourite) {
  const { id, name, f_work_info, f_factory_traffic, outerDescText, f_remind_status, ...station } = sentFavourite(sent)
  return {
    ...station,
    factoryId: id,
    factoryName: name,
    workInfo: f_work_info,
    factoryTraffic: f_factory_traffic,
    desc: outerDescText,
    remindStatus: f_remind_status,
  }
}
export type IMyFactoryItem = ReturnType<typeof favourite>

export interface FavouritesQuery extends Position {
  isShort: true
  length: number
  pageSize?: number
  pageNum?: number
}

const maintenanceStatus = record({
  factoryStatus: code<enum_status>(),
  factoryWorkStatus: code<Exclude<enum_work_status, string>>(),
  deviceBusinessStatus: code<enum_status>(),
})
export type SentMaintenanceStatus = Sent<typeof maintenanceStatus>
export type MaintenanceStatus = ReturnType<typeof maintenanceStatus>

export const addFactoryCollectApi = get<{ factoryId: Id }>('/factory/app/factoryCollect/addFactoryCollect')

export const removeFactoryCollectApi = get<{ factoryId: Id }>('/factory/app/factoryCollect/removeFactoryCollect')

export const getFactoryCollectApi = reading(
  get<FavouritesQuery, SentFavourite[] | null>('/factory/app/factoryCollect/getUserFactoryCollect'),
  list(favourite),
)

export const getFactoryIsCollectApi = reading(
  get<{ factoryId: Id }, Sent<typeof flag>>('/factory/app/factoryCollect/isCollect'),
  flag,
)

/** The station only takes orders if the three values are 2000, 0 and 2000, in this order. */
export const getFactoryStatusApi = reading(
  get<{ factoryDeviceId: Id }, SentMaintenanceStatus | null>('/factory/zeroFactoryInfo/getMaintenanceStatus'),
  maintenanceStatus,
)
