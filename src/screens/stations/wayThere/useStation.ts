/*
 * Gathers the data for the page that leads to a station. The record, the opening info, the dryer
 * setting and the still depend on the station's id, while the distance also needs the driver's
 * position. Only the record decides whether the station counts as missing.
 */
import { useEffect } from 'react'
import { dataOf } from '@/api/answer'
import {
  findFactoryDeviceSetByTypeApi,
  getDistanceToFactoryApi,
  getItemsAndOpenByIdApi,
  queryByIdV2Api,
} from '@/api/stations'
import { useDriverPosition } from '@/components/station/useDriverPosition'
import { useQueueStill } from '@/components/station/useQueueStill'
import { useLoad } from '@/loading/useLoad'
import { showModal } from '@/platform/dialogs'
import { useWhenOnTop } from '@/platform/page'
import { generateDry } from '@/utils/serviceHours'

/** The service's number for the setting that says when the dryers are switched off. */
const DRY_PAUSE = 4

export function useStation(factoryId: string) {
  const key = factoryId || undefined
  const { position, isKnown, locate } = useDriverPosition()
  const record = useLoad(key, () => dataOf(queryByIdV2Api({ factoryId })))
  const info = useLoad(key, () => dataOf(getItemsAndOpenByIdApi({ factoryId })))
  // The position is part of the key, so another position stands for another distance. Until it is
  // known the key is undefined.
  const distance = useLoad(key && isKnown ? `${key} ${position.lat} ${position.lng}` : undefined, () =>
    dataOf(getDistanceToFactoryApi({ factoryId, ...position })),
  )
  const pause = useLoad(key, () => dataOf(findFactoryDeviceSetByTypeApi({ factoryId, type: DRY_PAUSE })))

  const whenOnTop = useWhenOnTop()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the position is asked for once, when the page opens
  useEffect(() => {
    // A known position needs no search. Otherwise a search without a result leads to the dialog,
    // which is handed to whenOnTop rather than opened at once.
    if (isKnown) return
    locate(false).then(
      found =>
        found ||
        whenOnTop(() =>
          showModal({
            title: '获取定位超时',
            content: '网络环境不稳定，暂时无法获取您的定位信息，请检查网络稍后重试。',
            showCancel: false,
          }),
        ),
    )
  }, [])

  // The reload here reads only the record again; info brings its own.
  return {
    station: record.data,
    isMissing: !record.data && (record.settled || !factoryId),
    failure: record.failure,
    info,
    distance: distance.data,
    dryPause: generateDry(pause.data ?? []).timesDesc,
    still: useQueueStill(key),
    reload: record.reload,
  }
}
