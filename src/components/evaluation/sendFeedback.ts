import { dataOf } from '@/api/answer'
import { type LabelConfigItem, type LabelledEvaluation, saveEvaluationApi } from '@/api/evaluation'
import type { Id } from '@/api/records'
import { uploadImg } from '@/api/uploadImg'
import { uploaded } from '@/constants/files'
import type { GradeItem } from './gradeItems'

export interface Opinion {
  value: number
  labels: LabelConfigItem[]
}

interface Feedback {
  orderId: string
  factoryId: Id
  /** One for each item, by its id. */
  opinions: Record<string, Opinion>
  items: GradeItem[]
  content: string
  photos: { url: string }[]
}

/** Uploads the photos and saves the evaluation; completes with it as the service now knows it. */
export async function sendFeedback({ orderId, factoryId, opinions, items, content, photos }: Feedback) {
  const annexUrls = (await Promise.all(photos.map(({ url }) => uploadImg(url)))).map(uploaded)
  const graded = items.flatMap(item => {
    const opinion = opinions[item.gradeId]
    return opinion ? [{ ...item, ...opinion }] : []
  })
  const labels = graded.flatMap(one => one.labels)
  const saved = await dataOf(
    saveEvaluationApi({
      orderId,
      factoryId,
      content,
      annexUrls,
      grades: graded.map(({ gradeId, value }) => ({ gradeId, gradeValue: value })),
      labels: labels.map(({ id }) => id),
    }),
  )
  const grades = graded.map(({ name, value }) => ({ name, value }))
  const evaluation: LabelledEvaluation = { grades, labels, content, annexUrls }
  return { evaluation, evaluationId: saved?.evaluationId }
}
