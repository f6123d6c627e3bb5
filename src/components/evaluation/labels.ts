/*
 * Sorts labels into groups and applies the limit on choices within each group.
 */
import type { LabelConfigItem } from '@/api/evaluation'

export interface LabelGroup {
  name: string
  labels: LabelConfigItem[]
}

export const labelText = ({ name, labelName }: LabelConfigItem) => name || labelName

const NO_GROUP = 'default'
const groupOf = ({ groupName }: LabelConfigItem) => groupName || NO_GROUP

export function groupLabels(labels: LabelConfigItem[]): LabelGroup[] {
  // Only the comparison with NO_GROUP counts: named groups compare as 0 and keep the order of
  // their first appearance.
  const names = [...new Set(labels.map(groupOf))].sort((one, other) => +(one === NO_GROUP) - +(other === NO_GROUP))
  return names.map(name => ({
    name: name === NO_GROUP ? '' : name,
    labels: labels.filter(label => groupOf(label) === name),
  }))
}

export const MOST_LABELS = 3

export function switchLabel(
  chosen: LabelConfigItem[],
  { labels }: LabelGroup,
  label: LabelConfigItem,
  most = MOST_LABELS,
) {
  // Compares by object identity, so `chosen` must hold the very objects from the groups. Removing
  // works even at the limit; undefined means refused.
  if (chosen.includes(label)) return chosen.filter(one => one !== label)
  return chosen.filter(one => labels.includes(one)).length < most ? [...chosen, label] : undefined
}
