/*
 * Lets the driver evaluate a finished wash once, and shows the evaluation instead of the form when
 * there is one. The saved evaluation is loaded first; the form appears only after that load has
 * settled, either with no evaluation or with a refusal. Where the station gives gifts, saving also
 * starts a prize draw, whose result opens the prize dialog.
 */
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
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { PrizeDialog } from './PrizeDialog'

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
  const known = useLoad(orderId, () => dataOf(queryEvaluation2Api({ orderId })))
  // Set as soon as the form has saved, and preferred over the loaded evaluation, so the card
  // changes to the saved view without another request.
  const [sent, setSent] = useState<LabelledEvaluation>()
  const [isDrawing, setDrawing] = useState(false)
  const [prize, setPrize] = useState<EvaluationLotteryResult>()
  const saved = sent ?? known.data
  const items = gradeItemsOf(serviceType)

  // Runs after the evaluation is stored. A failed draw therefore ends like one without a prize,
  // with plain thanks and no error.
  async function thank(evaluationId?: Id) {
    if (!reviewsGifts || !evaluationId) return
    setDrawing(true)
    const drawn = await dataOf(queryEvaluationlotteryApi({ evaluationId })).catch(() => null)
    setDrawing(false)
    if (drawn) setPrize(drawn)
    else showToast('感谢您的评价')
  }

  // Showing the form too early could offer it for an order that already has an evaluation.
  if (!known.settled) return <FeedbackPlaceholder />
  // without an answer, the driver might evaluate the order a second time
  if (known.failed && !wasRefused(known.failure))
    return (
      <Card title="服务评价">
        <StateView cause={known} title="评价加载失败" isPart />
      </Card>
    )
  return (
    <Card
      title={reviewsGifts ? <GiftTitle /> : '服务评价'}
      aside={isDrawing ? '正在抽奖...' : reviewsGifts && !saved && '评价后抽洗车券'}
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
            // The saved view comes first and doesn't wait for the draw.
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
