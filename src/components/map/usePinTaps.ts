import { useCallback, useRef } from 'react'
import { useLatest } from '@/platform/page'
import type { IFactoryMarker } from '../station/stationMarkers'

const PAUSE = 500

/** A tap that follows one on a pin within half a second was meant for the pin, too. */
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
