import { useEffect, useRef } from 'react'
import { useLatest } from './page'

/** Runs each time something comes back into sight, but not when it is first seen. */
export function useReturn(inSight: boolean, run: () => void) {
  const latest = useLatest(run)
  const wasSeen = useRef(false)
  useEffect(() => {
    if (!inSight) return
    if (wasSeen.current) latest()
    wasSeen.current = true
  }, [inSight, latest])
}
