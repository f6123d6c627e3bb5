import { useCallback, useEffect, useReducer, useRef } from 'react'
import { inTime } from '@/utils/inTime'
import { useLatest, usePage, usePageShown } from './page'

/**
 * Asks again and again while the driver sees the page: at once, then so many milliseconds after each answer, and at once
 * when the phone wakes up. With `behind` it goes on behind other pages, too, and in the background; there it also does
 * where a machine may be moving. An answer that fails or doesn't come doesn't end it; null pauses it, and Infinity waits
 * for the page to be shown again. `left` says whether the page has gone or asked anew meanwhile, so that a late answer
 * changes nothing.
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
      await inTime(latest(left)).catch(() => undefined)
      if (!left() && every !== Number.POSITIVE_INFINITY) timer = setTimeout(round, every ?? 0)
    }
    // what was asked before the phone slept may never be answered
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

/** For what need not hold up the screen that a tap has opened; what it returns calls it off. */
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

/** Whole seconds until a moment; a phone that slept can't falsify them. */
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

/** Runs something after a while, unless the driver has left the page or opened another one over it. */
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
