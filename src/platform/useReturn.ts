/*
 * Runs a callback when `inSight` turns true again; a ref remembers that it was true once before.
 */
import { useEffect, useRef } from 'react'
import { useLatest } from './page'

/** Doesn't run the first time. */
export function useReturn(inSight: boolean, run: () => void) {
  const latest = useLatest(run)
  const wasSeen = useRef(false)
  useEffect(() => {
    if (!inSight) return
    if (wasSeen.current) latest()
    wasSeen.current = true
  }, [inSight, latest])
}
