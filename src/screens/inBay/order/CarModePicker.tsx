/*
 * Shows the car modes as buttons and reports a tap with the whole mode. It keeps no choice of its
 * own: the caller's modeActive decides which button is pressed. Both icons of a mode are rendered
 * and one is hidden, so a change of choice only swaps which is visible.
 */
import type { InBayMode } from '@/api/inBayMachines'
import { modeIcon } from '@/machine/state/arm'
import styles from './carMode.module.css'

interface CarModePickerProps {
  modeList: InBayMode[]
  modeActive?: InBayMode
  onChange: (mode: InBayMode) => void
}

export const CarModePicker = ({ modeList, modeActive, onChange }: CarModePickerProps) => (
  <div className={styles.modes}>
    {modeList.map(mode => {
      const active = mode.id === modeActive?.id
      return (
        <button
          key={mode.id}
          type="button"
          aria-pressed={active}
          className={active ? styles.active : undefined}
          onClick={() => onChange(mode)}
        >
          <img src={modeIcon(mode, false)} alt="" hidden={active} />
          <img src={modeIcon(mode, true)} alt="" hidden={!active} />
          <span>{mode.modeName}</span>
        </button>
      )
    })}
  </div>
)
