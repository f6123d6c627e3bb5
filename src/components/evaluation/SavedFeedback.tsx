/*
 * Shows a saved evaluation with the same parts as the form, but without handlers, so stars and
 * labels can't be changed. Grades are matched to items by name, since the saved grades are looked
 * up that way, but labels by gradeId. An item without a saved grade gets 0 and no lit star.
 */
import type { LabelledEvaluation } from '@/api/evaluation'
import { ImagePicker } from '../pictures/ImagePicker'
import styles from './feedback.module.css'
import { GradeRow } from './GradeRow'
import type { GradeItem } from './gradeItems'
import { LabelGroups } from './LabelGroups'
import { groupLabels } from './labels'
import { takesPhotos } from './photos'

export const SavedFeedback = ({ items, saved }: { items: GradeItem[]; saved: LabelledEvaluation }) => (
  <>
    {items.map(({ gradeId, name }) => (
      <GradeRow key={gradeId} name={name} value={saved.grades.find(grade => grade.name === name)?.value ?? 0} />
    ))}
    {items.map(item => (
      <LabelGroups
        key={item.gradeId}
        item={item}
        groups={groupLabels(saved.labels.filter(({ gradeId }) => gradeId === item.gradeId))}
      />
    ))}
    {saved.content && <p className={styles.comment}>评价：{saved.content}</p>}
    {takesPhotos() && saved.annexUrls.length > 0 && (
      <ImagePicker files={saved.annexUrls.map(url => ({ url }))} onChange={() => {}} showDeleteBtn={false} />
    )}
  </>
)
