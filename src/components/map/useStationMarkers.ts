/*
 * Loads the stations around a position, marks them by the given filters and turns them into map
 * markers. A new position triggers another load, while new filters only mark the loaded stations
 * again.
 */
import { useEffect, useMemo, useRef } from 'react'
import { dataOf } from '@/api/answer'
import type { LatLng } from '@/api/records'
import { getStoresApi } from '@/api/stations'
import { enum_status, enum_work_status } from '@/constants/station'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import { anyStation, openStations } from '../station/openStations'
import { markersOf, markStations, type StationFilter } from '../station/stationMarkers'

const openingSoon = { status: enum_status.notOpen, workStatus: enum_work_status.openingSoon }

/** The map also works without the stations that open soon. */
async function loadStations(position: LatLng) {
  // Both requests run at once. A failure of the second becomes `undefined`, but one of
  // `openStations` fails the whole load.
  const [open, soon] = await Promise.all([
    openStations(position),
    dataOf(getStoresApi({ ...anyStation, ...position, ...openingSoon })).catch(() => undefined),
  ])
  // Entries without an id are dropped.
  return [...(soon ?? []), ...open].filter(({ id }) => id)
}

interface Filters {
  coupon?: StationFilter
  activity?: StationFilter
}

export function useStationMarkers(position: LatLng, { coupon, activity }: Filters = {}) {
  const { data, failed, reload } = useLoad('stations', () => loadStations(position))
  useRetry(failed, reload)
  const loaded = useRef(position)
  useEffect(() => {
    // On the first run both are the same object, so the initial load isn't repeated.
    if (loaded.current === position) return
    loaded.current = position
    reload()
  }, [position, reload])

  // Memoized so that the markers keep their identity until the data or a filter changes.
  const stations = useMemo(() => markStations(data ?? [], coupon, activity), [data, coupon, activity])
  return { stations, markers: useMemo(() => markersOf(stations), [stations]), failed, reload }
}
