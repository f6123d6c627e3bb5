/*
 * Lists the driver's feedback five records at a time and opens the one that is tapped.
 * `usePagedList` holds the records and the loading state, while the total from the latest answer
 * is kept in a ref to tell when the list is complete. The foot shows the end, a button for more, a
 * retry or a spinner.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { useEffect, useRef } from 'react'
import { Analytics } from '@/api/analytics'
import { dataOf, failureText } from '@/api/answer'
import { type FeedbackRecord, getFeedbackList } from '@/api/feedback'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { pages } from '@/constants/pages'
import { usePagedList } from '@/loading/usePagedList'
import { navigateTo } from '@/platform/navigation'
import styles from './feedback.module.css'
import { TYPE_OBJ } from './questions'

const PAGE_SIZE = 5

export function MyFeedbackList() {
  /** The service may leave the total out. Then a page that isn't full is the last one. */
  const total = useRef<number>(undefined)
  const { items, status, failure, loadNext } = usePagedList<FeedbackRecord>(
    async ({ page, pageSize }) => {
      const found = await dataOf(getFeedbackList({ currentPage: page, pageSize }))
      // Changing a ref causes no render, so this is set before the records are returned; the
      // render they cause then sees the new total.
      total.current = found?.total
      return found?.list ?? []
    },
    { pageSize: PAGE_SIZE, keyOf: record => record.feedbackId },
  )
  useEffect(() => Analytics.onEventObject('feedback_page_list'), [])

  // With a total of 10, the second page of 5 brings the list to 10 items, and it is complete
  // without a third, empty request. A missing total becomes infinity, which no length reaches, so
  // only 'end' completes the list.
  const isComplete =
    status === 'end' || (status === 'more' && items.length >= (total.current ?? Number.POSITIVE_INFINITY))
  if (isComplete && items.length === 0) return <StateView cause="empty" title="暂无反馈" />
  // A failure takes the whole page only if there is nothing to show. With records on the screen,
  // the foot offers the retry.
  if (status === 'failed' && items.length === 0)
    return <StateView cause={{ failure, reload: loadNext }} title="反馈加载失败" />
  return (
    <div className="scrolls">
      {items.map(record => (
        <FeedbackCard key={record.feedbackId} record={record} />
      ))}
      <div className={styles.foot} role="status">
        {isComplete && '没有更多了~'}
        {status === 'more' && !isComplete && (
          <Button look="quiet" onClick={loadNext}>
            加载更多
          </Button>
        )}
        {status === 'failed' && (
          <>
            {failureText(failure, '')}
            <Button look="quiet" onClick={loadNext}>
              加载失败，点击重试
            </Button>
          </>
        )}
        {status === 'loading' && <span className="spinner" />}
      </div>
    </div>
  )
}

/**
 * A question type that `TYPE_OBJ` doesn't know gets the general title.
 */
const FeedbackCard = ({ record }: { record: FeedbackRecord }) => (
  <button
    type="button"
    className={styles.record}
    onClick={() => navigateTo(pages.care.feedbackAnswer({ feedbackId: record.feedbackId }))}
  >
    <Card
      title={TYPE_OBJ[record.questionType]?.title ?? '意见反馈'}
      aside={
        <span className={styles.state}>
          {record.status ? '已回复' : '提交成功'}
          <IconChevronRight aria-hidden />
        </span>
      }
    >
      <p>{record.questionContent}</p>
      <small>反馈时间：{record.feedbackTime}</small>
    </Card>
  </button>
)
