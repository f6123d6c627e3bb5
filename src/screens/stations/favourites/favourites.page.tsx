/*
 * Lists the driver's favourite stations in pages of five, with queue details added to each card by
 * useQueueExtras. Tapped stations are remembered, and when the page comes back to the front those
 * entries are read again, as their favourite mark may have changed.
 */
import { useRef } from 'react'
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { getFactoryListApi } from '@/api/stations'
import { PageHeader } from '@/components/header/PageHeader'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { StateView } from '@/components/parts/StateView'
import { QueueCard } from '@/components/station/QueueCard'
import { pages } from '@/constants/pages'
import { usePagedList } from '@/loading/usePagedList'
import { navigateTo } from '@/platform/navigation'
import { usePageInFront } from '@/platform/page'
import { useLocation } from '@/platform/useLocation'
import { useReturn } from '@/platform/useReturn'
import { QueueCardSkeleton } from '../shared/QueueCardSkeleton'
import styles from '../shared/queueList.module.css'
import { useQueueExtras } from '../shared/useQueueExtras'

const PAGE = 5

const empty = (
  <StateView
    cause="empty"
    title="还没有收藏站点"
    detail="点亮站点上的星标，下次从这里直接查看排队"
    action={{ text: '去看附近站点', run: () => navigateTo(pages.stations.queues()) }}
    isPart
  />
)

export default function FavouriteStationsPage() {
  const [position, , isKnown] = useLocation()
  const list = usePagedList(
    async ({ page, pageSize }) => {
      const answer = await dataOf(getFactoryListApi({ ...position, size: pageSize, current: page, isCollect: true }))
      // A missing answer counts as an empty page.
      const stations = answer?.factoryInfoList ?? []
      // without the driver's position, the distances are those from a default place
      return isKnown ? stations : stations.map(station => ({ ...station, distance: undefined }))
    },
    { pageSize: PAGE, keyOf: ({ factoryId }) => factoryId, mayShrink: true, of: isKnown },
  )
  // the driver may have removed a favourite, here or on the station's page
  const touched = useRef(new Set<Id>())
  // The set is not emptied, so a station tapped once is matched on later returns as well.
  useReturn(usePageInFront(), () => list.reread(({ factoryId }) => touched.current.has(factoryId)))
  const extrasOf = useQueueExtras(list.items, position)
  // Skeletons stand in only for the very first load; once there are items, loading more leaves
  // them in place.
  const isFirst = list.status === 'loading' && !list.items.length
  // The tap is caught in the capture phase, so the id is noted before the card's own handler runs,
  // even if that handler stops the event.
  return (
    <div className={styles.page}>
      <PageHeader title="我的收藏" />
      <PagedScrollView list={isFirst ? undefined : list} refresherEnabled threshold={300} empty={empty}>
        {isFirst && [0, 1, 2].map(index => <QueueCardSkeleton key={index} />)}
        {list.items.map(station => (
          <div key={station.factoryId} onClickCapture={() => touched.current.add(station.factoryId)}>
            <QueueCard showCollect {...extrasOf(station)} />
          </div>
        ))}
      </PagedScrollView>
    </div>
  )
}
