/*
 * Shows the card of the one station chosen on the map, with a close button that is there in each
 * state. Details and still picture load separately by id, so the card can appear while its picture
 * is still loading.
 */
import { dataOf } from '@/api/answer'
import type { Id, LatLng } from '@/api/records'
import { queryByIdV2Api } from '@/api/stations'
import { CloseButton } from '@/components/parts/CloseButton'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { QueueCard } from '@/components/station/QueueCard'
import { useQueueStill } from '@/components/station/useQueueStill'
import { useLoad } from '@/loading/useLoad'
import styles from './map.module.css'

interface ChosenStationProps {
  id: Id
  position?: LatLng
  close: () => void
}

export function ChosenStation({ id, position, close }: ChosenStationProps) {
  // `position` may be undefined; spreading it then adds nothing to the request.
  const load = useLoad(id, () => dataOf(queryByIdV2Api({ factoryId: id, ...position })))
  // `data` comes first: with it the card is shown. Without it, `settled` separates the error view,
  // which also covers an empty answer, from the skeletons.
  const { data, settled } = load
  const still = useQueueStill(id)
  return (
    <div className={styles.chosen}>
      {data && (
        <QueueCard
          station={{
            ...data,
            factoryId: data.id,
            lastMaintainTaskDay: data.lastMaintenanceDays,
          }}
          still={still.url}
          stillLoading={still.isLoading}
          showTimeSlot={false}
        />
      )}
      {!data && settled && <StateView cause={load} title="获取门店信息失败" isPart />}
      {!data && !settled && (
        <div className={styles.waiting}>
          <Skeleton width={351} height={196} />
          <Skeleton width={160} height={20} />
          <Skeleton width={90} height={16} />
        </div>
      )}
      <CloseButton className={styles.close} onClick={close} />
    </div>
  )
}
