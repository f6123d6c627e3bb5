/*
 * Adds to each station of a list what arrives later than its record: a forecast, a camera still
 * and a work status. An effect asks for the forecasts in one batch and for the photos one by one,
 * and merges the answers into a map kept by station id. The returned function joins a station with
 * whatever that map holds at the moment.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import type { LatLng } from '@/api/records'
import { lastStill, queryFactoryStationPhotoApi } from '@/api/stationFinder'
import type { QueueStation } from '@/api/stationRecords'
import { getFactoryQueuesApi } from '@/api/stations'
import { slotsOf, type TimeSlot } from '@/components/station/forecast'
import { useWorkStatuses } from './useWorkStatuses'

interface Extras {
  slots?: TimeSlot[]
  still?: string
  failed?: boolean
}

const idOf = ({ factoryId }: QueueStation) => String(factoryId)

/** When the list is read again, each station keeps its old picture and forecast until the new ones have arrived. */
export function useQueueExtras(stations: QueueStation[], position: LatLng) {
  // Holds the record objects, not their ids: new objects for known ids are asked for again, while
  // objects seen before are skipped when the list grows.
  const asked = useRef(new WeakSet<QueueStation>())
  const [extras, setExtras] = useState(new Map<string, Extras>())
  const work = useWorkStatuses(stations, position)

  // Merges into the newest map, so answers can arrive in any order. News of a failure leaves
  // earlier slots in place.
  const learn = useCallback(
    (id: string, news: Extras) => setExtras(known => new Map(known).set(id, { ...known.get(id), ...news })),
    [],
  )
  const forecast = useCallback(
    (wanted: QueueStation[]) =>
      dataOf(getFactoryQueuesApi({ factoryIds: wanted.map(({ factoryId }) => factoryId) })).then(
        queues => {
          for (const id of wanted.map(idOf)) learn(id, { slots: slotsOf(queues?.get(id)), failed: false })
        },
        () => {
          for (const id of wanted.map(idOf)) learn(id, { failed: true })
        },
      ),
    [learn],
  )

  useEffect(() => {
    const fresh = new Map(
      stations.flatMap(station => (asked.current.has(station) ? [] : [[idOf(station), station] as const])),
    )
    if (!fresh.size) return
    // Marked before the answers arrive, so a changed list doesn't send the same requests twice.
    for (const station of stations) asked.current.add(station)
    forecast([...fresh.values()])
    for (const [id, { cameraParamVO: camera }] of fresh)
      if (camera?.id)
        dataOf(queryFactoryStationPhotoApi(camera)).then(
          photo => photo?.picUrl && learn(id, { still: photo.picUrl }),
          () => undefined,
        )
  }, [stations, forecast, learn])

  // Clears the failed flags first, so these forecasts offer no retry while they are being read.
  function retry() {
    if (work.failed) work.reload()
    const failed = stations.filter(station => extras.get(idOf(station))?.failed)
    for (const station of failed) learn(idOf(station), { failed: false })
    if (failed.length) forecast(failed)
  }

  return (station: QueueStation) => {
    const { slots, failed, still = lastStill(station.cameraParamVO) } = extras.get(idOf(station)) ?? {}
    return {
      station,
      workStatus: station.workStatus ?? work.statuses?.get(idOf(station)),
      still,
      // the forecast doesn't know whether the station is out of service, so it waits for the status
      slots: work.statuses ? slots : undefined,
      retry: (failed && !slots) || work.failed ? retry : undefined,
    }
  }
}
