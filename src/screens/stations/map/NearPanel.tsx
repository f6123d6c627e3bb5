/*
 * Shows a foldable list of open stations near a position, with tools to fold it, return to the
 * driver's place and search. usePagedList fetches the stations page by page, and the panel ends
 * the list early and points to the map for the rest. Each row joins two sources: the list gives
 * name, distance and queue state, while the map's `stations`, matched by id, tell whether the
 * station is closed.
 */
import { IconChevronDown, IconChevronRight, IconChevronUp, IconCurrentLocation, IconSearch } from '@tabler/icons-react'
import { useState } from 'react'
import { dataOf } from '@/api/answer'
import { type LatLng, sameId } from '@/api/records'
import { getMapNearFactorytApi, type NearStation } from '@/api/stationFinder'
import type { MapStation } from '@/api/stationRecords'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { Tag } from '@/components/parts/Tag'
import { ClosureTag } from '@/components/station/ClosureTag'
import { stationClosure } from '@/components/station/closure'
import { LocateBanner } from '@/components/station/LocateBanner'
import { openStation } from '@/components/station/QueueCard'
import { settings } from '@/constants/settings'
import { usePagedList } from '@/loading/usePagedList'
import { useRetry } from '@/loading/useRetry'
import { formatDistance, formatDistanceTime } from '@/utils/format'
import styles from './nearPanel.module.css'

const PAGE = 10
/**
 * Two pages of 10, so the list ends at 20 stations even if the service has more.
 */
const MOST = 2 * PAGE

interface NearPanelProps {
  position: LatLng
  /** Unlike those of a list, these stations say whether they can serve now. */
  stations: MapStation[]
  /** False while `position` is only a default place. */
  isKnown: boolean
  /**
   * Decides only whether the banner asking for the location is shown; whether rows show distances
   * depends on `isKnown`.
   */
  isLocated: boolean
  onBackToOrigin: () => void
  onSearch: () => void
  onGetLocation: () => void
}

export function NearPanel({
  position,
  stations,
  isKnown,
  isLocated,
  onBackToOrigin,
  onSearch,
  onGetLocation,
}: NearPanelProps) {
  // Folding only changes the class and sets `inert`: the list stays mounted with its loaded items
  // but can't be tapped or focused.
  const [isOpen, setIsOpen] = useState(true)
  const { lat, lng } = position
  // The service is asked for open stations only, and a missing answer counts as an empty page.
  const list = usePagedList(
    async ({ page, pageSize }) =>
      (await dataOf(getMapNearFactorytApi({ lat, lng, openStatus: 'OPEN', size: pageSize, current: page }))) ?? [],
    { pageSize: PAGE, of: position },
  )
  // Watches the list's own status, not the one overridden for the view below.
  useRetry(list.status === 'failed', list.loadNext)
  // From here on the view is told `end`, whatever the list's own status is. With fewer stations,
  // say 13, that status is passed on unchanged.
  const isFull = list.items.length >= MOST
  const Chevron = isOpen ? IconChevronDown : IconChevronUp
  return (
    <section className={styles.panel} aria-label="附近站点">
      <div className={styles.tools}>
        <img className={styles.logo} src={settings.mapLogo} alt="地图服务商" />
        <button type="button" className={styles.toggle} aria-expanded={isOpen} onClick={() => setIsOpen(!isOpen)}>
          <Chevron stroke={1.8} aria-hidden />
          {isOpen ? '收起列表' : '展开列表'}
        </button>
        <button type="button" className={styles.origin} aria-label="回到我的位置" onClick={onBackToOrigin}>
          <IconCurrentLocation stroke={1.6} aria-hidden />
        </button>
      </div>
      {!isLocated && <LocateBanner onGetLocation={onGetLocation} />}
      <div className={`${styles.list} ${isOpen ? '' : styles.closed}`} inert={!isOpen}>
        <PagedScrollView
          list={{ ...list, status: isFull ? 'end' : list.status }}
          empty="附近没有营业的站点"
          endText={isFull ? '更多站点请看地图' : undefined}
        >
          {list.items.map(station => (
            <button key={station.id} type="button" className={styles.station} onClick={() => openStation(station.id)}>
              <span>
                <b>
                  <Leisure near={station} station={stations.find(({ id }) => sameId(id, station.id))} />
                  {station.name}
                </b>
                <span>{station.address || '-'}</span>
                {isKnown && (
                  <span>
                    距你{formatDistance(station.distance)} - 预计行驶
                    {formatDistanceTime(station.distanceTime)}
                  </span>
                )}
              </span>
              <IconChevronRight stroke={1.6} aria-hidden />
            </button>
          ))}
        </PagedScrollView>
      </div>
      <div className={styles.entry}>
        <button type="button" onClick={onSearch}>
          <IconSearch stroke={1.8} aria-hidden />
          输入地点，发现沿途门店
        </button>
      </div>
    </section>
  )
}

function Leisure({ near: { leisureStatus }, station }: { near: NearStation; station?: MapStation }) {
  // Undefined if the map doesn't hold this station; the tag then depends on `leisureStatus` alone.
  const closure = station && stationClosure(station)
  // A closure outranks the queue state, since a station that can't serve shouldn't be praised for
  // having no queue.
  if (closure) return <ClosureTag kind={closure.kind} />
  // Only undefined counts as unknown and shows no tag; false means busy.
  if (leisureStatus === undefined) return null
  return leisureStatus ? <Tag tone="good">不排队</Tag> : <Tag tone="accent">繁忙</Tag>
}
