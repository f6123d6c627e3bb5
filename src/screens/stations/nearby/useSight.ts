import { useEffect, useRef, useState } from 'react'
import { type MapStation, TAKES_PART } from '@/api/stationRecords'
import { lngLat, nearestOf } from '@/components/map/geometry'
import type { Sight } from '@/components/map/StationMap'
import type { useDriverPosition } from '@/components/station/useDriverPosition'
import { positionFailure } from '@/platform/positionFailure'

const HOURS_IN_PEACE = 48

const WIDE = 13

type Driver = ReturnType<typeof useDriverPosition>

/** The nearest station of an activity or a right may be far away, so the map shows the whole route to it. */
export function useSight({ position, isKnown, isLocated, locate }: Driver, stations: MapStation[]) {
  const [sight, setSight] = useState<Sight>(position)
  const isOwn = useRef(false)
  const [fix, setFix] = useState<'found' | 'failed'>()
  const [isLeftInPeace] = useState(() => positionFailure.isWithin(HOURS_IN_PEACE))

  function look(next: Sight) {
    isOwn.current = true
    setSight(next)
  }
  const nearest = nearestOf(stations.filter(({ activity }) => activity === TAKES_PART))
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the nearest station or the driver's position changes
  useEffect(() => {
    if (isOwn.current) return
    const way = isKnown && nearest ? [position, nearest] : undefined
    setSight(nearest ? { ...nearest, line: way, zoom: WIDE } : position)
  }, [nearest && lngLat(nearest), position])

  async function findMe(explains: boolean) {
    const found = await locate(explains)
    setFix(found ? 'found' : 'failed')
    return found
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: only once, when the page opens
  useEffect(() => {
    if (!isLeftInPeace) findMe(false)
  }, [])
  return {
    sight,
    look,
    keep: () => {
      isOwn.current = true
    },
    fix,
    findMe: async () => {
      const found = await findMe(true)
      if (found) look(found)
    },
    isLost: !isLocated && (isLeftInPeace || !!fix),
  }
}
