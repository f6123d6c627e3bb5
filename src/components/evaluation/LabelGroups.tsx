/*
 * Draws groups of labels as toggle buttons, both for choosing and for showing a saved evaluation.
 * Without `onTap` the buttons are disabled and the hint about the limit is left out; without
 * `chosen` each label counts as pressed.
 */
import type { LabelConfigItem } from '@/api/evaluation'
import styles from './feedback.module.css'
import type { GradeItem } from './gradeItems'
import { type LabelGroup, labelText } from './labels'

interface LabelGroupsProps {
  item: GradeItem
  groups: LabelGroup[]
  chosen?: LabelConfigItem[]
  busy?: boolean
  most?: number
  onTap?: (label: LabelConfigItem, group: LabelGroup) => void
}

/**
 * A group without a name gets the item's name as its heading if it is the only one; beside other
 * groups it has no heading. An infinite `most` also hides the hint.
 */
export const LabelGroups = ({ item, groups, chosen, busy, most, onTap }: LabelGroupsProps) =>
  groups.map(group => (
    <div key={group.name} className={`${styles.group} ${busy ? styles.busy : ''}`}>
      {(group.name || groups.length === 1) && (
        <h4>
          {group.name || item.name}
          {onTap && most !== Number.POSITIVE_INFINITY && <small>（最多选择三个）</small>}
        </h4>
      )}
      {group.labels.map(label => (
        <button
          key={label.id}
          type="button"
          aria-pressed={chosen?.includes(label) ?? true}
          disabled={!onTap || busy}
          onClick={() => onTap?.(label, group)}
        >
          {labelText(label)}
        </button>
      ))}
    </div>
  ))
