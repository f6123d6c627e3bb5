/*
 * Loads the labels that fit an item's grade and lets the driver switch them on and off. The chosen
 * labels belong to the parent, while the loaded groups are kept here in refs. A tap goes through
 * switchLabel, and its result goes up through `onChange`.
 */
import { useRef } from 'react'
import { dataOf } from '@/api/answer'
import { type LabelConfigItem, queryLabelConfigApi } from '@/api/evaluation'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import { Skeleton } from '../skeleton/Skeleton'
import styles from './feedback.module.css'
import type { GradeItem } from './gradeItems'
import { LabelGroups } from './LabelGroups'
import { groupLabels, type LabelGroup, MOST_LABELS, switchLabel } from './labels'

const readLabels = async (gradeId: string, gradeValue: number) =>
  groupLabels((await dataOf(queryLabelConfigApi({ gradeId, gradeValue }))) ?? [])

interface GradeLabelsProps {
  item: GradeItem
  value: number
  chosen: LabelConfigItem[]
  most?: number
  onChange: (chosen: LabelConfigItem[]) => void
}

export function GradeLabels({ item, value, chosen, most = MOST_LABELS, onChange }: GradeLabelsProps) {
  // Groups already read, by grade value: going from 4 to 5 and back to 4 sends no second request
  // for 4. The gradeId isn't part of the key, so one instance must serve one item only.
  const known = useRef<Record<number, LabelGroup[]>>({})
  const { data, settled, failed, reload } = useLoad(value, async () => {
    // A failed read throws before the assignment, so nothing is stored and a retry asks the
    // service again.
    known.current[value] ??= await readLabels(item.gradeId, value)
    return known.current[value]
  })
  const latest = useRef<LabelGroup[]>([])
  // the old labels stay visible until the new ones have arrived, so that the page doesn't jump
  if (settled) latest.current = data ?? []

  function tap(label: LabelConfigItem, group: LabelGroup) {
    const changed = switchLabel(chosen, group, label, most)
    if (changed) onChange(changed)
    else showToast('最多选三个')
  }

  // The placeholder appears only when there are no earlier labels to show, as on the first load.
  if (!settled && latest.current.length === 0)
    return (
      <div className={styles.group}>
        <Skeleton width={310} height={58} />
      </div>
    )
  if (failed)
    return (
      <button type="button" className={styles.failed} onClick={reload}>
        评价标签加载失败，点击重试
      </button>
    )
  return <LabelGroups item={item} groups={latest.current} chosen={chosen} busy={!settled} most={most} onTap={tap} />
}
