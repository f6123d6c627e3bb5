/*
 * Turns station records into map markers. markStations first notes on copies of the records
 * whether each station takes part in a coupon or an activity; markersOf then reads those marks to
 * choose pictures and to drop stations outside the activity. The order of the list matters, since
 * layers are derived from the index.
 */
import { type Id, type Numeric, sameId } from '@/api/records'
import { type MapStation, TAKES_NO_PART, TAKES_PART } from '@/api/stationRecords'
import { enum_factory_type, enum_status, enum_work_status } from '@/constants/station'

export interface IFactoryMarker {
  id: Id
  longitude: number
  latitude: number
  zIndex: number
  appIcon: string
}

export interface StationFilter {
  factoryScreenData: Id[]
  /** For coupons: 1 means that the listed stations take the coupon, anything else that all others do. */
  type?: Numeric
}

const { defend, openingSoon, frost } = enum_work_status
const idle = new Set<unknown>([defend, openingSoon, frost])

export function markStations(stations: MapStation[], coupon?: StationFilter, activity?: StationFilter): MapStation[] {
  const names = (filter: StationFilter, id: Id) => filter.factoryScreenData.some(one => sameId(one, id))
  const mark = (holds: boolean) => (holds ? TAKES_PART : TAKES_NO_PART)
  // With type 1 the list names the takers, otherwise the exceptions: ids [1] with type 0 refuse
  // station 1 and accept station 2. An empty list means that no station takes the coupon, whatever
  // the type.
  const takesCoupon = (filter: StationFilter, id: Id) =>
    Number(filter.type) === 1 ? names(filter, id) : filter.factoryScreenData.length > 0 && !names(filter, id)
  return stations.map(station => ({
    ...station,
    ...(coupon && { coupon: mark(takesCoupon(coupon, station.id)) }),
    ...(activity && { activity: mark(names(activity, station.id)) }),
  }))
}

/**
 * The first match wins, so activity and coupon marks hide the camera, the opening state and the
 * day-night mode.
 */
function pictureOf(station: MapStation) {
  if (station.activity === TAKES_PART) return 'yes_equity'
  if (station.coupon) return station.coupon === TAKES_PART ? 'yes_coupon' : 'no_coupon'
  if (station.cameraSerial) return 'm1_epidemic'
  if (station.status === enum_status.notOpen && station.workStatus === openingSoon) return 'm5'
  if (station.dayNightMode && station.dayNightModeValue) return 'm3_tmaill'
  return station.factoryType === enum_factory_type.franchise ? 'm2' : 'm1'
}

/**
 * A distance that is missing or 0 also rules a station out.
 */
const canWash = ({ status, workStatus, distance }: MapStation) =>
  status === enum_status.opening && !idle.has(workStatus) && !!distance

export function markersOf(stations: MapStation[]): IFactoryMarker[] {
  // Is -1 if no station can wash; then no index matches and every open station gets a high layer.
  const first = stations.findIndex(canWash)
  const layer = ({ status, workStatus }: MapStation, index: number) => {
    if (index === first) return index
    // The offset lifts these above the first usable station, whose layer is its bare index.
    if (status === enum_status.opening) return 500 + index
    return workStatus === openingSoon ? -1 : 0
  }
  // Layers are set before the filter, so they count positions in the full list, hidden stations
  // included.
  return stations
    .map((station, index) => ({ station, zIndex: layer(station, index) }))
    .filter(({ station }) => station.activity !== TAKES_NO_PART)
    .map(({ station, zIndex }) => ({
      id: station.id,
      longitude: station.lng ?? 0,
      latitude: station.lat ?? 0,
      zIndex,
      appIcon: pictureOf(station),
    }))
}
