import type { Id, Numeric } from '@/api/records'
import { enum_status, enum_work_status } from '@/constants/station'
import type { IFactoryItem } from '@/constants/stationRecords'

export interface IFactoryMarker {
  id: number
  longitude: number
  latitude: number
  zIndex: number
  /** Name of the marker's picture. */
  appIcon: string
}

/** The stations that a coupon or an activity names. */
export interface StationFilter {
  factoryScreenData: Id[]
  /** 1: a coupon names the stations that take it; anything else: those that don't. */
  type?: Numeric
}

/** The mark of a station where a coupon, an activity or a right holds. */
export const TAKES_PART = 1
const NO = 2

const { defend, openingSoon, frost } = enum_work_status
const idle: number[] = [defend, openingSoon, frost]

/** Notes at each station whether the coupon or the activity applies there. */
export function markStations(stations: IFactoryItem[], coupon?: StationFilter, activity?: StationFilter) {
  const couponIds = new Set(coupon?.factoryScreenData.map(String))
  const activityIds = new Set(activity?.factoryScreenData.map(String))
  const takesCoupon = (id: string) =>
    Number(coupon?.type) === 1 ? couponIds.has(id) : couponIds.size > 0 && !couponIds.has(id)
  return stations.map(station => ({
    ...station,
    ...(coupon && { coupon: takesCoupon(String(station.id)) ? TAKES_PART : NO }),
    ...(activity && { activity: activityIds.has(String(station.id)) ? TAKES_PART : NO }),
  }))
}

function pictureOf(station: IFactoryItem) {
  if (Number(station.activity) === TAKES_PART) return 'yes_equity'
  if (Number(station.coupon) === TAKES_PART) return 'yes_coupon'
  if (Number(station.coupon) === NO) return 'no_coupon'
  if (Number(station.cameraSerial) === 1) return 'm1_epidemic'
  if (Number(station.status) === enum_status.notOpen && Number(station.workStatus) === openingSoon) return 'm5'
  if (Number(station.dayNightMode) === 1 && Number(station.dayNightModeValue) === 1) return 'm3_tmaill'
  return Number(station.factoryType ?? 1) === 0 ? 'm2' : 'm1'
}

const canWash = ({ status, workStatus, distance }: IFactoryItem) =>
  Number(status) === enum_status.opening && !idle.includes(Number(workStatus)) && Number(distance) > 0

/** The markers of the map. Stations that take no part in an activity have none. */
export function markersOf(stations: IFactoryItem[]): IFactoryMarker[] {
  const first = stations.findIndex(canWash)
  const layer = ({ status, workStatus }: IFactoryItem, index: number) => {
    if (index === first) return index
    if (Number(status) === enum_status.opening) return 500 + index
    return Number(workStatus) === openingSoon ? -1 : 0
  }
  return stations
    .map((station, index) => ({ station, zIndex: layer(station, index) }))
    .filter(({ station }) => Number(station.activity) !== NO)
    .map(({ station, zIndex }) => ({
      id: station.id,
      longitude: Number(station.lng) || 0,
      latitude: Number(station.lat) || 0,
      zIndex,
      appIcon: pictureOf(station),
    }))
}
