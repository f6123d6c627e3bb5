/*
 * Shows a labelled switch as the value of a list row. It keeps no state itself: `isOn` comes from
 * the parent, and a tap reports the wanted value through `onSwitch`.
 */
import { SlideSwitch } from '@/components/controls/SlideSwitch'
import { ListRow } from '@/components/parts/ListRow'
import styles from './settings.module.css'

interface SwitchRowProps {
  label: string
  isOn: boolean
  busy?: boolean
  onSwitch: (isOn: boolean) => void
}

export const SwitchRow = ({ label, isOn, busy, onSwitch }: SwitchRowProps) => (
  <ListRow
    label={label}
    value={
      <span className={styles.switch}>
        <SlideSwitch label={label} status={isOn} busy={busy} switchHandle={onSwitch} />
      </span>
    }
  />
)
