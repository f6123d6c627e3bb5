import { useState } from 'react'
import { dataOf, wasRefused } from '@/api/answer'
import {
  type EvaluationLotteryResult,
  type LabelledEvaluation,
  queryEvaluation2Api,
  queryEvaluationlotteryApi,
} from '@/api/evaluation'
import type { Id } from '@/api/records'
import { FeedbackForm } from '@/components/evaluation/FeedbackForm'
import styles from '@/components/evaluation/feedback.module.css'
import { gradeItemsOf } from '@/components/evaluation/gradeItems'
import { SavedFeedback } from '@/components/evaluation/SavedFeedback'
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { useReading } from '@/loading/useReading'
import { showToast } from '@/platform/dialogs'
import { usePoll } from '@/platform/timing'
import { PrizeDialog } from './PrizeDialog'

const UNTIL_KNOWN = 5000

interface OrderFeedbackCardProps {
  factoryId: Id
  orderId: string
  /** 'A0' is an in-bay machine. */
  serviceType?: 'A0'
  reviewsGifts?: boolean
}

export const FeedbackPlaceholder = () => (
  <Card title="服务评价">
    <Skeleton width={327} height={220} />
  </Card>
)

export function OrderFeedbackCard({ factoryId, orderId, serviceType, reviewsGifts = false }: OrderFeedbackCardProps) {
  const known = useReading(async () => ({ saved: await dataOf(queryEvaluation2Api({ orderId })) }))
  const isKnown = !!known.data || wasRefused(known.reason)
  // after a lost answer, the driver might evaluate the order a second time
  usePoll(known.read, isKnown ? null : UNTIL_KNOWN)
  const [sent, setSent] = useState<LabelledEvaluation>()
  const [prize, setPrize] = useState<EvaluationLotteryResult>()
  const saved = sent ?? known.data?.saved
  const items = gradeItemsOf(serviceType)

  async function thank(evaluationId?: Id) {
    if (!reviewsGifts || !evaluationId) return
    const drawn = await dataOf(queryEvaluationlotteryApi({ evaluationId })).catch(() => null)
    if (drawn) setPrize(drawn)
    else showToast('感谢您的评价')
  }

  if (!isKnown) return <FeedbackPlaceholder />
  return (
    <Card
      title={reviewsGifts ? <GiftTitle /> : '服务评价'}
      aside={reviewsGifts && !saved && '评价后抽洗车券'}
      aria-label="服务评价"
    >
      {saved ? (
        <SavedFeedback items={items} saved={saved} />
      ) : (
        <FeedbackForm
          factoryId={factoryId}
          orderId={orderId}
          items={items}
          onSaved={(evaluation, evaluationId) => {
            setSent(evaluation)
            thank(evaluationId)
          }}
        />
      )}
      <PrizeDialog prize={prize} onClose={() => setPrize(undefined)} />
    </Card>
  )
}

const GiftTitle = () => (
  <span>
    评价<span className={styles.gift}>有礼</span>
  </span>
)
