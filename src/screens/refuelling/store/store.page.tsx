/*
 * Shows one refuelling store: address, tags, hours, photos of the grounds, reminders, and a button
 * that starts navigation. The store id comes from the page's parameters. The position is looked up
 * before the store is requested, because the request carries the coordinates. Until the store is
 * there, the page shows a notice, an error or a progress ring instead.
 */
import { IconClock, IconNavigation } from '@tabler/icons-react'
import { recordOf } from '@/api/answer'
import { getStoreInfoApi, type IRefuelStore } from '@/api/refuelStores'
import { PageNotice } from '@/components/lazy/PageNotice'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { driveTo } from '@/components/station/driveTo'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { reportEvent } from '@/models/reportEvent'
import { navigateToWeb } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { useLocation } from '@/platform/useLocation'
import { inTime } from '@/utils/inTime'
import { StoreTags } from '../shared/StoreTags'
import { hoursOf } from '../shared/storeHours'
import { addressOf, distanceOf } from '../shared/storeText'
import { useLanePosition } from '../shared/useLanePosition'
import { GroundsGuide } from './GroundsGuide'
import styles from './store.module.css'

/**
 * In milliseconds, the longest that the store's request waits for the position.
 */
const PATIENCE = 10_000

/** If the phone doesn't tell its position in time, the last known one counts. */
function useStore(storeId: string | undefined) {
  const { position, locate } = useLanePosition()
  return useLoad(storeId, async () => {
    // A refusal, an error or a timeout all become undefined, so a missing position delays the
    // store by up to ten seconds but doesn't keep it from loading.
    const found = await inTime(locate({ quiet: true }), PATIENCE).catch(() => undefined)
    const { sourceLongitude: longitude, sourceLatitude: latitude } = found ?? position
    // The cast is for the type alone, since storeId may be undefined in the page's parameters; the
    // page shows its notFound notice in that case.
    return recordOf(getStoreInfoApi({ storeId: storeId as string, longitude, latitude }))
  })
}

function StoreFacts({ store }: { store: IRefuelStore }) {
  const hours = hoursOf(store)
  const [, , isLocated] = useLocation()
  // Undefined until the phone is located, and then the card has no distance at its side. A
  // distance of 3.27 shows as 约3.3km.
  const distance = distanceOf(store, isLocated)
  return (
    <Card title={store.storeName} aside={distance && `约${distance}`}>
      <p className={styles.address}>{addressOf(store)}</p>
      <StoreTags tags={store.tagList} wrap />
      {hours && (
        <p className={styles.hours}>
          营业时间
          <IconClock stroke={1.6} aria-hidden />
          {hours.startTime}-{hours.endTime}
        </p>
      )}
    </Card>
  )
}

export default function HvStationDetailPage() {
  const { storeId } = usePageParams()
  // Called before the early returns below, because React needs the same hooks to run on every
  // render.
  const load = useStore(storeId)
  const { data: store } = load

  if (!storeId) return <PageNotice cause="notFound" title="站点不存在" />
  // Failure counts just while there is no store, so one that has already loaded stays on screen if
  // a later load fails.
  if (!store && load.failed) return <StateView cause={load} title="站点加载失败" detail="网络异常，请重试" />
  if (!store) return <div className="ring" role="progressbar" aria-label="正在读取站点" />

  function navigate({ latitude, longitude, storeName }: IRefuelStore) {
    driveTo({ lat: latitude, lng: longitude, name: storeName })
    reportEvent('halvo_detail_play_navigation')
  }
  return (
    <div className={styles.screen}>
      <div className={styles.body}>
        {store.homeTip && <p className={styles.tip}>{store.homeTip}</p>}
        <StoreFacts store={store} />
        <GroundsGuide store={store} />
        {store.reminder.length > 0 && (
          <Card title="温馨提示">
            <ul className={styles.reminders}>
              {store.reminder.map(line => (
                <li key={line}>• {line}</li>
              ))}
            </ul>
          </Card>
        )}
        <div className={styles.help}>
          <Button look="quiet" onClick={() => navigateToWeb(`${settings.webOrigin}/halvo/halvoIntroduce.html`)}>
            加油帮助
          </Button>
        </div>
      </div>
      <FootBar>
        <Button onClick={() => navigate(store)}>
          <IconNavigation stroke={1.6} aria-hidden />
          导航
        </Button>
      </FootBar>
    </div>
  )
}
