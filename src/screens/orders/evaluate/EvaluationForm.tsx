/*
 * The form for grading a wash, with labels for each grade, a text and photos. Everything typed or
 * chosen stays in this component until `send` hands it over in one call. The parent learns of
 * success through `onSaved` and is expected to take the form away.
 */
import { useState } from 'react'
import { failureText, wasRefused } from '@/api/answer'
import type { Id } from '@/api/records'
import { GradeLabels } from '@/components/evaluation/GradeLabels'
import { GradeRow } from '@/components/evaluation/GradeRow'
import type { GradeItem } from '@/components/evaluation/gradeItems'
import { MOST_PHOTOS } from '@/components/evaluation/photos'
import { type Opinion, sendFeedback } from '@/components/evaluation/sendFeedback'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { ImagePicker } from '@/components/pictures/ImagePicker'
import { Textarea } from '@/components/pictures/Textarea'
import { showToast } from '@/platform/dialogs'
import styles from './evaluate.module.css'

interface EvaluationFormProps {
  orderId: string
  factoryId: Id
  items: GradeItem[]
  onSaved: () => void
}

export function EvaluationForm({ orderId, factoryId, items, onSaved }: EvaluationFormProps) {
  // Keyed by `gradeId`. An item without an entry has not been graded yet, shows 0 stars and offers
  // no labels.
  const [opinions, setOpinions] = useState<Record<string, Opinion>>({})
  const [content, setContent] = useState('')
  // The picker may add `MOST_PHOTOS` less the number already here, and loses its add button when
  // that reaches 0.
  const [photos, setPhotos] = useState<{ url: string }[]>([])
  const [sending, setSending] = useState(false)
  // An empty list would count as complete; `readItems` on the page rejects one before the form is
  // drawn.
  const isComplete = items.every(({ gradeId }) => opinions[gradeId])
  const change = (gradeId: string, opinion: Opinion) => setOpinions({ ...opinions, [gradeId]: opinion })

  async function send() {
    // Makes the fields inert and the button busy, so nothing changes while the request runs.
    setSending(true)
    try {
      await sendFeedback({ orderId, factoryId, items, opinions, content: content.trim(), photos })
      showToast('感谢您的评价')
      // `sending` stays true after success, which keeps the form from being sent again before the
      // page closes.
      onSaved()
    } catch (reason) {
      // Only a failure unlocks the form, with all entries still in place for another try.
      setSending(false)
      // A refusal or a thrown string has a text of its own to show; other failures are reported as
      // network trouble.
      showToast(wasRefused(reason) || typeof reason === 'string' ? failureText(reason) : '网络异常，评价失败')
    }
  }

  return (
    <>
      <div className="scrolls" inert={sending}>
        <Card title="对本次服务进行评价">
          {items.map(item => {
            // A new grade starts with no labels, since the choice of labels depends on the grade:
            // going from 5 to 3 drops those chosen for 5. Tapping the same grade again changes
            // nothing and keeps them.
            const opinion = opinions[item.gradeId]
            return (
              <div key={item.gradeId}>
                <GradeRow
                  name={item.name}
                  value={opinion?.value ?? 0}
                  onGrade={value => value !== opinion?.value && change(item.gradeId, { value, labels: [] })}
                />
                {opinion && (
                  <GradeLabels
                    item={item}
                    value={opinion.value}
                    chosen={opinion.labels}
                    most={Number.POSITIVE_INFINITY}
                    onChange={labels => change(item.gradeId, { ...opinion, labels })}
                  />
                )}
              </div>
            )
          })}
        </Card>
        <Card>
          <Textarea
            className={styles.text}
            rows={4}
            maxlength={200}
            value={content}
            onInput={setContent}
            placeholder="洗的是否干净，速度快吗，停车方便吗？评价一下吧~"
          />
          <ImagePicker
            files={photos}
            onChange={setPhotos}
            showAddBtn={photos.length < MOST_PHOTOS}
            room={MOST_PHOTOS - photos.length}
          />
        </Card>
      </div>
      <FootBar>
        <Button disabled={!isComplete} note={!isComplete && '请先为每一项评分'} busy={sending} onClick={send}>
          确认
        </Button>
      </FootBar>
    </>
  )
}
