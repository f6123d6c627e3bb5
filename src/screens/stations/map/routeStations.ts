/*
 * Turns the answer of the route search into the line and station markers that the map draws.
 */
import type { LatLng } from '@/api/records'
import type { RoutePlan } from '@/api/stationFinder'
import type { IFactoryMarker } from '@/components/station/stationMarkers'
import { enum_factory_type } from '@/constants/station'

export interface Route {
  line: LatLng[]
  markers: IFactoryMarker[]
}

/**
 * A null plan gives an empty line and no markers, so callers needn't check for null.
 */
export function readRoute(plan: RoutePlan | null): Route {
  // A missing coordinate becomes 0, not a dropped marker.
  const markers = (plan?.nearbyFactories ?? []).map(({ factoryId, lat = 0, lng = 0, factoryType }) => ({
    id: factoryId,
    latitude: lat,
    longitude: lng,
    zIndex: 1,
    appIcon: factoryType === enum_factory_type.franchise ? 'm2' : 'm1',
  }))
  return { line: plan?.steps ?? [], markers }
}
