/*
 * Shows a number that runs to each new value in DURATION, after a DELAY if it was at rest. The
 * first value appears at once.
 */
import { useEffect, useRef, useState } from 'react'

const DELAY = 1000
const DURATION = 2000

/** A value that comes while the number is still running only changes where it stops. */
export function CountUp({ value }: { value: number }) {
  const [shown, setShown] = useState(value)
  const latest = useRef(value)
  const begins = useRef(0)
  useEffect(() => {
    const from = latest.current
    if (from === value) return
    const now = performance.now()
    const isUnderWay = now < begins.current + DURATION
    // During the delay the planned start is kept. Later the run restarts at once: at 15 on the way
    // from 10 to 20, a new 30 runs from 15.
    const start = isUnderWay ? Math.max(now, begins.current) : now + DELAY
    begins.current = start
    let frame = 0
    const run = (time: number) => {
      const part = Math.min(1, Math.max(0, (time - start) / DURATION))
      latest.current = from + (value - from) * part
      if (part > 0) setShown(latest.current)
      if (part < 1) frame = requestAnimationFrame(run)
    }
    const timer = setTimeout(() => run(performance.now()), start - now)
    return () => {
      clearTimeout(timer)
      cancelAnimationFrame(frame)
    }
  }, [value])
  return shown.toFixed(2)
}
