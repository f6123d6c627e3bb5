import { useRef, useSyncExternalStore } from 'react'
import { shallow } from 'zustand/shallow'
import { getStore } from './storeFactory'
import type { RootState } from './storeTypes'

/** The selector may return a new object each time: the component renders again only if the content differs. */
export function useSelector<Selected>(selector: (state: RootState) => Selected) {
  const store = getStore()
  const kept = useRef<Selected>(undefined)
  let seen: RootState | undefined
  const select = () => {
    const state = store.getState()
    if (state !== seen) {
      seen = state
      const selected = selector(state)
      if (!shallow(kept.current, selected)) kept.current = selected
    }
    return kept.current as Selected
  }
  return useSyncExternalStore(store.subscribe, select)
}
