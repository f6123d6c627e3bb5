import { useEffect, useState } from 'react'
import type { LatLng } from '@/api/records'
import { type MapStation, TAKES_PART } from '@/api/stationRecords'
import { lngLat, nearestOf } from '@/components/map/geometry'
import type { Sight } from '@/components/map/StationMap'
import type { useDriverPosition } from '@/components/station/useDriverPosition'
import { positionFailure } from '@/platform/positionFailure'

const HOURS_IN_PEACE = 48

const WIDE = 13

/** Where the map looks: at the driver, once that is known, and at what the driver asks for. */
export function useSight({ position, isLocated, locate }: ReturnType<typeof useDriverPosition>) {
  const [sight, look] = useState<Sight>(position)
  const [fix, setFix] = useState<'found' | 'failed'>()
  const [isLeftInPeace] = useState(() => positionFailure.isWithin(HOURS_IN_PEACE))

  async function findMe(explains: boolean) {
    const found = await locate(explains)
    setFix(found ? 'found' : 'failed')
    if (found) look({ ...found })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    if (!isLeftInPeace) findMe(false)
  }, [])
  return { sight, look, fix, findMe, isLost: !isLocated && (isLeftInPeace || !!fix) }
}

/**
 * The few stations of an activity or a right may all lie out of sight: the map shows the way to the nearest of them, or
 * its surroundings while nobody knows where the driver is.
 */
export function useNearestInSight(stations: MapStation[], from: LatLng | undefined, look: (sight: Sight) => void) {
  const nearest = nearestOf(stations.filter(({ activity }) => activity === TAKES_PART))
  const way = nearest && lngLat(nearest)
  // biome-ignore lint/correctness/useExhaustiveDependencies: when another station is the nearest
  useEffect(() => {
    if (nearest) look({ ...nearest, line: from && [from, nearest], zoom: WIDE })
  }, [way, from])
}
