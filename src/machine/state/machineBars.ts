import { useLayoutEffect } from 'react'
import { useStore } from 'zustand'
import { usePage } from '@/platform/page'
import { changePage, getCurrentPages, pageStack } from '@/platform/pageStack'

const addBars = (key: number | undefined, more: number) => {
  const page = getCurrentPages().find(one => one.key === key)
  changePage(key, { machineBars: (page?.machineBars ?? 0) + more })
}

/** For a bar that leads to a machine at work, or stops it: as long as it is there, its page may not be covered. */
export function useMachineBar() {
  const key = usePage()?.key
  useLayoutEffect(() => {
    addBars(key, 1)
    return () => addBars(key, -1)
  }, [key])
}

export const useHasMachineBar = () => useStore(pageStack, ({ pages }) => pages.some(page => page.machineBars))
