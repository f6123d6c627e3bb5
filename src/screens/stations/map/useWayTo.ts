/*
 * Loads the way between two points, passes its line to the caller once, and returns it with its
 * markers as loading state.
 */
import { dataOf } from '@/api/answer'
import type { LatLng } from '@/api/records'
import { getMapLineFactoryApi } from '@/api/stationFinder'
import { lngLat } from '@/components/map/geometry'
import type { Place } from '@/components/map/mapEngine'
import { useLoad } from '@/loading/useLoad'
import { useLatest } from '@/platform/page'
import { readRoute } from './routeStations'

interface WayTo {
  place?: Place
  from?: LatLng
  onFound: (line: LatLng[]) => void
}

export function useWayTo({ place, from, onFound }: WayTo) {
  const show = useLatest(onFound)
  // The casts below rely on this key: it stays undefined until both ends exist.
  return useLoad(place && from && `${from.lat} ${from.lng} ${place.lat} ${place.lng}`, async left => {
    const ends = { origin: lngLat(from as LatLng), destination: lngLat(place as Place) }
    const found = readRoute(await dataOf(getMapLineFactoryApi(ends)))
    // A late answer or an empty line must not move the map.
    if (!left() && found.line.length) show(found.line)
    return found
  })
}
