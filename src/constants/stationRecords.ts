import type { Binding } from '@/utils/records'
import type { enum_status, enum_work_status } from './station'

/** A station of the lists and the map. Coordinates are GCJ-02. */
export interface IFactoryItem {
  id: number
  name: string
  lng: number | string
  lat: number | string
  address?: string
  province?: string
  city?: string
  district?: string
  /** Metres from the driver. */
  distance?: number | string
  dayNightMode?: number
  dayNightModeValue?: number
  cameraSerial?: number | string
  factoryStars?: number
  businessCategory?: string
  /** Number of wash places. */
  stationNum?: number
  status?: enum_status
  workStatus?: enum_work_status
  skillScore?: number
  locationType?: number
  /** 0 is a franchise, anything else the operator's own. */
  factoryType?: number
  /** Opening information as JSON text. */
  workInfo?: string
  factoryTraffic?: number
  /** Set by the map: 1 when the coupon being looked at can be used here, 2 when it can't. */
  coupon?: number
  /** The same for a right or an activity. */
  activity?: number
}

/** A time when a station rests or is closed. */
export interface IFactoryRestDetailItem {
  factoryId?: number
  /** The notice on the station's card and pages. */
  homeTip?: string
  /** The notice in the wash flow. */
  washTip?: string
  invalidWeek?: string
  startTime?: string
  endTime?: string
  startDate?: string
  endDate?: string
}

export interface IFactoryDescItem {
  factoryId?: number
  /** Short features joined by "+". */
  outerDescText?: string
  /** Picture of the way in. */
  routeImage?: string
  /** Parts joined by "+". */
  descText1?: string
  descText2?: string
  descText3?: string
  descImage1?: string
  descImage2?: string
  descImage3?: string
}

/** A picture that guides through the car park, by day and by night. */
export interface IFactoryGpsItem {
  factoryId?: number
  image?: string
  imageNight?: string
  desc?: string
  descNight?: string
}

/** A favourite station. */
export interface IMyFactoryItem {
  factoryId?: number
  factoryName?: string
  address?: string
  distance?: number | string
  workInfo?: string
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
