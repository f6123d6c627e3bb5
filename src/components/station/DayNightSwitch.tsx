/*
 * A controlled switch between day and night pictures: a tap reports the opposite of isNight, and
 * the look changes only when the parent passes the new value.
 */
import styles from './dayNight.module.css'

interface DayNightSwitchProps {
  isNight: boolean
  /**
   * Labels the night side and also forms the accessible name, so the two agree.
   */
  nightText: string
  onChange: (isNight: boolean) => void
}

export const DayNightSwitch = ({ isNight, nightText, onChange }: DayNightSwitchProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={isNight}
    aria-label={`${nightText}图片`}
    className={styles.switch}
    onClick={() => onChange(!isNight)}
  >
    <span>白天</span>
    <span>{nightText}</span>
  </button>
)
