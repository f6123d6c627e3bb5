/*
 * Fetches forecasts and camera pictures for a list of stations and returns a lookup that tells
 * what is known of one station so far. An effect picks out the records not asked for yet, sends
 * one queue request for them together and one photo request for each camera, and merges the
 * answers into a shared map as they arrive.
 */
import { useEffect, useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { queryFactoryStationPhotoApi } from '@/api/stationFinder'
import { getFactoryQueuesApi, type QueueStation } from '@/api/stations'
import { slotsOf, type TimeSlot } from '@/components/station/forecast'

interface Extras {
  slots?: TimeSlot[]
  still?: string
}

/** What a list of stations gets later than its records: the next hours of each, and a fresh picture of its queue. */
export function useQueueExtras(stations: QueueStation[]) {
  // Records are remembered by object identity: a list that grows asks for the added ones only,
  // while a reloaded list of new objects is asked for afresh.
  const asked = useRef(new WeakSet<QueueStation>())
  const [extras, setExtras] = useState(new Map<QueueStation, Extras>())

  useEffect(() => {
    const fresh = stations.filter(station => !asked.current.has(station))
    if (!fresh.length) return
    for (const station of fresh) asked.current.add(station)
    // Slots and picture of a station arrive in either order, so each is spread over the known
    // entry; replacing the entry would lose whichever came first.
    const learn = (found: [QueueStation, Extras][]) =>
      setExtras(
        known => new Map([...known, ...found.map(([key, more]) => [key, { ...known.get(key), ...more }] as const)]),
      )

    dataOf(getFactoryQueuesApi({ factoryIds: [...new Set(fresh.map(({ factoryId }) => factoryId))] }))
      .catch(() => undefined)
      .then(queues => learn(fresh.map(station => [station, { slots: slotsOf(queues?.[station.factoryId]) }])))
    for (const station of fresh)
      if (station.cameraParamVO?.id)
        dataOf(queryFactoryStationPhotoApi(station.cameraParamVO)).then(
          photo => photo?.picUrl && learn([[station, { still: photo.picUrl }]]),
          () => undefined,
        )
  }, [stations])

  return (station: QueueStation) => {
    const { slots, still = station.cameraParamVO?.camera1Image } = extras.get(station) ?? {}
    return { slots, still }
  }
}
