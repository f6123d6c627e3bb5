import { createContext, useCallback, useContext, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { useStore } from 'zustand'
import { type ModalOptions, showModal } from './dialogs'
import { onForeground } from './foreground'
import { changePage, getCurrentPages, holdBack, pageStack, popPages, topPage } from './pageStack'

interface PageContent {
  key: number
  params: Record<string, string>
  layer: HTMLElement | null
  /** A machine may be moving: the page goes on reading its state while the app is in the background. */
  movesMachine?: boolean
}

export const PageContext = createContext<PageContent | null>(null)

export const usePage = () => useContext(PageContext)

export const usePageParams = () => usePage()?.params ?? {}

export function usePageTitle(title?: string) {
  const key = usePage()?.key
  useEffect(() => {
    if (title) changePage(key, { title })
  }, [key, title])
}

/** Never comes from the page's address, which anybody may have written. */
export function useOpenersTitle() {
  const key = usePage()?.key
  return useState(() => getCurrentPages().find(page => page.key === key)?.title)[0]
}

export function usePageShown() {
  const page = usePage()
  return useStore(pageStack, ({ pages }) => !page || pages.at(-1)?.key === page.key)
}

function followVisibility(changed: () => void) {
  document.addEventListener('visibilitychange', changed)
  return () => document.removeEventListener('visibilitychange', changed)
}

export function usePageInFront() {
  const shown = usePageShown()
  return useSyncExternalStore(followVisibility, () => !document.hidden) && shown
}

/** The returned function never changes, and always runs the latest `run`. */
export function useLatest<Run extends (...values: never[]) => unknown>(run: Run) {
  const latest = useRef(run)
  latest.current = run
  return useRef(((...values) => latest.current(...values)) as Run).current
}

/** The returned function resolves once the component has been drawn with a state in which `holds()` is true. */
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

/** Also runs the first time. A function that `run` returns is called when the page is covered or closed. */
export function usePageShow(run: () => unknown) {
  const shown = usePageShown()
  const latest = useLatest(run)
  useEffect(() => {
    if (!shown) return
    const leave = latest()
    return typeof leave === 'function' ? () => void leave() : undefined
  }, [shown, latest])
}

export function usePageForeground(run: () => void) {
  const shown = usePageShown()
  const latest = useLatest(run)
  useEffect(() => (shown ? onForeground(latest) : undefined), [shown, latest])
}

export function useBackAction(active: boolean, run: Parameters<typeof holdBack>[0]) {
  const key = usePage()?.key
  const latest = useLatest(run)
  useEffect(() => (active ? holdBack(latest, key) : undefined), [active, key, latest])
}

/** For late answers, which must not act while another page is on top. */
export function useIsOnTop() {
  const key = usePage()?.key
  return useCallback(() => key === undefined || topPage()?.key === key, [key])
}

/** Only the page on top may navigate. A covered page's latest wish waits until the page is shown again. */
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

/** Asks one question at a time. One that is still open closes when the driver leaves the page. */
export function usePageModal() {
  const withdraw = useRef(() => {})
  const isOnTop = useIsOnTop()
  usePageShow(() => () => withdraw.current())
  return useCallback(
    (options: ModalOptions) => {
      if (!isOnTop()) return
      withdraw.current()
      withdraw.current = showModal(options)
    },
    [isOnTop],
  )
}

export function useClosePage() {
  const key = usePage()?.key
  return useCallback(() => {
    if (topPage()?.key === key) popPages(1)
  }, [key])
}
