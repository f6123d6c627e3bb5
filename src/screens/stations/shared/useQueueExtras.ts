import { useEffect, useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { lastStill, queryFactoryStationPhotoApi } from '@/api/stationFinder'
import { getFactoryQueuesApi, type QueueStation } from '@/api/stations'
import { slotsOf, type TimeSlot } from '@/components/station/forecast'

interface Extras {
  slots?: TimeSlot[]
  still?: string
}

const idOf = ({ factoryId }: QueueStation) => String(factoryId)

/**
 * What a list of stations gets later than its records: the next hours of each, and a fresh picture of its queue. Those of
 * an older record of the same station stay until then.
 */
export function useQueueExtras(stations: QueueStation[]) {
  const asked = useRef(new WeakSet<QueueStation>())
  const [extras, setExtras] = useState(new Map<string, Extras>())

  useEffect(() => {
    const fresh = new Map(
      stations.flatMap(station => (asked.current.has(station) ? [] : [[idOf(station), station] as const])),
    )
    if (!fresh.size) return
    for (const station of stations) asked.current.add(station)
    const learn = (id: string, merge: (known?: Extras) => Extras) =>
      setExtras(known => new Map(known).set(id, merge(known.get(id))))

    dataOf(getFactoryQueuesApi({ factoryIds: [...fresh.values()].map(({ factoryId }) => factoryId) })).then(
      queues => {
        for (const id of fresh.keys()) learn(id, known => ({ ...known, slots: slotsOf(queues?.[id]) }))
      },
      () => {
        for (const id of fresh.keys()) learn(id, known => ({ slots: slotsOf(undefined), ...known }))
      },
    )
    for (const [id, { cameraParamVO: camera }] of fresh)
      if (camera?.id)
        dataOf(queryFactoryStationPhotoApi(camera)).then(
          photo => photo?.picUrl && learn(id, known => ({ ...known, still: photo.picUrl })),
          () => undefined,
        )
  }, [stations])

  return (station: QueueStation) => {
    const { slots, still = lastStill(station.cameraParamVO) } = extras.get(idOf(station)) ?? {}
    return { slots, still }
  }
}
