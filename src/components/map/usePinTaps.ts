import { useCallback, useRef } from 'react'
import { useLatest } from '@/platform/page'
import type { IFactoryMarker } from '../station/stationMarkers'

const PAUSE = 500

/** Taps on the map. What follows a tap on a pin too quickly was meant for the pin. */
export function usePinTaps(onStation: (marker: IFactoryMarker) => void, onGround: () => void) {
  const last = useRef(Number.NEGATIVE_INFINITY)
  const latest = useLatest((marker?: IFactoryMarker) => (marker ? onStation(marker) : onGround()))
  const tap = useCallback(
    (marker?: IFactoryMarker) => {
      const now = performance.now()
      if (now - last.current < PAUSE) return
      if (marker) last.current = now
      latest(marker)
    },
    [latest],
  )
  return { onStation: tap, onGround: tap as () => void }
}
