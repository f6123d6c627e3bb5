import type { getMapLineFactoryApi } from '@/api/stationFinder'
import { type LatLng, lineOf } from '@/components/map/geometry'
import type { IFactoryMarker } from '@/components/station/stationMarkers'

type RoutePlan = Awaited<ReturnType<typeof getMapLineFactoryApi>>['data']

export interface Route {
  line: LatLng[]
  /** The stations along the way. */
  markers: IFactoryMarker[]
}

/** The way to a place, with what lies on it. */
export function readRoute(plan: RoutePlan): Route {
  const markers = (plan?.nearbyFactories ?? []).map(({ factoryId, lat, lng, factoryType }) => ({
    id: Number(factoryId),
    latitude: Number(lat) || 0,
    longitude: Number(lng) || 0,
    zIndex: 1,
    appIcon: Number(factoryType ?? 1) === 0 ? 'm2' : 'm1',
  }))
  return { line: lineOf(plan?.steps), markers }
}
