/*
 * Describes a favourite station as the app uses it and, in `myFactoryKeys`, pairs each of its
 * fields with a key of the record.
 */
import type { Binding } from '@/utils/records'
import type { enum_status, enum_work_status } from './station'

/** A favourite station. */
export interface IMyFactoryItem {
  factoryId?: number
  factoryName?: string
  address?: string
  distance?: number | string
  workInfo?: string
  /**
   * Can also be a string, because `enum_work_status` has 'rest' among its numbers.
   */
  workStatus?: enum_work_status
  image?: string
  lat?: number | string
  lng?: number | string
  factoryTraffic?: number
  desc?: string
  factoryWashItems?: unknown[]
  /** 1 when the driver asked to be reminded of this station. */
  remindStatus?: number
  status?: enum_status
  factoryOpenTimeList?: unknown[]
}

/**
 * The keys follow no single pattern (`workInfo` has `f_work_info`, `workStatus` its own name), so
 * they can't be derived.
 */
export const myFactoryKeys: Binding<IMyFactoryItem> = {
  factoryId: 'id',
  factoryName: 'name',
  address: 'address',
  distance: 'distance',
  workInfo: 'f_work_info',
  workStatus: 'workStatus',
  image: 'image',
  lat: 'lat',
  lng: 'lng',
  factoryTraffic: 'f_factory_traffic',
  desc: 'outerDescText',
  factoryWashItems: 'factoryWashItems',
  remindStatus: 'f_remind_status',
  status: 'status',
  factoryOpenTimeList: 'factoryOpenTimeList',
}
