/*
 * Draws the end of a paged list and loads the next page when that end comes near the visible part
 * of `view`. The list's `status` decides both what is shown and whether an observer runs.
 * `loadNext` is called by the observer or by the retry button, and the new status or length then
 * sets up a fresh observer.
 */
import { type ReactNode, type RefObject, useEffect, useRef } from 'react'
import { failureText } from '@/api/answer'
import type { PagedList } from '@/loading/usePagedList'
import { StateView } from '../parts/StateView'
import styles from './list.module.css'

interface ListFootProps {
  list: PagedList
  view: RefObject<HTMLElement | null>
  threshold?: number
  empty?: ReactNode
  endText?: ReactNode
}

export function ListFoot({ list, view, threshold = 50, empty = '暂无数据', endText = '没有更多了' }: ListFootProps) {
  const foot = useRef<HTMLDivElement>(null)
  const { items, status, failure, loadNext } = list
  const { length } = items
  const reason = failureText(failure, '')

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a page too short to fill the screen the next one is loaded at once
  useEffect(() => {
    // While a page is loading or after the last one, nothing is observed, so scrolling can't ask
    // for a page twice.
    if (!foot.current || (status !== 'more' && status !== 'failed')) return
    // after a failed page the list tries again only when the driver has scrolled away and back
    let waits = status === 'failed'
    const observer = new IntersectionObserver(
      entries => {
        // A new observer reports once right away. After a failure that first report, if the foot
        // is in view, only keeps `waits` true; a report out of view clears it, and the next one in
        // view loads.
        for (const { isIntersecting } of entries) {
          if (isIntersecting && !waits) loadNext()
          waits &&= isIntersecting
        }
      },
      { root: view.current, rootMargin: `0px 0px ${threshold}px` },
    )
    observer.observe(foot.current)
    return () => observer.disconnect()
  }, [status, length, loadNext, view, threshold])

  if (status === 'end' && length === 0)
    return typeof empty === 'string' ? <StateView cause="empty" title={empty} isPart /> : empty
  // Without items the foot isn't drawn and so isn't observed: a failed first page is loaded again
  // through this `reload`, not by scrolling.
  if (status === 'failed' && length === 0)
    return <StateView cause={{ failure, reload: loadNext }} title="加载失败" isPart />
  return (
    <div
      ref={foot}
      className={`${styles.foot} ${length === 0 ? styles.first : ''} ${status === 'more' ? styles.unseen : ''}`}
      role="status"
    >
      {status === 'end' && endText}
      {status === 'failed' && (
        <>
          {reason && <p>{reason}</p>}
          <button type="button" onClick={loadNext}>
            加载失败，点击重试
          </button>
        </>
      )}
      {(status === 'loading' || status === 'more') && (
        <>
          <span className="spinner" />
          加载中...
        </>
      )}
    </div>
  )
}
