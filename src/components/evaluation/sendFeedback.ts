/*
 * Uploads the photos first, then saves the evaluation with their addresses, and returns it in the
 * form that the page can show at once.
 */
import { dataOf } from '@/api/answer'
import { type LabelConfigItem, queryEvaluation2Api, saveEvaluationApi } from '@/api/evaluation'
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
  opinions: Record<string, Opinion>
  items: GradeItem[]
  content: string
  photos: { url: string }[]
}

export async function sendFeedback({ orderId, factoryId, opinions, items, content, photos }: Feedback) {
  // The uploads run side by side, yet the addresses keep the order of the photos. One failed
  // upload rejects the whole call before anything is saved.
  const annexUrls = (await Promise.all(photos.map(({ url }) => uploadImg(url)))).map(uploaded)
  const graded = items.flatMap(item => {
    const opinion = opinions[item.gradeId]
    // An item without an opinion drops out here, so it is missing from both grades and labels.
    return opinion ? [{ ...item, ...opinion }] : []
  })
  const labels = graded.flatMap(one => one.labels)
  try {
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
    return { evaluation: { grades, labels, content, annexUrls }, evaluationId: saved?.evaluationId }
  } catch (failure) {
    // the service may have saved the evaluation although its answer got lost
    const evaluation = await dataOf(queryEvaluation2Api({ orderId })).catch(() => null)
    // A failed lookup counts as nothing found, and the caller then gets the first failure. A
    // recovered evaluation comes without an evaluationId.
    if (!evaluation) throw failure
    return { evaluation }
  }
}
