import { useState } from 'react'
import type { LatLng } from '@/api/records'
import type { IFactoryMarker } from '../station/stationMarkers'
import { usePinTaps } from './usePinTaps'
import { useRouteTo } from './useRouteTo'

/** The station that was tapped last, and the drive to it, which stays when its card is put away. */
export function useStationChoice(position: LatLng | undefined, onChoose?: (marker: IFactoryMarker) => void) {
  const [chosen, setChosen] = useState<IFactoryMarker>()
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
