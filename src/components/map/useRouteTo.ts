/*
 * Loads the driving route from a position to a station, and loads it again when the position
 * changes.
 */
import { useEffect, useRef } from 'react'
import type { LatLng } from '@/api/records'
import { directionDrivingApi } from '@/api/stationFinder'
import { useLoad } from '@/loading/useLoad'
import type { IFactoryMarker } from '../station/stationMarkers'
import { lngLat } from './geometry'

/**
 * One shared array, so that the result keeps its identity while there is no route.
 */
const nowhere: LatLng[] = []

export function useRouteTo(station: IFactoryMarker | undefined, from?: LatLng) {
  const { data, reload } = useLoad(station && from && station.id, async () => {
    const { latitude: lat, longitude: lng } = station as IFactoryMarker
    return directionDrivingApi({ origin: lngLat(from as LatLng), destination: lngLat({ lat, lng }) })
  })
  const start = useRef(from)
  useEffect(() => {
    // Compares by identity; the first run finds the starting position and doesn't reload.
    if (start.current === from) return
    start.current = from
    reload()
  }, [from, reload])
  return data ?? nowhere
}
