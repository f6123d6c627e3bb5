import { useEffect, useRef } from 'react'
import type { LatLng } from '@/api/records'
import type { QueueStation } from '@/api/stationRecords'
import { openStations } from '@/components/station/openStations'
import { useLoad } from '@/loading/useLoad'

async function readStatuses(position: LatLng) {
  const stations = await openStations(position)
  return new Map(stations.map(({ id, workStatus }) => [String(id), workStatus]))
}

/** The records of a list don't say whether a station can serve now. The statuses are read again with the first page. */
export function useWorkStatuses(stations: QueueStation[], position: LatLng) {
  const [head] = stations
  const { data, failed, reload } = useLoad(head && 'statuses', () => readStatuses(position))
  const known = useRef(head)
  useEffect(() => {
    if (known.current && known.current !== head) reload()
    known.current = head
  }, [head, reload])
  return { statuses: data, failed: failed && !data, reload }
}
