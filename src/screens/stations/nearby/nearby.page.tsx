/*
 * Shows stations around the driver on a full map, with a search field or a rights banner on top
 * and the chosen station's card below. The page's address may name a coupon, an activity or a
 * right; useStationFilter turns it into filters, and useStationMarkers makes the stations and
 * markers from these and the position. useSight decides where the map looks: at the nearest
 * station that takes part until the driver takes over. The result of its position search, `fix`,
 * also goes to the campaign popup.
 */
import { useEffect, useState } from 'react'
import { type LatLng, sameId } from '@/api/records'
import type { IMapPlace } from '@/api/stationFinder'
import type { MapStation } from '@/api/stationRecords'
import { ActCouponPopup } from '@/components/campaign/ActCouponPopup'
import { useCampaign } from '@/components/campaign/useCampaign'
import { MapNotice } from '@/components/map/MapNotice'
import type { Place } from '@/components/map/mapEngine'
import { StationMap } from '@/components/map/StationMap'
import { useCovered } from '@/components/map/useCovered'
import { useMyPosition } from '@/components/map/useMyPosition'
import { useStationChoice } from '@/components/map/useStationChoice'
import { useStationMarkers } from '@/components/map/useStationMarkers'
import type { IFactoryMarker } from '@/components/station/stationMarkers'
import { useDriverPosition } from '@/components/station/useDriverPosition'
import { useQueueStill } from '@/components/station/useQueueStill'
import { enum_position } from '@/constants/app'
import { logInQuietly } from '@/models/quietLogin'
import { reportEvent } from '@/models/reportEvent'
import { useSelector } from '@/models/useSelector'
import { usePageParams, usePageShow, usePageShown } from '@/platform/page'
import { retryFailed } from '@/platform/retries'
import { BottomBar } from './BottomBar'
import { MapSearchBar } from './MapSearchBar'
import styles from './nearby.module.css'
import { QueueVideoPopup } from './QueueVideoPopup'
import { RightsBanner } from './RightsBanner'
import { StationCard } from './StationCard'
import { useSight } from './useSight'
import { useStationCard } from './useStationCard'
import { useStationFilter } from './useStationFilter'

/**
 * Shown while the filter loads, so that stations outside it don't flash up first. Being one shared
 * array, it doesn't look like a change at each render.
 */
const none: IFactoryMarker[] = []

export default function StationsAroundPage() {
  const params = usePageParams()
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const driver = useDriverPosition()
  const { position, isKnown, locate } = driver
  const filter = useStationFilter(params)
  const { stations, markers, failed } = useStationMarkers(position, filter.filters)
  // `look` moves the map and `keep` leaves it in place, but after either one the nearest station
  // no longer moves it.
  const { sight, look, keep, fix, findMe, isLost } = useSight(driver, stations)
  // `keep` runs as the hook's callback, so a list of stations that arrives later doesn't pull the
  // map away from the driver's choice.
  const { chosen, route, taps, leave } = useStationChoice(isKnown ? position : undefined, keep)
  const [place, setPlace] = useState<Place>()
  const { box, covered } = useCovered<HTMLDivElement>()
  const me = useMyPosition()

  // biome-ignore lint/correctness/useExhaustiveDependencies: only once, when the page opens
  useEffect(() => {
    reportEvent('map_feedback')
    // A failed login is ignored because the map works without a user; the rights banner then gives
    // way to the search field.
    if (!userId) logInQuietly().catch(() => undefined)
  }, [])
  // the driver may have moved while another page was open
  usePageShow(() => void (chosen && locate(false)))

  // Clearing the search comes here without a place: the marker goes, but the map stays where it
  // is. The same happens with a place that has no coordinates.
  function choosePlace(found?: IMapPlace) {
    const next = found?.location && { ...found.location, title: found.title }
    setPlace(next)
    if (next) look(next)
  }
  function findByButton() {
    // Reported here and not in findMe, which the notice about the missing position also calls.
    reportEvent('map_get_location')
    findMe()
  }
  // The card needs the full record from the list, while `chosen` serves the map. If the list has
  // no station with this id, no card is shown.
  const station = chosen && stations.find(({ id }) => sameId(id, chosen.id))
  return (
    <div className={styles.page}>
      <StationMap
        sight={sight}
        markers={filter.isWaiting ? none : markers}
        selected={chosen}
        route={route}
        place={place}
        me={me}
        covered={covered}
        {...taps}
      />
      <div className={styles.top}>
        {params.washSmooth && userId ? (
          <RightsBanner smoothId={params.smoothId} hasRight={filter.hasRight} />
        ) : (
          <MapSearchBar position={position} isKnown={isKnown} onPlace={choosePlace} onFocus={leave} />
        )}
        {isLost && <MapNotice text="定位未开启，无法推荐附近站点" action={{ text: '开启', run: findMe }} />}
        {(failed || filter.failed) && <MapNotice text="站点加载失败" action={{ text: '重试', run: retryFailed }} />}
      </div>
      <div ref={box} className={styles.bottom}>
        <BottomBar hasStation={!!station} locate={findByButton} />
        {station && <ChosenStation key={station.id} station={station} position={position} isKnown={isKnown} />}
      </div>
      <MapCampaign search={params.showAct ? fix : undefined} place={fix === 'found' ? position : undefined} />
    </div>
  )
}

interface ChosenStationProps {
  station: MapStation
  position: LatLng
  isKnown: boolean
}

/**
 * Holds what belongs to one station. The parent gives it the station's id as key, so choosing
 * another one starts afresh with the video closed.
 */
function ChosenStation({ station, position, isKnown }: ChosenStationProps) {
  const [isVideoOpen, setIsVideoOpen] = useState(false)
  const still = useQueueStill(station.id)
  const facts = useStationCard(station.id, position, isKnown)
  function openVideo() {
    reportEvent('map_queue_video')
    // Opening the dialog asks for a new picture, unless a refresh is already on its way.
    if (!still.isRefreshing) still.reload()
    setIsVideoOpen(true)
  }
  return (
    <>
      <StationCard station={station} facts={facts} openVideo={openVideo} />
      <QueueVideoPopup
        station={station}
        tags={facts.tags}
        still={still}
        show={isVideoOpen}
        close={() => setIsVideoOpen(false)}
      />
    </>
  )
}

/**
 * `search` stays undefined unless the address has `showAct`; otherwise it follows the position
 * search and becomes 'found' or 'failed'. `place` is given only after 'found', so a default
 * position isn't used for a campaign.
 */
function MapCampaign(visit: Pick<Parameters<typeof useCampaign>[0], 'search' | 'place'>) {
  // The popup is hidden while another page covers this one, even if the campaign wants to show it.
  const shown = usePageShown()
  const campaign = useCampaign({ ...visit, position: enum_position.MAP, trackName: 'map_act_dialog' })
  return <ActCouponPopup {...campaign} show={campaign.show && shown} />
}
