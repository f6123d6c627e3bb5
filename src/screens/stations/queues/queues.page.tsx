/*
 * Lists open stations by page around the driver, with the most used one first, and ends with a
 * button to the map. load() fetches one page at a time, usePagedList collects the pages, and
 * useQueueExtras adds to each station what its card needs. Each time the page is shown, the
 * position is looked up again without an explanation to the driver.
 */
import { useRef } from 'react'
import { dataOf } from '@/api/answer'
import type { QueueStation } from '@/api/stationRecords'
import { getFactoryListApi } from '@/api/stations'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { Button } from '@/components/parts/Button'
import { StateView } from '@/components/parts/StateView'
import { LocateBanner } from '@/components/station/LocateBanner'
import { QueueCard } from '@/components/station/QueueCard'
import { useDriverPosition } from '@/components/station/useDriverPosition'
import { pages } from '@/constants/pages'
import { usePagedList } from '@/loading/usePagedList'
import { navigateTo } from '@/platform/navigation'
import { usePageShow } from '@/platform/page'
import { QueueCardSkeleton } from '../shared/QueueCardSkeleton'
import styles from '../shared/queueList.module.css'
import { useQueueExtras } from '../shared/useQueueExtras'

const PAGE = 5
/** After so many stations the list ends and offers the map. */
const MOST = 21

/**
 * The mark also goes into the list key: the most used station may turn up again among the near
 * ones, and two equal keys would confuse React.
 */
type Listed = QueueStation & { isFrequent?: boolean }

const moreStations = (
  <Button look="quiet" className={styles.more} onClick={() => navigateTo(pages.stations.map())}>
    查看更多站点
  </Button>
)

const empty = <StateView cause="empty" title="附近没有营业的站点" detail="下拉可以刷新" isPart />

export default function QueueListPage() {
  const { position, isKnown, isLocated, finds, locate } = useDriverPosition()
  usePageShow(() => void locate(false))
  // all pages of the list need the same centre: otherwise some stations would appear twice and others never
  const origin = useRef(position)

  async function load({ page, pageSize }: { page: number; pageSize: number }): Promise<Listed[]> {
    // The first page fixes the centre for those after it, so a new position counts from the next
    // reload.
    if (page === 1) origin.current = position
    const { lat, lng } = origin.current
    const answer = await dataOf(getFactoryListApi({ openStatus: 'OPEN', lat, lng, size: pageSize, current: page }))
    const near = answer?.factoryInfoList ?? []
    // Taken from the first page alone, or it would be repeated with each further page.
    const frequent = page === 1 && answer?.mostCommonlyUsedFactory
    const found = frequent ? [{ ...frequent, isFrequent: true }, ...near] : near
    // without the driver's position, the distances are those from a default place
    return isKnown ? found : found.map(station => ({ ...station, distance: undefined }))
  }
  const list = usePagedList(load, { pageSize: PAGE, of: finds })
  const extrasOf = useQueueExtras(list.items, position)

  // Placeholders are for the first load; when more pages load, the stations already there stay
  // visible.
  const isFirst = list.status === 'loading' && !list.items.length
  // With a most used station, four pages give 1 + 4 × 5 = 21 and the list is full. Without one,
  // four give 20, so a fifth is loaded and the slice below cuts 25 to 21.
  const isFull = list.items.length >= MOST
  return (
    <PagedScrollView
      list={isFirst ? undefined : { ...list, status: isFull ? 'end' : list.status }}
      refresherEnabled
      threshold={300}
      empty={empty}
      endText={isFull ? moreStations : undefined}
    >
      {!isLocated && <LocateBanner onGetLocation={() => locate(true)} />}
      {isFirst && [0, 1, 2].map(index => <QueueCardSkeleton key={index} />)}
      {list.items.slice(0, MOST).map(station => (
        <QueueCard
          key={`${station.factoryId} ${!!station.isFrequent}`}
          isFrequent={station.isFrequent}
          {...extrasOf(station)}
        />
      ))}
    </PagedScrollView>
  )
}
