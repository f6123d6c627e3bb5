import { useCallback, useEffect, useReducer, useRef, useState } from 'react'
import { useLatest, usePage, usePageShown } from './page'

/**
 * Asks at once, then `every` so many milliseconds after each answer. It rests while the page is covered, and in the
 * background unless a machine may be moving; with `behind` it never rests. `every`: null pauses it, Infinity asks once
 * each time the page is shown. `left` says whether the answer comes too late.
 */
export function usePoll(
  ask: (left: () => boolean) => Promise<unknown>,
  every: number | null,
  { behind = false }: { behind?: boolean } = {},
) {
  const shown = usePageShown() || behind
  const goesOn = !!usePage()?.movesMachine || behind
  const latest = useLatest(ask)
  useEffect(() => {
    if (!shown || every === null) return
    let rounds = 0
    let timer: ReturnType<typeof setTimeout>
    async function round() {
      clearTimeout(timer)
      if (document.hidden && !goesOn) return
      const own = ++rounds
      const left = () => own !== rounds
      await latest(left).catch(() => undefined)
      if (!left() && every !== Number.POSITIVE_INFINITY) timer = setTimeout(round, every ?? 0)
    }
    // a question from before the phone slept may never be answered
    const wake = () => document.hidden || round()
    document.addEventListener('visibilitychange', wake)
    round()
    return () => {
      rounds = 0
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', wake)
    }
  }, [shown, every, goesOn, latest])
}

export function afterPaint(run: () => void) {
  let timer: ReturnType<typeof setTimeout>
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}

/** Computed from the clock: on a phone that slept, counted seconds would be wrong. */
export function useCountdown(end: number | undefined, onEnd?: () => void) {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const ended = useLatest(() => onEnd?.())
  useEffect(() => {
    if (end === undefined) return
    let timer: ReturnType<typeof setTimeout>
    const tick = () => {
      redraw()
      const left = end - Date.now()
      if (left <= 0) ended()
      else timer = setTimeout(tick, left % 1000 || 1000)
    }
    tick()
    return () => clearTimeout(timer)
  }, [end, ended])
  return end === undefined ? 0 : Math.max(0, Math.ceil((end - Date.now()) / 1000))
}

/** Stays true for so many milliseconds after `isOn` has ended. */
export function useLonger(isOn: boolean, time: number) {
  const [lasts, setLasts] = useState(isOn)
  useEffect(() => {
    if (isOn) return setLasts(true)
    const timer = setTimeout(setLasts, time, false)
    return () => clearTimeout(timer)
  }, [isOn, time])
  return isOn || lasts
}

/** Cancelled when the driver leaves the page or opens another one over it. */
export function useLater() {
  const shown = usePageShown()
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>())
  const clear = useCallback(() => {
    for (const timer of timers.current) clearTimeout(timer)
    timers.current.clear()
  }, [])
  useEffect(() => (shown ? clear : undefined), [shown, clear])
  return useCallback((run: () => void, delay: number) => {
    timers.current.add(setTimeout(run, delay))
  }, [])
}
