import { get } from './endpoint'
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

export interface MaintenanceStatus {
  factoryStatus: number
  factoryWorkStatus: number
  deviceBusinessStatus: number
}

export const addFactoryCollectApi = get<{ factoryId: Id }>('/factory/app/factoryCollect/addFactoryCollect')

export const removeFactoryCollectApi = get<{ factoryId: Id }>('/factory/app/factoryCollect/removeFactoryCollect')

export const getFactoryCollectApi = get<FavouritesQuery, IMyFactoryItemSource[] | null>(
  '/factory/app/factoryCollect/getUserFactoryCollect',
)

export const getFactoryIsCollectApi = get<{ factoryId: Id }, boolean | null>('/factory/app/factoryCollect/isCollect')

/** The device takes orders only at 2000, 0 and 2000. */
export const getFactoryStatusApi = get<{ factoryDeviceId: Id }, MaintenanceStatus | null>(
  '/factory/zeroFactoryInfo/getMaintenanceStatus',
)
