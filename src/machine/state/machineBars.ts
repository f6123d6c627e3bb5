import { useLayoutEffect } from 'react'
import { useStore } from 'zustand'
import { createStore } from 'zustand/vanilla'

/** How many bars of the main page lead to a machine at work, or stop it. */
const bars = createStore(() => ({ count: 0 }))

/** For such a bar: as long as it is there, the main page may not be covered. */
export function useMachineBar() {
  useLayoutEffect(() => {
    const add = (more: number) => bars.setState(({ count }) => ({ count: count + more }))
    add(1)
    return () => add(-1)
  }, [])
}

export const useHasMachineBar = () => useStore(bars, ({ count }) => count > 0)
