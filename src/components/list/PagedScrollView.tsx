/*
 * Wraps content in a scrolling box with pull-to-refresh and, if a `list` is given, a foot that
 * loads further pages. The ref `view` ties the parts together: the pull gesture listens on it,
 * `LongList` reads it through `ScrollingView`, and `ListFoot` observes its end against it. The
 * refresher has to stay the first child, because `usePullToRefresh` finds it by that position.
 */
import { type CSSProperties, type ReactNode, useRef } from 'react'
import { forgetRemembered } from '@/api/remembered'
import type { PagedList } from '@/loading/usePagedList'
import { retryFailed } from '@/platform/retries'
import { ListFoot } from './ListFoot'
import { ScrollingView } from './LongList'
import styles from './list.module.css'
import { usePullToRefresh } from './usePullToRefresh'

/**
 * The numbers sit in `detail`, so a handler gets this shape and not the DOM event.
 */
interface ScrollReport {
  detail: { scrollTop: number; scrollLeft: number; scrollHeight: number }
}

interface PagedScrollViewProps {
  list?: PagedList
  /** In px of the screen, before the end of the list. */
  threshold?: number
  empty?: ReactNode
  endText?: ReactNode
  refresherEnabled?: boolean
  /** Shows the spinner. Only needed without `list`, which has its own state. */
  refresherTriggered?: boolean
  refresherRefresh?: () => void
  refresherBackground?: string
  onScroll?: (report: ScrollReport) => void
  className?: string
  style?: CSSProperties
  children?: ReactNode
}

/** A list that can become long belongs into a `LongList` inside this view. */
export function PagedScrollView({ list, refresherEnabled = false, onScroll, ...rest }: PagedScrollViewProps) {
  // The props win over the list: a `refresherRefresh` replaces `list.refresh`, so it has to reload
  // the list itself if that is wanted.
  const { refresherTriggered = list?.refreshing ?? false, refresherRefresh = list?.refresh } = rest
  const view = useRef<HTMLDivElement>(null)
  // The gesture is off while a refresh runs, so a second pull can't start another. Both cleanups
  // come before the refresh, so that its requests start after them.
  usePullToRefresh(view, refresherEnabled && !refresherTriggered, () => {
    retryFailed()
    forgetRemembered()
    refresherRefresh?.()
  })
  return (
    <div
      ref={view}
      className={`${styles.view} ${rest.className ?? ''}`}
      style={rest.style}
      onScroll={({ currentTarget: { scrollTop, scrollLeft, scrollHeight } }) =>
        onScroll?.({ detail: { scrollTop, scrollLeft, scrollHeight } })
      }
    >
      <div
        className={`${styles.refresher} ${refresherTriggered ? styles.refreshing : ''}`}
        style={{ background: rest.refresherBackground }}
        role="status"
        aria-label={refresherTriggered ? '正在刷新' : undefined}
      >
        <span className="spinner" />
      </div>
      <ScrollingView value={view}>{rest.children}</ScrollingView>
      {list && (
        <ListFoot list={list} view={view} threshold={rest.threshold} empty={rest.empty} endText={rest.endText} />
      )}
    </div>
  )
}
