import { useEffect, useState } from 'react'

/** In milliseconds. */
const REST = 2000

/**
 * True for a moment after a button has stopped a machine: frightened drivers go on tapping, and what the button offers
 * next would move the machine again.
 */
export function useRestAfterStop(stops: boolean) {
  const [rests, rest] = useState(stops)
  useEffect(() => {
    if (stops) return rest(true)
    const timer = setTimeout(rest, REST, false)
    return () => clearTimeout(timer)
  }, [stops])
  return rests && !stops
}
