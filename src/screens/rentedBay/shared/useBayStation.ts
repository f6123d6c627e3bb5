/*
 * Reads a bay for a page and copies the result into the store, where other pages find it. Until
 * the page's own reading has come, `station` falls back to the stored bay, but only if its id
 * matches; otherwise the page would show a different bay.
 */
import { useEffect } from 'react'
import { recordOf } from '@/api/answer'
import { getStationInfoClientApi, type IBayStation } from '@/api/bay'
import { sameId } from '@/api/records'
import { useReading } from '@/loading/useReading'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { usePoll } from '@/platform/timing'

/**
 * A missing or empty name is dropped together with its slash.
 */
export const nameOfBay = ({ storeName, stationName }: Pick<IBayStation, 'storeName' | 'stationName'>) =>
  [storeName, stationName].filter(Boolean).join('/')

export function useBayStation(stationId?: string) {
  const known = useSelector(({ kestroModel }) => kestroModel.stationInfo)
  const { data, failure, read } = useReading(() => recordOf(getStationInfoClientApi({ stationId: stationId ?? '' })))
  usePoll(read, stationId ? Number.POSITIVE_INFINITY : null)
  useEffect(() => {
    if (data) getDispatch()({ type: 'kestroModel/updateKestroState', payload: { key: 'stationInfo', value: data } })
  }, [data])
  return {
    station: data ?? (sameId(known?.id, stationId) ? known : undefined),
    /** Only what this page has read itself: the bay in the store may have changed. */
    current: data,
    failure,
    read,
  }
}
