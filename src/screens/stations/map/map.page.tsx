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
import { tryPicturesAgain } from '@/platform/pictureTries'
import { ChosenStation } from './ChosenStation'
import styles from './map.module.css'
import { NearPanel } from './NearPanel'
import { RouteBar } from './RouteBar'
import { SearchModal } from './SearchModal'
import { useWayTo } from './useWayTo'

const noLine: LatLng[] = []
/** How near the map looks at the driver. */
const NEAR = 13

/** The whole map with the stations nearby, or with those along the way to a place. */
export default function StationMapPage() {
  const { position, isKnown, isLocated, locate } = useDriverPosition()
  const [sight, setSight] = useState<Sight>(position)
  const { stations, markers, failed } = useStationMarkers(position)
  const me = useMyPosition()
  const { box, covered } = useCovered<HTMLDivElement>()
  const { chosen, route, taps, leave, forget } = useStationChoice(
    isKnown ? position : undefined,
    ({ latitude, longitude }) => setSight({ lat: latitude, lng: longitude }),
  )
  const [place, setPlace] = useState<Place>()
  const [isSearching, setIsSearching] = useState(false)

  const plan = useWayTo({
    place,
    from: isKnown ? position : undefined,
    // a driver who looks at a station on the way stays there
    onFound: line => place && !chosen && setSight({ ...place, line }),
  })

  usePageShow(() => void (chosen && locate(false)))
  async function findMe(explains: boolean) {
    const found = await locate(explains)
    if (found) setSight(found)
  }
  // a phone that already tells the map where it is needn't be asked by hand
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the phone begins to tell
  useEffect(() => {
    if (me && !isLocated) findMe(false)
  }, [!me])
  // biome-ignore lint/correctness/useExhaustiveDependencies: when another page has found the driver
  useEffect(() => {
    if (!chosen && !place) setSight(position)
  }, [isKnown])
  function goTo({ title, location }: IMapPlace) {
    if (!location) return
    const next = { title, ...location }
    setIsSearching(false)
    leave()
    setPlace(next)
    setSight(next)
  }
  function endRoute() {
    setPlace(undefined)
    forget()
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
          <MapNotice text="站点加载失败" action={{ text: '重试', run: tryPicturesAgain }} />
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
