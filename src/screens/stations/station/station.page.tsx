/*
 * Shows one station with its picture, facts, services, guide and help. useStation loads the
 * detail, the services, the queues and the still separately, so the services and the queues can
 * fail and be retried on their own. The detail alone decides whether the page shows the station, a
 * skeleton or the notice that it is missing. Pulling down reloads the four parts together.
 */
import { IconShare2 } from '@tabler/icons-react'
import { useEffect, useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getFactoryQueuesApi, getFactoryWashModeListApi, queryByIdV2Api } from '@/api/stations'
import { PageHeader } from '@/components/header/PageHeader'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { slotsOf } from '@/components/station/forecast'
import { NoStation } from '@/components/station/NoStation'
import { examplePicture, StationStill } from '@/components/station/StationStill'
import { useQueueStill } from '@/components/station/useQueueStill'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { showToast } from '@/platform/dialogs'
import { usePageParams, usePageTitle } from '@/platform/page'
import { useLocation } from '@/platform/useLocation'
import { BasicInfo } from './BasicInfo'
import { DetailSkeleton } from './DetailSkeleton'
import { GuideSection } from './GuideSection'
import { HelpSection } from './HelpSection'
import { ServiceList } from './ServiceList'
import styles from './station.module.css'

const PHONE_APP = 1

function useStation(factoryId: string) {
  const [position, , isKnown] = useLocation()
  // An empty id gives no key. isMissing tests the id as well, so the notice doesn't have to wait
  // for a load to settle.
  const key = factoryId || undefined
  // Spreading false adds nothing, so the request carries a position only when it is known.
  const detail = useLoad(key, () => dataOf(queryByIdV2Api({ factoryId, ...(isKnown && position) })))
  const wasKnown = useRef(isKnown)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the station is read again for its distance once the position is known
  useEffect(() => {
    // Only the change from unknown to known reloads the detail. A position known from the start
    // needs no second request.
    if (isKnown && !wasKnown.current) detail.reload()
    wasKnown.current = isKnown
  }, [isKnown])
  // A reload has failed but older data is still there: the page keeps showing it, and the toast is
  // the only sign of the failure.
  const isOutdated = detail.failed && !!detail.data
  useEffect(() => {
    if (isOutdated) showToast('刷新失败，请稍后再试')
  }, [isOutdated])
  const goods = useLoad(key, () => dataOf(getFactoryWashModeListApi({ factoryId, platformType: PHONE_APP })))
  const queues = useLoad(key, () => dataOf(getFactoryQueuesApi({ factoryIds: [factoryId] })))
  const still = useQueueStill(factoryId)
  // The slots stay undefined until the queues have been answered, which keeps "not loaded" apart
  // from an answer without this station. Services and queues offer a retry only while there is no
  // older data to show.
  return {
    detail: detail.data,
    isMissing: !detail.data && (detail.settled || !factoryId),
    failure: detail.failure,
    goods: { services: goods.data?.goodsSkuVOs, retry: goods.failed && !goods.data ? goods.reload : undefined },
    forecast: {
      slots: queues.data === undefined ? undefined : slotsOf(queues.data?.get(factoryId)),
      retry: queues.failed && queues.data === undefined ? queues.reload : undefined,
    },
    still,
    isLoading: !detail.settled || !goods.settled || !queues.settled || still.isRefreshing,
    reload() {
      for (const part of [detail, goods, queues, still]) part.reload()
    },
  }
}

export default function StationDetailPage() {
  const { factoryId = '' } = usePageParams()
  const { detail, isMissing, failure, goods, forecast, still, isLoading, reload } = useStation(factoryId)
  // Keeps the refresher from showing during the first load, which nobody started by pulling.
  const [isPulled, setIsPulled] = useState(false)
  usePageTitle(detail?.name)

  // Works before the detail has arrived: the title and the picture have fallbacks, and the path
  // needs just the id.
  const share = () =>
    shareWeChatMiniProgram({
      title: detail?.name || 'Vandrel欢迎您来洗车~',
      path: pages.stations.station({ factoryId }),
      thumbImageUrl: still.url || examplePicture,
    })
  const refresh = () => {
    setIsPulled(true)
    reload()
  }
  return (
    <div className={styles.page}>
      <PagedScrollView refresherEnabled refresherTriggered={isPulled && isLoading} refresherRefresh={refresh}>
        <div className={isMissing ? styles.missing : styles.picture}>
          {!isMissing && <StationStill url={still.url} loading={still.isLoading} />}
        </div>
        {detail && (
          <>
            <BasicInfo station={detail} forecast={forecast} />
            <ServiceList {...goods} />
            <GuideSection
              items={detail.appFactoryGpsVOList}
              routeImage={detail.appFactoryDescVO?.routeImage || undefined}
            />
          </>
        )}
        {isMissing && <NoStation failure={failure} retry={reload} isPart />}
        {!detail && !isMissing && <DetailSkeleton />}
        <HelpSection />
      </PagedScrollView>
      <PageHeader
        className={styles.head}
        rightContent={
          !isMissing && (
            <button type="button" aria-label="分享" onClick={share}>
              <IconShare2 stroke={1.8} aria-hidden />
            </button>
          )
        }
      />
    </div>
  )
}
