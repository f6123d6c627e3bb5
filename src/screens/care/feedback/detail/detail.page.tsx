/*
 * Shows one feedback with its progress, where the answer appears as a second step once the record
 * has a reply time. The id comes from the page parameters. A record that is missing or refused
 * leads to a notice with a way to the feedback page, while other failures show the loading error.
 */
import { useEffect } from 'react'
import { Analytics } from '@/api/analytics'
import { failureText, NO_RECORD, recordOf, wasRefused } from '@/api/answer'
import { getFeedbackDeatail } from '@/api/feedback'
import { PageNotice } from '@/components/lazy/PageNotice'
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { redirectTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { TYPE_OBJ } from '../questions'
import styles from './detail.module.css'

export default function FeedbackDetailPage() {
  const { feedbackId = '' } = usePageParams()
  const load = () => recordOf(getFeedbackDeatail({ feedbackId }))
  // An empty id is passed as undefined, and the page then shows the notice below without waiting
  // for data.
  const feedback = useLoad(feedbackId || undefined, load)
  const { data: record, failure } = feedback
  useEffect(() => Analytics.onEventObject('feedback_page_detail'), [])

  // Tested before the general failure, because loading again wouldn't bring up a missing or
  // refused record. With `!record`, a record that is already loaded stays on the screen when a
  // later load fails.
  if (!feedbackId || (!record && (failure === NO_RECORD || wasRefused(failure))))
    return (
      <PageNotice
        cause="notFound"
        title={failureText(failure, '没有找到这条反馈')}
        action={{ text: '意见反馈', run: () => redirectTo(pages.care.feedback()) }}
      />
    )
  if (feedback.failed && !record) return <StateView cause={feedback} title="反馈加载失败" />
  if (!record) return <div className="ring" role="progressbar" aria-label="加载中" />
  return (
    <>
      <Card title={TYPE_OBJ[record.questionType]?.title ?? '意见反馈'} className={styles.feedback}>
        <p>{record.questionContent}</p>
        <small>反馈时间：{record.feedbackTime}</small>
      </Card>
      <Card title="反馈进度">
        <ol className={styles.way}>
          <li>
            <strong>发起反馈</strong>
            <small>{record.feedbackTime}</small>
          </li>
          {record.replyTime && (
            <li>
              <strong>客服回复</strong>
              <p>{record.replyContent}</p>
              <small>{record.replyTime}</small>
            </li>
          )}
        </ol>
      </Card>
    </>
  )
}
