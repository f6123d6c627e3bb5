/*
 * Draws the main facts of a station: name, opening status, features, rating, address and queue
 * forecast. The station record supplies nearly everything, while the slots and their retry come
 * from the caller and are passed on to TimeSlots together with the closure found here. The
 * favourite state is kept by a hook under the station's id.
 */
import { IconBuildingWarehouse, IconMapPin, IconParking, IconStar, IconStarFilled, IconTool } from '@tabler/icons-react'
import type { StationDetail } from '@/api/stationRecords'
import { stationClosure } from '@/components/station/closure'
import { driveTo } from '@/components/station/driveTo'
import { sinceMaintenance } from '@/components/station/maintenance'
import { TimeSlots, type TimeSlotsProps } from '@/components/station/TimeSlots'
import { useFavourite } from '@/components/station/useFavourite'
import { asset } from '@/constants/files'
import { formatDistance } from '@/utils/format'
import styles from './basic.module.css'

interface BasicInfoProps {
  station: StationDetail
  forecast: Pick<TimeSlotsProps, 'slots' | 'retry'>
}

/**
 * Takes one piece of a text joined by '+': index 1 of 'a+b' gives 'b'. A missing text, a missing
 * piece and an empty piece all give the fallback.
 */
const part = (text: string | undefined, index: number) => text?.split('+')[index] || '具体见现场'

export function BasicInfo({ station, forecast }: BasicInfoProps) {
  const { name, address, distance, openStatusDescribe, openTimeDescribe } = station
  // One value serves two places: it changes the look of the opening status and tells TimeSlots
  // about the closure.
  const closure = stationClosure(station)?.kind
  // An empty result leaves the maintenance item out of the features.
  const age = sinceMaintenance(station.lastMaintenanceDays)
  const { descText1, descText3 } = station.appFactoryDescVO ?? {}
  const { isFavourite, toggle } = useFavourite(station.id)
  const Star = isFavourite ? IconStarFilled : IconStar
  return (
    <section className={styles.basic}>
      <header>
        <div>
          <h1>{name}</h1>
          <p>
            <b className={closure ? styles.stopped : undefined}>{openStatusDescribe}</b>
            {openTimeDescribe && <span>{openTimeDescribe}</span>}
          </p>
        </div>
        <button type="button" aria-label="收藏" aria-pressed={isFavourite} onClick={toggle}>
          <Star stroke={1.6} color={isFavourite ? '#ffb709' : undefined} aria-hidden />
        </button>
      </header>
      <ul className={styles.features}>
        <li>
          <IconBuildingWarehouse stroke={1.3} aria-hidden />
          {part(descText3, 0)}
        </li>
        <li>
          <IconParking stroke={1.3} aria-hidden />
          {part(descText1, 1)}
        </li>
        {age && (
          <li>
            <IconTool stroke={1.3} aria-hidden />
            {age}保养
          </li>
        )}
      </ul>
      <div className={styles.cards}>
        <Rating rating={station.factoryEvaluationVO} />
        <div className={styles.address}>
          <img src={asset('/carwash/v4/factory/address_bg.png')} alt="" />
          <p>
            <b>距你直线{formatDistance(distance)}</b>
            <span>{address}</span>
          </p>
          <button type="button" aria-label="地图导航" onClick={() => driveTo(station)}>
            <IconMapPin stroke={1.6} aria-hidden />
            地图
          </button>
        </div>
      </div>
      <div className={styles.forecast}>
        <h2>
          排队预估 <small>根据历史数据计算，可能与实际略有差异</small>
        </h2>
        <TimeSlots {...forecast} closure={closure} />
      </div>
    </section>
  )
}

function Rating({ rating }: { rating: StationDetail['factoryEvaluationVO'] }) {
  // A station without an evaluation is read as an empty object, so the count becomes 0 and the
  // score is shown as '-'.
  const { score, level, evaluationNum = 0, evaluationContent } = rating ?? {}
  const isRated = evaluationNum > 0
  // With a count of 3, the text 'good' appears in quotes, and an empty text leaves the line blank.
  // With a count of 0 the same text appears without quotes, and an empty one gives way to the
  // notice that there are no reviews.
  const comment = isRated ? evaluationContent && `"${evaluationContent}"` : evaluationContent || '暂无评价'
  return (
    <div className={styles.rating}>
      <p>
        <IconStarFilled aria-hidden />
        <b>{score || '-'}</b>
        {isRated && <em>{level}</em>}
      </p>
      {isRated && <p>{evaluationNum}条评价</p>}
      <p className={styles.comment}>{comment}</p>
    </div>
  )
}
