import { settings } from '@/constants/settings'
import { get, post } from './endpoint'
import { picture, reading, record } from './readers'
import type { Id, Numeric, Position } from './records'
import { request } from './request'

/** A station's queue camera. Goes back to the service whole, with fields that only the service reads. */
export interface ICaptureParam {
  /** Absent when the station has no queue camera. */
  id?: Id
  cameraType?: Id
  /** The last still that the service holds. */
  camera1Image?: string
}

export interface IMapPlace {
  id: Id
  title: string
  address: string
  location: { lat: number; lng: number }
  /** Metres. */
  _distance?: number
}

export interface NearStation {
  id: Id
  name: string
  address: string
  /** Metres. */
  distance: Numeric
  /** Seconds of driving. */
  distanceTime: Numeric
  /** 0: busy. */
  leisureStatus: number
}

/** A polyline is text: points joined by ";", each its longitude, "," and its latitude. */
export interface Step {
  polyline: string
}

interface SearchResult {
  count: number
  appHomeFactoryInfoVOList: { factoryId: Id; name: string; address: string; distance: Numeric }[] | null
  gaodeSuggestion: { list: IMapPlace[] } | null
}

interface RoutePlan {
  nearbyFactories: (Position & { factoryId: Id; factoryType: number })[] | null
  origin: string
  destination: string
  steps: Step[]
}

/** Longitude first. */
interface Route {
  origin: string
  destination: string
}

export const queryFactoryStationApi = get<{ factoryId: Id; cameraTypes?: Id }, ICaptureParam | null>(
  '/factory/factoryDeviceCamera/getCaptureParam',
)

/** Takes a fresh still. */
export const queryFactoryStationPhotoApi = reading(
  post<ICaptureParam, { id?: Id; cameraType?: Id; picUrl?: string } | null>('/channel/capture/app/getPicUrlForApp'),
  record({ picUrl: picture }),
)

export const lastStill = (camera?: ICaptureParam | null) => picture(camera?.camera1Image)

export const getSuggestionMap = get<
  {
    keyword: string
    /** Latitude first. */
    location: string
  },
  { list?: IMapPlace[] } | null
>('/factory/thirdApi/location')

export const getMapNearFactorytApi = post<
  Position & { openStatus: 'OPEN'; size: number; current: number },
  NearStation[] | null
>('/factory/app/factory/getNearFactory')

export const getMapSearchApi = get<Position & { keyword: string; size: number }, SearchResult | null>(
  '/factory/app/factory/getFactoryAndGeoSpot',
)

export const getMapLineFactoryApi = get<Route, RoutePlan | null>('/factory/app/factory/routePlan')

/** The map vendor's driving directions. */
export const directionDrivingApi = (route: Route) =>
  request<{ route?: { paths?: { steps: Step[] }[] } }>(`${settings.mapServiceOrigin}/v3/direction/driving`, {
    ...route,
    extensions: 'base',
    key: settings.mapKeyWeb,
  })
