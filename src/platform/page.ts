import { createContext, useCallback, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { useStore } from 'zustand'
import { type ModalOptions, showModal } from './dialogs'
import { onForeground } from './foreground'
import { changePage, getCurrentPages, holdBack, pageStack, popPages, topPage } from './pageStack'

interface PageContent {
  key: number
  params: Record<string, string>
  /** Dialogs and sheets are drawn here, above the page and below the next one. */
  layer: HTMLElement | null
  /** A machine may be moving there: the page watches it also while the app is in the background. */
  movesMachine?: boolean
}

/** Tells the parts of a page which page they stand on; nothing outside of pages. */
export const PageContext = createContext<PageContent | null>(null)

export const usePage = () => useContext(PageContext)

/** The query that the page was opened with. */
export const usePageParams = () => usePage()?.params ?? {}

/** Names the page in its header; without a title the one from the page table stays. */
export function usePageTitle(title?: string) {
  const key = usePage()?.key
  useEffect(() => {
    if (title) changePage(key, { title })
  }, [key, title])
}

/** The title that the app gave the page as it opened it; an address brings none. */
export function useOpenersTitle() {
  const key = usePage()?.key
  return useState(() => getCurrentPages().find(page => page.key === key)?.title)[0]
}

/** Whether the page is on top; a covered page stays mounted. */
export function usePageShown() {
  const page = usePage()
  return useStore(pageStack, ({ pages }) => !page || pages.at(-1)?.key === page.key)
}

function followVisibility(changed: () => void) {
  document.addEventListener('visibilitychange', changed)
  return () => document.removeEventListener('visibilitychange', changed)
}

/** Whether the driver can see the page: it is on top, and the app isn't in the background. */
export function usePageInFront() {
  const shown = usePageShown()
  return useSyncExternalStore(followVisibility, () => !document.hidden) && shown
}

/** A function that keeps its identity and always runs its latest version. */
export function useLatest<Run extends (...values: never[]) => unknown>(run: Run) {
  const latest = useRef(run)
  latest.current = run
  return useRef(((...values) => latest.current(...values)) as Run).current
}

/** Waits for what the screen will show: completes with the first drawing for which the condition holds. */
export function useUntil() {
  const waiting = useRef(new Set<() => void>())
  useEffect(() => {
    for (const look of waiting.current) look()
  })
  return useCallback(
    (holds: () => boolean) =>
      new Promise<void>(resolve => {
        const look = () => {
          if (!holds()) return
          waiting.current.delete(look)
          resolve()
        }
        waiting.current.add(look)
        look()
      }),
    [],
  )
}

/** Runs each time the page comes on top, the first time included; what it returns runs when the page is left. */
export function usePageShow(run: () => unknown) {
  const shown = usePageShown()
  const latest = useLatest(run)
  useEffect(() => {
    if (!shown) return
    const leave = latest()
    return typeof leave === 'function' ? () => void leave() : undefined
  }, [shown, latest])
}

/** Runs each time the driver comes back to the app from another one while the page is on top. */
export function usePageForeground(run: () => void) {
  const shown = usePageShown()
  const latest = useLatest(run)
  useEffect(() => (shown ? onForeground(latest) : undefined), [shown, latest])
}

/** While active, takes every press of back on this page. */
export function useBackAction(active: boolean, run: Parameters<typeof holdBack>[0]) {
  const key = usePage()?.key
  const latest = useLatest(run)
  useEffect(() => (active ? holdBack(latest, key) : undefined), [active, key, latest])
}

/** Tells at any moment whether the page is on top: what comes late isn't to act over another one. */
export function useIsOnTop() {
  const key = usePage()?.key
  return useCallback(() => key === undefined || topPage()?.key === key, [key])
}

/**
 * Only the page on top may navigate. What a covered one wants waits until it shows again: its latest wish counts, and
 * none outlives the page.
 */
export function useWhenOnTop() {
  const isOnTop = useIsOnTop()
  const shown = usePageShown()
  const wish = useRef<() => void>(undefined)
  useEffect(() => {
    if (!shown) return
    const run = wish.current
    wish.current = undefined
    run?.()
  }, [shown])
  return useCallback(
    (run: () => void) => {
      if (isOnTop()) run()
      else wish.current = run
    },
    [isOnTop],
  )
}

/** Asks for a page while it is on top: a question that is still open never lies over the next one. */
export function usePageModal() {
  const open = useRef(new Set<() => void>())
  const isOnTop = useIsOnTop()
  usePageShow(() => () => {
    for (const withdraw of open.current) withdraw()
  })
  return useCallback(
    (options: ModalOptions) => {
      if (isOnTop()) open.current.add(showModal(options))
    },
    [isOnTop],
  )
}

/** Closes the page, unless the driver has left it or opened another one over it. */
export function useClosePage() {
  const key = usePage()?.key
  return useCallback(() => {
    if (topPage()?.key === key) popPages(1)
  }, [key])
}
