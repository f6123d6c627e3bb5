/*
 * Collects a driver's grades, labels, text and photos for one order and sends them together.
 * FeedbackForm owns all of this state; Grades only reports changed opinions back to it. On submit
 * the form checks that each item is graded, hands everything to sendFeedback and passes the result
 * to `onSaved`. While sending, the whole form is inert.
 */
import { useState } from 'react'
import { failureText } from '@/api/answer'
import type { LabelledEvaluation } from '@/api/evaluation'
import type { Id } from '@/api/records'
import { showLoading, shownOverlay, showToast } from '@/platform/dialogs'
import { Button } from '../parts/Button'
import { ImagePicker } from '../pictures/ImagePicker'
import { Textarea } from '../pictures/Textarea'
import styles from './feedback.module.css'
import { GradeLabels } from './GradeLabels'
import { GradeRow } from './GradeRow'
import type { GradeItem } from './gradeItems'
import { MOST_PHOTOS, takesPhotos } from './photos'
import { type Opinion, sendFeedback } from './sendFeedback'

interface FeedbackFormProps {
  factoryId: Id
  orderId: string
  items: GradeItem[]
  onSaved: (evaluation: LabelledEvaluation, evaluationId?: Id) => void
}

export function FeedbackForm({ items, onSaved, ...order }: FeedbackFormProps) {
  // The key is the gradeId. An entry appears with the first tap on a star, so a missing entry
  // means that the item has no grade yet.
  const [opinions, setOpinions] = useState<Record<string, Opinion>>({})
  const [content, setContent] = useState('')
  const [photos, setPhotos] = useState<{ url: string }[]>([])
  const [sending, setSending] = useState(false)
  const graded = items.filter(({ gradeId }) => opinions[gradeId])

  async function submit() {
    // an overlay is open while a photo is still being prepared, and the evaluation waits for that photo
    if (shownOverlay()) return
    // With three items and two grades nothing is sent: the driver sees the toast and keeps what
    // was entered. The lit submit button needs only one grade, so it doesn't replace this check.
    if (graded.length < items.length) return showToast('还差一步！请先评分再提交')
    setSending(true)
    const endLoading = showLoading('正在提交...')
    try {
      // the service expects the grades in the order of their ids
      const sent = items.toSorted((one, other) => one.gradeId.localeCompare(other.gradeId))
      const { evaluation, evaluationId } = await sendFeedback({ ...order, items: sent, opinions, content, photos })
      endLoading()
      // `sending` stays true after a success, so the form can't be submitted a second time while
      // the page moves on to the saved evaluation.
      onSaved(evaluation, evaluationId)
    } catch (failure) {
      endLoading()
      showToast(failureText(failure))
      // Only a failure makes the form usable again. Opinions, text and photos are still in the
      // state, so the driver can simply press submit once more.
      setSending(false)
    }
  }

  return (
    <div inert={sending}>
      <Grades items={items} opinions={opinions} onChange={setOpinions} />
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
        <Button onClick={submit}>提交</Button>
      </div>
    </div>
  )
}

interface GradesProps {
  items: GradeItem[]
  opinions: Record<string, Opinion>
  onChange: (opinions: Record<string, Opinion>) => void
}

/** All stars stand together. With remarks between them, the next stars would move away from under the thumb. */
function Grades({ items, opinions, onChange }: GradesProps) {
  // Copies the record and replaces one entry, so the other items keep their opinions. A new star
  // value comes with an empty label list because the labels are loaded for each value; tapping the
  // star that is already set changes nothing and keeps the labels.
  const change = (gradeId: string, opinion: Opinion) => onChange({ ...opinions, [gradeId]: opinion })
  return (
    <>
      {items.map(({ gradeId, name }) => (
        <GradeRow
          key={gradeId}
          name={name}
          value={opinions[gradeId]?.value ?? 0}
          onGrade={value => value !== opinions[gradeId]?.value && change(gradeId, { value, labels: [] })}
        />
      ))}
      {items.map(item => {
        const opinion = opinions[item.gradeId]
        return (
          opinion && (
            <GradeLabels
              key={item.gradeId}
              item={item}
              value={opinion.value}
              chosen={opinion.labels}
              onChange={labels => change(item.gradeId, { ...opinion, labels })}
            />
          )
        )
      })}
    </>
  )
}
