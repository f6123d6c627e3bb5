/*
 * Shows stations on a map, with a search bar or a banner above and a card for the chosen station
 * below. The driver's position and the filter from the page parameters decide which markers are
 * loaded. A tap on a pin sets the chosen station, and the card, the queue picture and the route
 * follow from it. Locating goes through findMe, which notes the outcome and moves the map; only a
 * return to the page locates without moving it.
 */
import { useEffect, useState } from 'react'
import type { IMapPlace } from '@/api/stationFinder'
import { ActCouponPopup } from '@/components/campaign/ActCouponPopup'
import { MapNotice } from '@/components/map/MapNotice'
import type { Place } from '@/components/map/mapEngine'
import { type Sight, StationMap } from '@/components/map/StationMap'
import { useCovered } from '@/components/map/useCovered'
import { useMyPosition } from '@/components/map/useMyPosition'
import { usePinTaps } from '@/components/map/usePinTaps'
import { useRouteTo } from '@/components/map/useRouteTo'
import { useStationMarkers } from '@/components/map/useStationMarkers'
import type { IFactoryMarker } from '@/components/station/stationMarkers'
import { useDriverPosition } from '@/components/station/useDriverPosition'
import { useQueueStill } from '@/components/station/useQueueStill'
import { logInQuietly } from '@/models/quietLogin'
import { useSelector } from '@/models/useSelector'
import { usePageParams, usePageShow, usePageShown } from '@/platform/page'
import { getStorage } from '@/platform/storage'
import { BottomBar } from './mapNav/BottomBar'
import { MapSearchBar } from './mapNav/MapSearchBar'
import styles from './mapNav/mapNav.module.css'
import { QueueVideoPopup } from './mapNav/QueueVideoPopup'
import { RightsBanner } from './mapNav/RightsBanner'
import { report } from './mapNav/report'
import { StationCard } from './mapNav/StationCard'
import { useCampaign } from './mapNav/useCampaign'
import { useStationFilter } from './mapNav/useStationFilter'

/** After a failed try the phone is left in peace for two days. */
const PEACE = 48 * 3_600_000
/**
 * Without a stored time this counts from 0, which is long ago, so the result is false. A time 47
 * hours back gives true, one 49 hours back gives false.
 */
const askedLately = () => Date.now() - Number(getStorage('Q_CWApp_RequestLocationTime') || 0) < PEACE

/**
 * One array for all renders; a new [] each time would reach the map as a changed prop.
 */
const none: IFactoryMarker[] = []

/** The stations around the driver, and those of a coupon, an activity or a right. */
export default function StationsAroundPage() {
  const params = usePageParams()
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const shown = usePageShown()
  const { position, isKnown, isLocated, locate } = useDriverPosition()
  const [sight, setSight] = useState<Sight>(position)
  // Undefined until the first try has ended. The notice about the missing position waits for that,
  // unless the phone is left in peace, and the campaign is told as well.
  const [fix, setFix] = useState<'found' | 'failed'>()
  // Read once at the opening, so a time that is stored while the page is open changes nothing
  // here.
  const [isLeftInPeace] = useState(askedLately)

  const filter = useStationFilter(params)
  const { stations, markers, failed, reload } = useStationMarkers(position, filter.filters)
  const me = useMyPosition()
  const { box, covered } = useCovered<HTMLDivElement>()

  const [chosen, setChosen] = useState<IFactoryMarker>()
  // Set together with the chosen station but not cleared with it, so the destination outlasts the
  // card.
  const [destination, setDestination] = useState<IFactoryMarker>()
  const [place, setPlace] = useState<Place>()
  const [isVideoOpen, setIsVideoOpen] = useState(false)
  // Looked up in the current list, so the card goes away when a new list lacks the station. The
  // ids are compared as text, so 12 and "12" match.
  const station = chosen && stations.find(({ id }) => String(id) === String(chosen.id))
  const route = useRouteTo(destination, position)
  const still = useQueueStill(chosen?.id)
  const { campaign, isOpen, close } = useCampaign(!!params.showAct, !!fix, fix === 'found' ? position : undefined)

  async function findMe(explains: boolean) {
    const found = await locate(explains)
    setFix(found ? 'found' : 'failed')
    // The copy is a new object even for an unchanged position, so React sees a change and passes
    // the map a new sight.
    if (found) setSight({ ...found })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    report('map_feedback')
    if (!userId) logInQuietly().catch(() => undefined)
    // Only this automatic try respects the two days; the buttons call findMe in any case.
    if (!isLeftInPeace) findMe(false)
  }, [])
  const [isFirstShow, setIsFirstShow] = useState(true)
  usePageShow(() => {
    // The first show is left to the effect above. Later ones use locate and not findMe, so the
    // position is renewed while the map stays where the driver has moved it.
    if (!isFirstShow && chosen) locate(false)
    setIsFirstShow(false)
  })

  const taps = usePinTaps(
    marker => {
      setChosen(marker)
      setDestination(marker)
    },
    () => setChosen(undefined),
  )

  // Without a place the mark is removed, but the map stays where it is. The coordinates are turned
  // into numbers for the map.
  function choosePlace(found?: IMapPlace) {
    const next = found && { lat: Number(found.location.lat), lng: Number(found.location.lng), title: found.title }
    setPlace(next)
    if (next) setSight(next)
  }
  // While the filter is waiting the map gets no markers, so no unfiltered stations flash up. If
  // both loads failed, a retry starts with the filter, because the stations are loaded with it.
  // The key gives each station a card of its own, so no state passes from one to the next.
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
          <MapSearchBar position={position} onPlace={choosePlace} onFocus={() => setChosen(undefined)} />
        )}
        {!isLocated && (isLeftInPeace || fix) && (
          <MapNotice text="定位未开启，无法推荐附近站点" action={{ text: '开启', run: () => findMe(true) }} />
        )}
        {(failed || filter.failed) && (
          <MapNotice
            text="站点加载失败"
            action={{ text: '重试', run: () => (filter.failed ? filter.reload() : reload()) }}
          />
        )}
      </div>
      <div ref={box} className={styles.bottom}>
        <BottomBar
          hasStation={!!station}
          locate={() => {
            report('map_get_location')
            findMe(true)
          }}
        />
        {station && (
          <StationCard
            key={station.id}
            station={station}
            position={position}
            isKnown={isKnown}
            openVideo={() => {
              report('map_queue_video')
              setIsVideoOpen(true)
            }}
          />
        )}
      </div>
      <QueueVideoPopup station={station} still={still} show={isVideoOpen} close={() => setIsVideoOpen(false)} />
      <ActCouponPopup ifShow={isOpen && shown} actCouponInfo={campaign} toggleShow={close} trackName="map_act_dialog" />
    </div>
  )
}
