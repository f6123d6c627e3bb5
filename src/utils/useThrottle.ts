/*
 * Two hooks that thin out calls: one runs the first and drops the rest until the pause is over,
 * the other runs the last once calls have ceased for a whole pause.
 */
import { useCallback, useRef } from 'react'

export function useThrottle<Values extends unknown[]>(run: (...values: Values) => void, pause = 1000) {
  const state = useRef({ run, ends: 0 }).current
  // Renewed on each render, so the unchanged callback still runs the latest function.
  state.run = run
  return useCallback(
    (...values: Values) => {
      const now = performance.now()
      if (now < state.ends) return
      state.ends = now + pause
      state.run(...values)
    },
    [state, pause],
  )
}

export function useLastThrottle<Values extends unknown[]>(run: (...values: Values) => void, pause = 1000) {
  const state = useRef({ run, timer: undefined as ReturnType<typeof setTimeout> | undefined }).current
  state.run = run
  return useCallback(
    (...values: Values) => {
      clearTimeout(state.timer)
      state.timer = setTimeout(() => state.run(...values), pause)
    },
    [state, pause],
  )
}
