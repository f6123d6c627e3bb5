/*
 * Shows a station map with one of three panels below it: the chosen station, the route to a
 * searched place, or the stations nearby. A chosen station ranks above a place, and a place above
 * the nearby list; the same rank decides which line is drawn. `sight` is what the map is asked to
 * show, and taps, searches and position fixes all go through it. A search result passes through
 * goTo into `place`, useWayTo loads the way there from the driver's position, and the found line
 * is then added to the sight.
 */
import { useEffect, useState } from 'react'
import type { LatLng } from '@/api/records'
import type { IMapPlace } from '@/api/stationFinder'
import { PageHeader } from '@/components/header/PageHeader'
import { MapNotice } from '@/components/map/MapNotice'
import type { Place } from '@/components/map/mapEngine'
import { type Sight, StationMap } from '@/components/map/StationMap'
import { useCovered } from '@/components/map/useCovered'
import { useMyPosition } from '@/components/map/useMyPosition'
import { useStationChoice } from '@/components/map/useStationChoice'
import { useStationMarkers } from '@/components/map/useStationMarkers'
import { useDriverPosition } from '@/components/station/useDriverPosition'
import { usePageShow } from '@/platform/page'
import { retryFailed } from '@/platform/retries'
import { ChosenStation } from './ChosenStation'
import styles from './map.module.css'
import { NearPanel } from './NearPanel'
import { RouteBar } from './RouteBar'
import { SearchModal } from './SearchModal'
import { useWayTo } from './useWayTo'

/**
 * One shared array keeps the `route` prop the same object between renders while no plan has
 * loaded; a fresh `[]` would look like a new route each time.
 */
const noLine: LatLng[] = []
const NEAR = 13

export default function StationMapPage() {
  const { position, isKnown, isLocated, locate } = useDriverPosition()
  // `position` is only the starting value: later changes reach the map through setSight in the
  // handlers and effects below.
  const [sight, setSight] = useState<Sight>(position)
  const { stations, markers, failed } = useStationMarkers(position)
  const me = useMyPosition()
  const { box, covered } = useCovered<HTMLDivElement>()
  // While the position is only a default place, the hook gets undefined, so no route starts from a
  // place where the driver isn't.
  const { chosen, route, taps, leave, forget } = useStationChoice(
    isKnown ? position : undefined,
    ({ latitude, longitude }) => setSight({ lat: latitude, lng: longitude }),
  )
  const [place, setPlace] = useState<Place>()
  const [isSearching, setIsSearching] = useState(false)

  // A way needs both a place and a known position. Its markers replace the usual ones on the map,
  // unless it has none.
  const plan = useWayTo({
    place,
    from: isKnown ? position : undefined,
    // a driver who is looking at a station on the route doesn't lose sight of it
    onFound: line => place && !chosen && setSight({ ...place, line }),
  })

  usePageShow(() => void (chosen && locate(false)))
  async function findMe(explains: boolean) {
    const found = await locate(explains)
    // Without a fix the map stays where it is.
    if (found) setSight(found)
  }
  // the phone allows the map to know the position, so the page doesn't have to wait for a tap
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the phone begins to send its position
  useEffect(() => {
    // The dependency `!me` is a boolean, so this runs when the phone starts or stops sending a
    // position, not at each movement.
    if (me && !isLocated) findMe(false)
  }, [!me])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when another page has found the driver's position
  useEffect(() => {
    // A chosen station or place keeps its view when the position becomes known.
    if (!chosen && !place) setSight(position)
  }, [isKnown])
  function goTo({ title, location }: IMapPlace) {
    // A result without coordinates can't be shown or routed to; the search stays open for another
    // choice.
    if (!location) return
    const next = { title, ...location }
    setIsSearching(false)
    // While a station is chosen, the route bar and the line to the place stay hidden, so it has to
    // be left here.
    leave()
    setPlace(next)
    setSight(next)
  }
  function endRoute() {
    setPlace(undefined)
    forget()
    // React ignores a state update with the same object; the copy makes `sight` change even if it
    // already holds this `position`.
    setSight({ ...position })
  }
  return (
    <div className={styles.page}>
      <StationMap
        sight={sight}
        markers={plan.data?.markers.length ? plan.data.markers : markers}
        selected={chosen}
        route={place && !chosen ? (plan.data?.line ?? noLine) : route}
        place={place}
        me={me}
        covered={covered}
        {...taps}
      />
      <PageHeader className={styles.header} />
      {failed && (
        <div className={styles.notice}>
          <MapNotice text="站点加载失败" action={{ text: '重试', run: retryFailed }} />
        </div>
      )}
      <div ref={box} className={styles.bottom}>
        {chosen && (
          <ChosenStation key={chosen.id} id={chosen.id} position={isKnown ? position : undefined} close={leave} />
        )}
        {!chosen && place && (
          <RouteBar
            title={place.title}
            locate={isKnown ? undefined : () => findMe(true)}
            route={plan.data}
            failed={plan.failed}
            retry={plan.reload}
            search={() => setIsSearching(true)}
            close={endRoute}
          />
        )}
        {!chosen && !place && (
          <NearPanel
            position={position}
            stations={stations}
            isKnown={isKnown}
            isLocated={isLocated}
            onBackToOrigin={() => setSight({ ...position, zoom: NEAR })}
            onSearch={() => setIsSearching(true)}
            onGetLocation={() => findMe(true)}
          />
        )}
      </div>
      <SearchModal
        show={isSearching}
        position={position}
        isKnown={isKnown}
        stations={stations}
        close={() => setIsSearching(false)}
        onPlace={goTo}
      />
    </div>
  )
}
