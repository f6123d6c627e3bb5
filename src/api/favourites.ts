import type { enum_status, enum_work_status } from '@/constants/station'
import { get } from './endpoint'
import { code, flag, reading, record, type Sent } from './readers'
import type { Id, Position } from './records'

/** A favourite station as the service sends it, some of its keys still in the older form. */
export type IMyFactoryItemSource = {
  id: Id
  name: string
  address?: string
  distance?: number | string
  f_work_info?: string
  workStatus?: number
  image?: string
  lat?: number | string
  lng?: number | string
  f_factory_traffic?: number
  outerDescText?: string
  factoryWashItems?: unknown[]
  f_remind_status?: number
  status?: number
  factoryOpenTimeList?: unknown[]
}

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

export const getFactoryCollectApi = get<FavouritesQuery, IMyFactoryItemSource[] | null>(
  '/factory/app/factoryCollect/getUserFactoryCollect',
)

export const getFactoryIsCollectApi = reading(
  get<{ factoryId: Id }, Sent<typeof flag>>('/factory/app/factoryCollect/isCollect'),
  flag,
)

/** The device takes orders only at 2000, 0 and 2000. */
export const getFactoryStatusApi = reading(
  get<{ factoryDeviceId: Id }, SentMaintenanceStatus | null>('/factory/zeroFactoryInfo/getMaintenanceStatus'),
  maintenanceStatus,
)
