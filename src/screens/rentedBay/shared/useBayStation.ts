import { useEffect } from 'react'
import { recordOf } from '@/api/answer'
import { getStationInfoClientApi, type IBayStation } from '@/api/bay'
import { sameId } from '@/api/records'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'

export const nameOfBay = ({ storeName, stationName }: Pick<IBayStation, 'storeName' | 'stationName'>) =>
  [storeName, stationName].filter(Boolean).join('/')

/** The bay that the driver stands at. The pages after the first one know it at once. */
export function useBayStation(stationId?: string) {
  const known = useSelector(({ kestroModel }) => kestroModel.stationInfo)
  const { data, failed, failure, reload } = useLoad(stationId, () =>
    recordOf(getStationInfoClientApi({ stationId: stationId as string })),
  )
  useEffect(() => {
    if (data) getDispatch()({ type: 'kestroModel/updateKestroState', payload: { key: 'stationInfo', value: data } })
  }, [data])
  const station = data ?? (sameId(known?.id, stationId) ? known : undefined)
  return { station, failed, failure, reload }
}
