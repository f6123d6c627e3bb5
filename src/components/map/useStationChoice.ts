/*
 * Holds which station the driver has picked on the map. A tap on a pin sets both the card's
 * station and the route's destination; a tap on the ground clears only the former.
 */
import { useState } from 'react'
import type { LatLng } from '@/api/records'
import type { IFactoryMarker } from '../station/stationMarkers'
import { usePinTaps } from './usePinTaps'
import { useRouteTo } from './useRouteTo'

/** `leave` closes the station's card but keeps the route on the map; `forget` removes both. */
export function useStationChoice(position: LatLng | undefined, onChoose?: (marker: IFactoryMarker) => void) {
  const [chosen, setChosen] = useState<IFactoryMarker>()
  // Kept apart from `chosen` so that the route can outlive the card.
  const [destination, setDestination] = useState<IFactoryMarker>()
  const route = useRouteTo(destination, position)
  const leave = () => setChosen(undefined)
  const taps = usePinTaps(marker => {
    setChosen(marker)
    setDestination(marker)
    onChoose?.(marker)
  }, leave)
  function forget() {
    leave()
    setDestination(undefined)
  }
  return { chosen, route, taps, leave, forget }
}
