/*
 * Shows the chosen station as a card with its kind, name, distance, tags or closure notice,
 * opening hours and actions. The data comes loaded from useStationCard through `facts`, and parts
 * that are still missing are left out or shown as a placeholder. The name and the facts both open
 * the station's own page, while the video is opened by the parent.
 */
import { IconNavigation, IconVideo } from '@tabler/icons-react'
import type { MapStation } from '@/api/stationRecords'
import { Button } from '@/components/parts/Button'
import { Tag } from '@/components/parts/Tag'
import { type Closure, stationClosure } from '@/components/station/closure'
import { driveTo } from '@/components/station/driveTo'
import { FavouriteButton } from '@/components/station/FavouriteButton'
import { KindTag } from '@/components/station/KindTag'
import { openStation } from '@/components/station/QueueCard'
import { settings } from '@/constants/settings'
import { reportEvent } from '@/models/reportEvent'
import { navigateToWeb } from '@/platform/navigation'
import { openingRows } from '@/utils/openingHours'
import { pageAddress } from '@/utils/query'
import styles from './stationCard.module.css'
import type { useStationCard } from './useStationCard'

interface StationCardProps {
  station: MapStation
  /**
   * Loaded by the parent, because the video dialog next to the card shows the same tags.
   */
  facts: ReturnType<typeof useStationCard>
  openVideo: () => void
}

/**
 * Looks the text up by the kind of closure. Only a stopped station uses `tip`, and since `??`
 * replaces just null and undefined, an empty tip stays empty.
 */
const noticeOf = ({ kind, tip }: Closure) =>
  ({
    soon: '即将开业，敬请期待！',
    stopped: tip ?? '机器升级，暂时无法服务',
    resting: '休息中，请在营业时间前来',
  })[kind]

export function StationCard({ station, facts, openVideo }: StationCardProps) {
  const { id, name, factoryType } = station
  const { info, introduction, tags, distance } = facts
  // `info.data` is undefined until the opening hours have loaded, so the result may change after
  // the first render. A closure takes the place of the tags below.
  const closure = stationClosure(station, info.data)
  // Hours appear if there are rows and the introduction has no `workStatus`. If loading them
  // fails, the card keeps its other parts and offers a retry.
  const hours = openingRows(info.data?.openTimeList)
  // The station's type goes into the address so that the web page can tell which kind was tapped.
  const openKind = () =>
    navigateToWeb(pageAddress(`${settings.webOrigin}/notice/direct-join.html`, { f_skill_score: factoryType }))
  function navigate() {
    // The whole station is handed over, and the event is sent without waiting for an outcome.
    driveTo(station)
    reportEvent('map_play_navigation')
  }
  return (
    <article className={styles.card} aria-label={name}>
      <header>
        <button type="button" aria-label="站点类型说明" onClick={openKind}>
          <KindTag factoryType={factoryType} />
        </button>
        <button type="button" className={styles.name} onClick={() => openStation(id)}>
          <h2>{name}</h2>
          <span>
            约 <b>{distance}</b>
          </span>
        </button>
      </header>
      <button type="button" className={styles.facts} onClick={() => openStation(id)}>
        {closure && <span className={styles.notice}>{noticeOf(closure)}</span>}
        {!closure && (
          <span className={styles.tags}>
            {tags.map(text => (
              <Tag key={text}>{text}</Tag>
            ))}
          </span>
        )}
        {hours.length > 0 && !introduction?.workStatus && (
          <span className={styles.hours}>
            营业时间
            <span>
              {hours.map(({ days, times }) => (
                <span key={days}>{[days, ...times].filter(Boolean).join(' ')}</span>
              ))}
            </span>
          </span>
        )}
      </button>
      {info.failed && (
        <button type="button" className={styles.retry} onClick={info.reload}>
          营业时间加载失败，点击重试
        </button>
      )}
      <footer>
        <FavouriteButton factoryId={id} event="map_collect_factory" />
        <Button look="quiet" onClick={openVideo}>
          <IconVideo stroke={1.6} aria-hidden />
          排队视频
        </Button>
        <Button onClick={navigate}>
          <IconNavigation stroke={1.8} aria-hidden />
          导航
        </Button>
      </footer>
    </article>
  )
}
