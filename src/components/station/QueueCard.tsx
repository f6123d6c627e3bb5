/*
 * Shows one station of the queue list: its picture, name, score, distance and the forecast of the
 * queue. The closure is worked out once and then steers three places: the text in place of a
 * missing picture, the tag beside the score, and what TimeSlots shows. The picture and the name
 * both open the station's page, while the distance starts navigation. Pictures and slots are
 * loaded by the caller and only passed through.
 */
import { IconNavigation, IconStarFilled } from '@tabler/icons-react'
import type { Id } from '@/api/records'
import type { QueueStation } from '@/api/stationRecords'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { formatDistance } from '@/utils/format'
import { ClosureTag } from './ClosureTag'
import { stationClosure } from './closure'
import { driveTo } from './driveTo'
import { FavouriteStar } from './FavouriteStar'
import { sinceMaintenance } from './maintenance'
import styles from './queueCard.module.css'
import { StationStill } from './StationStill'
import { TimeSlots, type TimeSlotsProps } from './TimeSlots'

/**
 * The closure is not taken from the caller, because the card derives it from the station.
 */
interface QueueCardProps extends Pick<TimeSlotsProps, 'slots' | 'retry'> {
  station: QueueStation
  /**
   * Overrides the status in the station record, for callers that hold a newer one. If left out,
   * the record's own value is used.
   */
  workStatus?: QueueStation['workStatus']
  still?: string
  stillLoading?: boolean
  isFrequent?: boolean
  /**
   * Off unless asked for, whereas the time slots are shown unless turned off.
   */
  showCollect?: boolean
  showTimeSlot?: boolean
}

/**
 * Exported so that other lists can open a station in the same way as the card.
 */
export const openStation = (factoryId: Id) => navigateTo(pages.stations.station({ factoryId }))

export function QueueCard({
  station,
  workStatus = station.workStatus,
  still,
  stillLoading,
  showTimeSlot = true,
  slots,
  retry,
  ...marks
}: QueueCardProps) {
  // The rating may be missing. A score of 0 is shown as "-" too, because the fallback below uses
  // ||.
  const { factoryId, name, distance, factoryEvaluationVO: rating } = station
  // Undefined for a station without a closure, which then gets no tag and shows its slots.
  const closure = stationClosure({ status: station.status, workStatus })?.kind
  // When this is empty, the maintenance note is left out altogether.
  const age = sinceMaintenance(station.lastMaintainTaskDay)
  const open = () => openStation(factoryId)
  return (
    <article className={styles.card}>
      <button type="button" className={styles.picture} aria-label={`${name}的详情`} onClick={open}>
        <StationStill url={still} loading={stillLoading} missing={closure === 'soon' ? '门店待开业' : undefined} />
        {marks.isFrequent && (
          <img className={styles.frequent} src={asset('/carwash/v4/factory/factory_frequent.png')} alt="常去站点" />
        )}
      </button>
      {marks.showCollect && <FavouriteStar station={station} className={styles.star} />}
      <header className={styles.head}>
        <button type="button" className={styles.name} onClick={open}>
          <h2>{name}</h2>
          <p>
            <IconStarFilled aria-hidden />
            <b>{rating?.score || '-'}</b>
            {closure && <ClosureTag kind={closure} />}
            {age && <span>{age}保养</span>}
          </p>
        </button>
        <button type="button" className={styles.distance} aria-label={`导航到${name}`} onClick={() => driveTo(station)}>
          <IconNavigation stroke={1.6} aria-hidden />
          {formatDistance(distance)}
        </button>
      </header>
      {showTimeSlot && (
        <div className={styles.slots}>
          <TimeSlots slots={slots} retry={retry} closure={closure} />
        </div>
      )}
    </article>
  )
}
