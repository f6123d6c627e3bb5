/*
 * Loads the map engine on demand and keeps the map it creates in step with React props. Until the
 * engine is there, a ring or a notice stands in the part that isn't covered. `Canvas` then creates
 * one map in its first effect and stores it in state; the render that follows runs the other
 * effects, each of which passes one kind of data to the map. Before that, `map` is undefined and
 * they do nothing.
 */
import { useEffect, useRef, useState } from 'react'
import type { LatLng } from '@/api/records'
import { useModule } from '@/loading/useModule'
import { useLatest } from '@/platform/page'
import type { IFactoryMarker } from '../station/stationMarkers'
import { MapNotice } from './MapNotice'
import styles from './map.module.css'
import type { createMap, Place } from './mapEngine'

/**
 * With a `line`, `zoom` is only the upper limit for fitting it; without one, it is the zoom to go
 * to.
 */
export type Sight = LatLng & { zoom?: number; line?: LatLng[] }

interface StationMapProps {
  /** Every new object moves the map there, even one with the same values: the driver may have dragged the map away. */
  sight: Sight
  markers: IFactoryMarker[]
  selected?: IFactoryMarker
  route: LatLng[]
  place?: Place
  /** In px of the screen, from the foot of the map. */
  covered: number
  me?: LatLng
  onStation: (marker: IFactoryMarker) => void
  onGround: () => void
}

export function StationMap(props: StationMapProps) {
  const { module, loss } = useModule(() => import('./mapEngine'))
  if (module) return <Canvas {...props} create={module.createMap} />
  return (
    <div className={styles.free} style={{ bottom: props.covered }}>
      {loss ? (
        <MapNotice text={loss.cause === 'offline' ? '地图加载失败' : loss.title} action={loss.action} />
      ) : (
        <div className="ring" role="progressbar" aria-label="地图加载中" />
      )}
    </div>
  )
}

function Canvas({ create, sight, ...props }: StationMapProps & { create: typeof createMap }) {
  const { markers, selected, route, place, me, covered } = props
  const box = useRef<HTMLDivElement>(null)
  const [map, setMap] = useState<ReturnType<typeof createMap>>()
  // Kept in a ref so that a new `sight` or `covered` moves the existing map instead of creating
  // another one.
  const first = useRef({ sight, covered })
  first.current.covered = covered
  // `useLatest` wraps the handlers because the map gets them only once, when it is created; they
  // are also dependencies of the effect that creates it.
  const onStation = useLatest(props.onStation)
  const onGround = useLatest(props.onGround)

  useEffect(() => {
    if (!box.current) return
    const made = create(box.current, first.current.sight, first.current.covered, { onStation, onGround })
    setMap(made)
    return made.remove
  }, [create, onStation, onGround])

  useEffect(() => map?.cover(covered), [map, covered])
  useEffect(() => {
    // the map was created at this point already, but a point can't show a whole line
    if (!map || (sight === first.current.sight && !sight.line)) return
    // An empty `line` has no extent to fit, so the map then goes to the point itself.
    if (sight.line?.length) map.fit(sight.line, sight.zoom)
    else map.look(sight, sight.zoom)
  }, [map, sight])
  // The arrays and objects are compared by identity: a caller that builds a new array on each
  // render makes the map draw again each time.
  useEffect(() => map?.showStations(markers), [map, markers])
  useEffect(() => map?.showChosen(selected, place), [map, selected, place])
  useEffect(() => map?.showRoute(route), [map, route])
  useEffect(() => map?.showMe(me), [map, me])

  return <div ref={box} className={styles.map} role="application" aria-label="站点地图" />
}
