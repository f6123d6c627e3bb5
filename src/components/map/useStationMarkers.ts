import { useEffect, useMemo, useRef } from 'react'
import { dataOf, listOf } from '@/api/answer'
import { getStoresApi } from '@/api/stations'
import { enum_status, enum_work_status } from '@/constants/station'
import { useLoad } from '@/loading/useLoad'
import { markersOf, markStations, type StationFilter } from '../station/stationMarkers'
import type { LatLng } from './geometry'

const always = { isShort: true, f_total_score: 0 } as const
const openingSoon = { status: enum_status.notOpen, workStatus: enum_work_status.openingSoon }

/** The open stations and those that open soon; a map without the latter is still a map. */
async function loadStations(position: LatLng) {
  const [open, soon] = await Promise.all([
    listOf(getStoresApi({ ...always, ...position, status: enum_status.opening })),
    dataOf(getStoresApi({ ...always, ...position, ...openingSoon })).catch(() => undefined),
  ])
  return [...(soon ?? []), ...open].filter(station => station?.id)
}

interface Filters {
  coupon?: StationFilter
  activity?: StationFilter
}

/** The pins around a position, loaded anew for each new one; the old ones stay until then. */
export function useStationMarkers(position: LatLng, { coupon, activity }: Filters = {}) {
  const { data, failed, reload } = useLoad('stations', () => loadStations(position))
  const loaded = useRef(position)
  useEffect(() => {
    if (loaded.current === position) return
    loaded.current = position
    reload()
  }, [position, reload])

  const stations = useMemo(() => markStations(data ?? [], coupon, activity), [data, coupon, activity])
  return { stations, markers: useMemo(() => markersOf(stations), [stations]), failed, reload }
}
