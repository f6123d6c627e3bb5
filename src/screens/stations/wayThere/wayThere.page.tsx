/*
 * Shows a driver how to reach a station and what to expect there: the queue picture, facts,
 * opening hours, guide and tips. useStation supplies the data, and until the record is there the
 * page shows a progress ring or the notice that the station is missing. Once it is there, the
 * closure and the link's source decide which notices and cards appear. The actions for navigating,
 * sharing, help and refreshing also report an event.
 */
import { IconShare2 } from '@tabler/icons-react'
import type { StationDetail } from '@/api/stationRecords'
import { SurveySource } from '@/api/survey'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { type Closure, stationClosure } from '@/components/station/closure'
import { driveTo } from '@/components/station/driveTo'
import { FavouriteButton } from '@/components/station/FavouriteButton'
import { NoStation } from '@/components/station/NoStation'
import { RefreshStill } from '@/components/station/RefreshStill'
import { StationStill } from '@/components/station/StationStill'
import { NpsCard } from '@/components/survey/NpsCard'
import { asset } from '@/constants/files'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { reportEvent } from '@/models/reportEvent'
import { shareWeChatMiniProgram } from '@/models/shareCard'
import { navigateToWeb } from '@/platform/navigation'
import { usePageParams, usePageTitle } from '@/platform/page'
import { pageAddress } from '@/utils/query'
import { NavigationGuide } from './NavigationGuide'
import { Hours, StationFacts } from './StationFacts'
import { useStation } from './useStation'
import styles from './wayThere.module.css'

const tips = [
  '如遇车位满被保安阻拦，请告知是来洗车的，就能顺利进入（不对外开放的站点除外）。',
  '为了避免洗车排队等待过久产生停车费，可通过查看视频了解排队情况，合理安排时间。',
  '部分站点洗车模式、价格、支付方式等可能会不同，请事先了解站点信息，以免产生误会',
]

/**
 * Looks the text up by the kind of closure. Only 'stopped' uses the tip: with the tip 'x' it gives
 * 'x', and without one the general text about maintenance.
 */
const noticeOf = ({ kind, tip }: Closure) =>
  ({
    soon: '即将开业，敬请期待',
    stopped: tip ?? '机器维护中，暂时不能服务了...',
    resting: '休息中，请在营业时间前来',
  })[kind]

/**
 * Shared by the address box and the button in the foot bar, so both are reported as the same
 * event.
 */
function navigateThere(station: StationDetail) {
  driveTo(station)
  reportEvent('play_navigation')
}

/**
 * The thumbnail is the day picture of the last guide item. An empty list, or a last item without
 * that picture, gives the default icon. The path and the web address both carry the station's id.
 */
function share({ id: factoryId, name, appFactoryGpsVOList }: StationDetail) {
  shareWeChatMiniProgram({
    title: `${name}的"排队情况"和"路线"`,
    thumbImageUrl:
      appFactoryGpsVOList.at(-1)?.image || asset('/static-web-new/wechat/images/homepage/factory_default_icon.png'),
    path: pages.stations.wayThere({ factoryId }),
    webpageUrl: pageAddress(`${settings.webOrigin}/autowash/factory-navigation.html`, { factoryId }),
  })
  reportEvent('share_factory')
}

/**
 * The click is reported before the driver leaves for the web page.
 */
function openHelp() {
  reportEvent('click_wash_help')
  navigateToWeb(`${settings.webOrigin}/autowash/autowashIntroduce.html`)
}

export default function StationNavigationPage() {
  const { factoryId = '', source } = usePageParams()
  const { station, isMissing, failure, info, distance, dryPause, still, reload } = useStation(factoryId)
  // Has to stay above the early return, because React needs the same hooks in the same order on
  // every render. The name is undefined until the record arrives.
  usePageTitle(station?.name)
  // A record that is there wins: isMissing is looked at only without one.
  if (!station)
    return isMissing ? (
      <NoStation failure={failure} retry={reload} />
    ) : (
      <div className="ring" role="progressbar" aria-label="加载中" />
    )

  // Links with this source hide the station's real kind, the tips and the help button.
  const isPartnerLink = source === 'shell'
  // Runs without opening info at first and again once it has loaded, so the notice can change
  // while the page is open.
  const closure = stationClosure(station, info.data)
  // A descText1 that says the site is closed to the public hides the tips, whose first entry
  // doesn't hold for such stations.
  const { descText1, routeImage } = station.appFactoryDescVO ?? {}
  // Renews the picture alone; the record and the opening info stay as they are.
  const refresh = () => {
    reportEvent('refresh_video')
    still.refresh()
  }
  // Hours waits for the opening info. If that load fails, a card with the same title offers
  // info.reload, since the page's own reload wouldn't read the info again.
  return (
    <div className={styles.page}>
      <div className={styles.scroll}>
        {closure && <p className={styles.notice}>{noticeOf(closure)}</p>}
        <div className={`${styles.picture} ${closure ? styles.closed : ''}`}>
          <StationStill url={still.url} loading={still.isLoading} missing="暂时无法查看排队视频">
            <RefreshStill isRefreshing={still.isRefreshing} onClick={refresh} />
          </StationStill>
        </div>
        <StationFacts
          station={station}
          info={info.data}
          distance={distance}
          isPartnerLink={isPartnerLink}
          navigate={() => navigateThere(station)}
        />
        {info.data && <Hours info={info.data} closure={closure} dryPause={dryPause} />}
        {info.failed && (
          <Card title="营业时间">
            <Button look="quiet" onClick={info.reload}>
              加载失败，点击重试
            </Button>
          </Card>
        )}
        <div className={styles.survey}>
          <NpsCard source={SurveySource.wayToStation} sourceDetail={factoryId} />
        </div>
        <NavigationGuide items={station.appFactoryGpsVOList} routeImage={routeImage || undefined} />
        {!isPartnerLink && !descText1?.includes('不对外开放') && (
          <Card title="温馨提示">
            <ul className={styles.tips}>
              {tips.map(tip => (
                <li key={tip}>• {tip}</li>
              ))}
            </ul>
          </Card>
        )}
        {!isPartnerLink && (
          <Button look="quiet" className={styles.help} onClick={openHelp}>
            洗车帮助
          </Button>
        )}
      </div>
      <FootBar>
        <div className={styles.foot}>
          <FavouriteButton factoryId={station.id} event="collect_factory" />
          <button type="button" aria-label="分享" onClick={() => share(station)}>
            <IconShare2 stroke={1.6} aria-hidden />
          </button>
          <Button onClick={() => navigateThere(station)}>导航</Button>
        </div>
      </FootBar>
    </div>
  )
}
