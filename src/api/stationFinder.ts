/*
 * Searches for places and stations, plans routes and fetches a station's camera pictures. Calls to
 * the app's own services go through `get` and `post`, while `directionDrivingApi` asks the map
 * service through `request`. Both kinds of route end in `lineOf`, so the map gets the same flat
 * list of points from either. The order of coordinates differs: `location` has the latitude first,
 * `Route` the longitude, so a text made for one is wrong for the other.
 */
import { settings } from '@/constants/settings'
import type { enum_factory_type } from '@/constants/station'
import { get, PATIENT, post } from './endpoint'
import { asSent, code, flag, list, maybe, number, picture, reading, record, type Sent, text } from './readers'
import type { Id, LatLng, Position } from './records'
import { request } from './request'
import { type ICaptureParam, metres } from './stationRecords'

interface SentStep {
  /** Points joined by ";", each as longitude, comma and latitude. */
  polyline?: string
}

/**
 * "120.1,30.1;120.2,30.2" becomes two points, each turned from longitude first into named fields.
 * An empty polyline still splits into one empty text, which parses to NaN and is filtered out at
 * the end.
 */
export const lineOf = (steps: SentStep[] | null | undefined): LatLng[] =>
  (steps ?? [])
    .flatMap(({ polyline }) => (polyline ?? '').split(';'))
    .map(point => {
      // `map` also passes the index, which `parseFloat` ignores; `parseInt` would take it as the
      // radix.
      const [lng = Number.NaN, lat = Number.NaN] = point.split(',').map(Number.parseFloat)
      return { lat, lng }
    })
    .filter(({ lat, lng }) => Number.isFinite(lat) && Number.isFinite(lng))

/** Undefined if a coordinate is missing, because no route can lead there. */
function point(sent: Partial<Position> | null | undefined): LatLng | undefined {
  // A coordinate of 0 counts as missing, too.
  const [lat, lng] = [number(sent?.lat), number(sent?.lng)]
  return lat && lng ? { lat, lng } : undefined
}

const mapPlace = record({ id: asSent<Id>, title: text, address: text, location: point, _distance: metres })
export type SentMapPlace = Sent<typeof mapPlace>
export type IMapPlace = ReturnType<typeof mapPlace>

/**
 * Shared by the suggestions and by `gaodeSuggestion` in the search, so a place looks the same from
 * both.
 */
const places = record({ list: list(mapPlace) })

/**
 * Has no reader, so the camera's record keeps the fields that `ICaptureParam` doesn't name. The
 * photo request takes that record as its query.
 */
export const queryFactoryStationApi = get<{ factoryId: Id; cameraTypes?: Id }, ICaptureParam | null>(
  '/factory/factoryDeviceCamera/getCaptureParam',
)

export const queryFactoryStationPhotoApi = reading(
  post<ICaptureParam, { picUrl?: string } | null>('/channel/capture/app/getPicUrlForApp', PATIENT),
  record({ picUrl: picture }),
)

/**
 * Needs no request: the picture comes from the camera's record that the caller already has.
 */
export const lastStill = (camera?: ICaptureParam | null) => picture(camera?.camera1Image)

export const getSuggestionMap = reading(
  get<
    {
      keyword: string
      /** The latitude comes first. */
      location: string
    },
    Sent<typeof places> | null
  >('/factory/thirdApi/location'),
  places,
)

const nearStation = record({
  id: asSent<Id>,
  name: text,
  address: text,
  distance: metres,
  /** Seconds by car. */
  distanceTime: number,
  leisureStatus: flag,
})
export type SentNearStation = Sent<typeof nearStation>
export type NearStation = ReturnType<typeof nearStation>

export const getMapNearFactorytApi = reading(
  post<Position & { openStatus: 'OPEN'; size: number; current: number }, SentNearStation[] | null>(
    '/factory/app/factory/getNearFactory',
  ),
  list(nearStation),
)

/**
 * One answer brings two kinds of hits: stations with a `factoryId`, and places, whose `location`
 * may be undefined.
 */
const searchResult = record({
  count: number,
  appHomeFactoryInfoVOList: list(record({ factoryId: asSent<Id>, name: text, address: text, distance: metres })),
  gaodeSuggestion: maybe(places),
})
export type SentSearchResult = Sent<typeof searchResult>

export const getMapSearchApi = reading(
  get<Position & { keyword: string; size: number }, SentSearchResult | null>(
    '/factory/app/factory/getFactoryAndGeoSpot',
  ),
  searchResult,
)

/**
 * `lineOf` is the reader of `steps`, so in the result this field holds points and no longer the
 * service's steps.
 */
const routePlan = record({
  nearbyFactories: list(
    record({ factoryId: asSent<Id>, lat: number, lng: number, factoryType: code<enum_factory_type>() }),
  ),
  steps: lineOf,
})
export type SentRoutePlan = Sent<typeof routePlan>
export type RoutePlan = ReturnType<typeof routePlan>

/** The longitude comes first. */
interface Route {
  origin: string
  destination: string
}

export const getMapLineFactoryApi = reading(
  get<Route, SentRoutePlan | null>('/factory/app/factory/routePlan'),
  routePlan,
)

/**
 * Everything down to the paths is optional, because `request` also resolves with a refusal, which
 * may have no route.
 */
export interface SentDirections {
  route?: { paths?: { steps: SentStep[] }[] }
}

/**
 * The route stands at the top level of this answer and not under `data`. Only the first path is
 * used, and without one the line is empty.
 */
export async function directionDrivingApi(ends: Route) {
  const { route } = await request<SentDirections>(`${settings.mapServiceOrigin}/v3/direction/driving`, {
    ...ends,
    extensions: 'base',
    key: settings.mapKeyWeb,
  })
  return lineOf(route?.paths?.[0]?.steps)
}
