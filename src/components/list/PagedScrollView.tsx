import { type CSSProperties, type ReactNode, useRef } from 'react'
import { forgetRemembered } from '@/api/remembered'
import type { PagedList } from '@/loading/usePagedList'
import { tryPicturesAgain } from '@/platform/pictureTries'
import { ListFoot } from './ListFoot'
import { ScrollingView } from './LongList'
import styles from './list.module.css'
import { usePullToRefresh } from './usePullToRefresh'

interface ScrollReport {
  detail: { scrollTop: number; scrollLeft: number; scrollHeight: number }
}

interface PagedScrollViewProps {
  /** From `usePagedList`; without one the view doesn't page. */
  list?: PagedList
  /** How far before the end the next page is asked for, in px of the screen. */
  threshold?: number
  /** Stands in for an empty list. */
  empty?: ReactNode
  endText?: ReactNode
  refresherEnabled?: boolean
  /** The spinner shows; a list knows by itself. */
  refresherTriggered?: boolean
  refresherRefresh?: () => void
  refresherBackground?: string
  onScroll?: (report: ScrollReport) => void
  className?: string
  style?: CSSProperties
  children?: ReactNode
}

/**
 * The scrolling view of pages with lists: fills its place, can be pulled down, and asks for more near its end. A list
 * without end stands in it as a `LongList`.
 */
export function PagedScrollView({ list, refresherEnabled = false, onScroll, ...rest }: PagedScrollViewProps) {
  const { refresherTriggered = list?.refreshing ?? false, refresherRefresh = list?.refresh } = rest
  const view = useRef<HTMLDivElement>(null)
  usePullToRefresh(view, refresherEnabled && !refresherTriggered, () => {
    tryPicturesAgain()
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
