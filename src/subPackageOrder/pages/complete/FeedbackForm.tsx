/*
 * Collects a driver's opinion of a wash and sends it. Each item gets a grade, and once graded it
 * offers labels to choose from; words and photos are shared by the whole form. `submit` checks
 * that all items are graded and handles the notices, while `send` uploads the photos, saves the
 * evaluation and builds what the card shows afterwards. The parent learns of the outcome through
 * `onSaved` or `onRefused`.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { type LabelConfigItem, saveEvaluationApi } from '@/api/evaluation'
import type { Id } from '@/api/records'
import { storedImage, uploadImg } from '@/api/uploadImg'
import { ImagePicker } from '@/components/pictures/ImagePicker'
import { Textarea } from '@/components/pictures/Textarea'
import { hideLoading, showLoading, showToast } from '@/platform/dialogs'
import styles from './feedback.module.css'
import { GradeLabels } from './GradeLabels'
import { GradeRow } from './GradeRow'
import type { GradeItem } from './gradeItems'
import type { Evaluation } from './OrderFeedbackCard'
import { MOST_PHOTOS, takesPhotos } from './photos'

interface FeedbackFormProps {
  factoryId: Id
  orderId: string
  items: GradeItem[]
  /**
   * The evaluation comes ready to be shown; its id is missing if the service's answer has none.
   */
  onSaved: (evaluation: Evaluation, evaluationId?: Id) => void
  onRefused: () => void
}

interface Opinion {
  value: number
  /**
   * Belong to the current grade and are emptied when it changes.
   */
  labels: LabelConfigItem[]
}

export function FeedbackForm({ factoryId, orderId, items, onSaved, onRefused }: FeedbackFormProps) {
  // Keyed by grade id; an item without an entry hasn't been graded.
  const [opinions, setOpinions] = useState<Record<string, Opinion>>({})
  const [content, setContent] = useState('')
  const [photos, setPhotos] = useState<{ url: string }[]>([])
  const [sending, setSending] = useState(false)
  const graded = items.filter(({ gradeId }) => opinions[gradeId])
  // Replaces the whole opinion, so callers pass both parts: a new grade comes with empty labels,
  // and a change of labels repeats the grade. Tapping the same grade again doesn't get here, which
  // keeps its labels.
  const change = (gradeId: string, opinion: Opinion) => setOpinions({ ...opinions, [gradeId]: opinion })

  async function send() {
    const labels = graded.flatMap(({ gradeId }) => opinions[gradeId].labels)
    // The photos go up side by side but keep their order. If one upload fails, the error ends
    // `send` before anything is saved.
    const annexUrls = (await Promise.all(photos.map(({ url }) => uploadImg(url)))).map(storedImage)
    // Sorted as numbers, so '9' comes before '10', where text would put it after. The mapping
    // makes a new array, so `graded` keeps the order of the items.
    const grades = graded
      .map(({ gradeId }) => ({ gradeId, gradeValue: opinions[gradeId].value }))
      .sort((one, other) => Number(one.gradeId) - Number(other.gradeId))
    const request = { orderId, factoryId, content, annexUrls, grades, labels: labels.map(({ id }) => String(id)) }
    const saved = await dataOf(saveEvaluationApi(request))
    // Names instead of ids, in the order in which the form shows them.
    const shown = graded.map(({ gradeId, name }) => ({ name, value: opinions[gradeId].value }))
    return { evaluation: { grades: shown, labels, content, annexUrls }, evaluationId: saved?.evaluationId }
  }

  async function submit() {
    // With two of three items graded, it ends here and nothing is sent.
    if (graded.length < items.length) return showToast('还差一步！请先评分再提交')
    setSending(true)
    showLoading('正在提交...')
    try {
      const { evaluation, evaluationId } = await send()
      hideLoading()
      // `sending` stays true after success, so the form can't be sent twice; only a failure opens
      // it again.
      onSaved(evaluation, evaluationId)
    } catch (failure) {
      hideLoading()
      showToast(failureText(failure))
      setSending(false)
      onRefused()
    }
  }

  return (
    <div inert={sending}>
      {items.map(({ gradeId, name }) => (
        <GradeRow
          key={gradeId}
          name={name}
          value={opinions[gradeId]?.value ?? 0}
          onGrade={value => value !== opinions[gradeId]?.value && change(gradeId, { value, labels: [] })}
        />
      ))}
      {graded.map(item => {
        // Present for sure, as `graded` holds only items with an opinion.
        const { value, labels } = opinions[item.gradeId]
        return (
          <GradeLabels
            key={item.gradeId}
            item={item}
            value={value}
            chosen={labels}
            onChange={chosen => change(item.gradeId, { value, labels: chosen })}
          />
        )
      })}
      <Textarea
        className={styles.text}
        rows={3}
        maxlength={200}
        value={content}
        onInput={setContent}
        placeholder="小Vel的服务您还满意吗？有什么需要改进的地方？为了让我们带来更好的服务，请评价一下吧~"
      />
      {takesPhotos() && <ImagePicker files={photos} onChange={setPhotos} showAddBtn={photos.length < MOST_PHOTOS} />}
      <div className={`${styles.submit} ${graded.length > 0 ? styles.within : ''}`}>
        <button type="button" onClick={submit}>
          提交
        </button>
      </div>
    </div>
  )
}
