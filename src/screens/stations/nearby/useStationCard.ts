/*
 * Loads what a station card shows in three separate requests, so a slow or failed one doesn't hold
 * back the others. The results are joined into values ready to display.
 */
import { dataOf } from '@/api/answer'
import type { Id, LatLng } from '@/api/records'
import { getDistanceToFactoryApi, getFactoryIntroduceApi, getItemsAndOpenByIdApi } from '@/api/stations'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { formatDistance } from '@/utils/format'
import { stationTags } from './stationTags'

export function useStationCard(id: Id, position: LatLng, isKnown: boolean) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const info = useLoad(id, () => dataOf(getItemsAndOpenByIdApi({ factoryId: id })))
  // Distance waits for a known position, and a new position changes the key.
  const distance = useLoad(isKnown ? `${id} ${position.lat} ${position.lng}` : undefined, () =>
    dataOf(getDistanceToFactoryApi({ factoryId: id, ...position })),
  )
  // The user is part of the key, so a login while the card is open asks again, this time with
  // `isCollect`.
  const introduction = useLoad(`${id} ${userId}`, () =>
    dataOf(
      getFactoryIntroduceApi({
        factoryId: id,
        isRepeated: true,
        ...(userId ? { isCollect: true as const, userId } : {}),
      }),
    ),
  )
  return {
    info,
    introduction: introduction.data,
    tags: introduction.data ? stationTags(introduction.data.appFactoryDescVO) : [],
    distance: distance.data ? formatDistance(distance.data) : '--',
  }
}
